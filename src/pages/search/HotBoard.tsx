import { Pressable, StyleSheet, View } from 'react-native';
import { useRecord } from '@/components/record/useRecord';
import { Icon } from '@/components/ui/Icon';
import { WordButton } from '@/components/ui/Press';
import { Text } from '@/components/ui/Text';
import { AppColor, finger, radius, space } from '@/components/ui/theme';
import { ask } from '@/services/ask';
import { ApiNext } from '@/services/endpoints';
import { textOf } from '@/services/format';
import { openPage } from '@/services/navigation';
import { recordsOf } from '@/services/rows';

const GetHotSearchMain = async () => recordsOf(await ask(ApiNext.HotSearch));

/** The part numbers that are searched for most. */
export function HotBoard({ onSearch }: { onSearch: (PartNo: string) => void }) {
  const { content = [] } = useRecord('all', GetHotSearchMain);
  return (
    <View style={styles.board}>
      <View style={styles.row}>
        <Icon name="ion/flame-outline" color={AppColor.MianColor} />
        <Text kind="blockTitle" tone="blue" style={styles.part}>
          热搜型号
        </Text>
        <Text kind="note">搜索次数</Text>
      </View>
      {content.map(({ PartNo, Count }, place) => (
        <Pressable
          key={place}
          accessibilityRole="button"
          onPress={() => onSearch(textOf(PartNo))}
          style={({ pressed }) => [styles.row, styles.next, pressed && styles.pressed]}
        >
          <View style={[styles.badge, place < 3 && styles.top]}>
            <Text strong tone="white">
              {place + 1}
            </Text>
          </View>
          <Text numberOfLines={1} style={styles.part}>
            {textOf(PartNo)}
          </Text>
          <Text kind="note">{`${textOf(Count)}次`}</Text>
        </Pressable>
      ))}
      <WordButton
        title="查看完整榜单"
        icon="ion/chevron-forward"
        tone="quiet"
        onPress={() => openPage('TypeNoRank')}
        style={styles.all}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  board: {
    marginTop: space.md,
    paddingHorizontal: space.md,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: AppColor.borderColor,
    borderRadius: radius.lg,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.sm, minHeight: finger },
  next: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: AppColor.borderColor },
  pressed: { opacity: 0.6 },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 24,
    height: 24,
    borderRadius: radius.sm,
    backgroundColor: AppColor.ColorGrey,
  },
  top: { backgroundColor: AppColor.colorRed },
  part: { flex: 1 },
  all: { alignSelf: 'flex-end' },
});
