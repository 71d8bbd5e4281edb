import { Pressable, StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '@/components/ui/Icon';
import { Text } from '@/components/ui/Text';
import { AppColor, fontSizeMap, radius, space } from '@/components/ui/theme';
import { Copy } from '@/services/copy';
import type { TableRow } from './tableProps';

export const Sum = ({ children }: { children: string }) => <Text style={styles.sum}>{children}</Text>;

export interface LineActions {
  /** Takes the line's id and that of its picture, "" for none. */
  cameraUpload?: (id: unknown, imageid: unknown) => void;
  /** "KuWei" and "SaoMa" each add a scan icon. */
  Type?: string;
  kuWeiBind?: (line: TableRow) => void;
  SaoMaBind?: (line: TableRow) => void;
}

export function PartNoCell({ row, actions }: { row: TableRow; actions: LineActions }) {
  const partNo = String(row.PartNo ?? '');
  const { cameraUpload, Type, kuWeiBind, SaoMaBind } = actions;
  const pictured = Boolean(row.imageid) && String(row.imageid) !== '0';
  const pictures = Number(row.Count) || 0;
  return (
    <View style={styles.part}>
      {partNo !== '' && (
        <Text
          accessibilityRole="button"
          selectable
          numberOfLines={2}
          onPress={() => Copy(partNo, '型号已复制成功')}
          style={styles.partNo}
        >
          {partNo}
        </Text>
      )}
      {cameraUpload && Boolean(row.id) && (
        <View style={styles.icons}>
          <CellIcon
            name="ion/camera"
            label="拍照上传"
            color={pictured ? AppColor.MianColor : AppColor.ColorGrey}
            onPress={() => cameraUpload(row.id, row.imageid ?? '')}
          />
          {Type === 'KuWei' && <CellIcon name="ion/scan" label="扫描库位" onPress={() => kuWeiBind?.(row)} />}
          {Type === 'SaoMa' && <CellIcon name="ion/scan" label="扫码" onPress={() => SaoMaBind?.(row)} />}
          {pictures > 0 && <Text style={styles.badge}>{pictures}</Text>}
        </View>
      )}
    </View>
  );
}

interface CellIconProps {
  name: IconName;
  label: string;
  color?: string;
  onPress: () => void;
}

const CellIcon = ({ name, label, color = AppColor.ColorGrey, onPress }: CellIconProps) => (
  <Pressable accessibilityRole="button" accessibilityLabel={label} hitSlop={space.xs} onPress={onPress}>
    <Icon name={name} size={24} color={color} />
  </Pressable>
);

export interface AllocateActions {
  /** Takes the line's id and the quantity that it still needs. */
  fenpei?: (id: unknown, needed: unknown) => void;
  fenpeiName?: string;
  fenpeiColor?: string;
}

export function AllocateCell({ row, actions }: { row: TableRow; actions: AllocateActions }) {
  const { fenpei, fenpeiName = '分配', fenpeiColor } = actions;
  const standard = Number(row.NeedQty) > 0 ? AppColor.MianColor : AppColor.LightGrey;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => fenpei?.(row.id, row.NeedQty)}
      style={[styles.allocate, { backgroundColor: fenpeiColor || standard }]}
    >
      <Text style={styles.allocateText}>{fenpeiName}</Text>
    </Pressable>
  );
}

interface TickCellProps {
  row: TableRow;
  check?: (ticked: boolean, id: unknown) => void;
}

export function TickCell({ row, check }: TickCellProps) {
  const ticked = row.check === true;
  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityLabel="选择"
      aria-checked={ticked}
      hitSlop={space.md}
      onPress={() => check?.(!ticked, row.id)}
      style={styles.tick}
    >
      <Icon name="ion/checkmark" size={16} color={ticked ? AppColor.MianColor : AppColor.ColorW} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  sum: { color: AppColor.colorRed, fontWeight: 'bold' },
  part: { gap: space.xs },
  partNo: { fontSize: fontSizeMap.md },
  icons: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  badge: {
    minWidth: 18,
    paddingHorizontal: space.xs,
    borderRadius: radius.sm,
    textAlign: 'center',
    fontSize: fontSizeMap.xs,
    lineHeight: 18,
    color: AppColor.ColorW,
    backgroundColor: AppColor.LightGrey,
  },
  allocate: { paddingHorizontal: space.md, paddingVertical: space.xs, borderRadius: radius.sm },
  allocateText: { color: AppColor.ColorW },
  tick: { borderWidth: 1, borderColor: AppColor.ColorGrey, borderRadius: radius.sm },
});
