import { Pressable, StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../ui/Icon';
import { Text } from '../ui/Text';
import { AppColor, radius, space } from '../ui/theme';

export interface HeaderButton {
  text: string;
  icon: IconName;
  /** None on a tile that only tells something. */
  onPress?: () => void;
  /** Takes no tap for now. */
  rests?: boolean;
  /** A coloured tile has white icon and text. */
  backgroundColor?: string;
  /** Of icon and text. */
  color?: string;
}

interface BillHeaderOtherProps {
  onPrevious: () => void;
  onNext: () => void;
  onUpload: () => void;
  onMore: () => void;
}

/** The tiles of a document's page: its neighbours, photo upload and more actions. */
export function BillHeaderOther({ onPrevious, onNext, onUpload, onMore }: BillHeaderOtherProps) {
  return (
    <View style={styles.bar}>
      <View style={[styles.tile, styles.arrows]}>
        <Arrow label="上一单" icon="ion/chevron-back" onPress={onPrevious} />
        <View style={styles.divider} />
        <Arrow label="下一单" icon="ion/chevron-forward" onPress={onNext} />
      </View>
      <Tile text="拍照上传" icon="ion/camera-outline" onPress={onUpload} />
      <Tile text="更多操作" icon="ion/ellipsis-horizontal" onPress={onMore} />
    </View>
  );
}

/** Tiles that a page names itself. */
export function BillHeaderHouQin({ tiles }: { tiles: readonly HeaderButton[] }) {
  return (
    <View style={styles.bar}>
      {tiles.map((button) => (
        <Tile key={button.text} {...button} />
      ))}
    </View>
  );
}

function Arrow({ label, icon, onPress }: { label: string; icon: IconName; onPress?: () => void }) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={onPress}
      style={({ pressed }) => [styles.arrow, pressed && styles.pressed]}
    >
      <Icon name={icon} size={24} color={AppColor.Color6} />
    </Pressable>
  );
}

function Tile({
  text,
  icon,
  onPress,
  rests = false,
  backgroundColor,
  color = backgroundColor ? AppColor.ColorW : AppColor.Color6,
}: HeaderButton) {
  return (
    <Pressable
      accessibilityRole={onPress && 'button'}
      disabled={!onPress || rests}
      onPress={onPress}
      style={({ pressed }) => [
        styles.tile,
        !onPress && styles.told,
        backgroundColor !== undefined && { backgroundColor },
        (pressed || rests) && styles.pressed,
      ]}
    >
      <Icon name={icon} size={20} color={color} />
      <Text kind="note" style={{ color }}>
        {text}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    gap: space.sm,
    padding: space.sm,
    paddingTop: 30,
  },
  tile: {
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    width: '25%',
    height: 70,
    borderRadius: radius.lg,
    backgroundColor: AppColor.ColorW,
  },
  told: { backgroundColor: 'transparent' },
  arrows: { flexDirection: 'row', gap: 0 },
  arrow: { flex: 1, alignItems: 'center', justifyContent: 'center', height: '100%' },
  divider: { width: 1, height: '60%', backgroundColor: AppColor.LightGrey },
  pressed: { opacity: 0.6 },
});
