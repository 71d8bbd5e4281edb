import { StyleSheet, View } from 'react-native';
import { PartRank } from '@/components/figures/PartRank';
import { useRecord } from '@/components/record/useRecord';
import { once } from '@/components/useLoader';
import { Icon } from '@/components/ui/Icon';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { WordButton } from '@/components/ui/Press';
import { Text } from '@/components/ui/Text';
import { AppColor, finger, radius, space } from '@/components/ui/theme';
import { ask } from '@/services/ask';
import { openPage } from '@/services/navigation';
import { rowsOf } from '@/services/rows';

const GetHotSearchMain = async () => rowsOf(await ask('search/home.ashx?action=Hot'));

/** The part numbers that are searched for most. */
export function HotBoard({ onSearch }: { onSearch: (PartNo: string) => void }) {
  const { content, retry } = useRecord('all', GetHotSearchMain, once);
  return (
    <View style={styles.board}>
      <View style={styles.row}>
        <Icon name="ion/flame-outline" color={AppColor.MianColor} />
        <Text kind="blockTitle" tone="blue" style={styles.part}>
          热搜型号
        </Text>
        <Text kind="note">搜索次数</Text>
      </View>
      {content?.map((row, place) => (
        <View key={place} style={styles.next}>
          <PartRank row={row} rank={place + 1} top={place < 3} onPress={onSearch} />
        </View>
      ))}
      {!content?.length && (
        <View style={styles.place}>
          <LoadingPlaceholder isEmpty={!!content} onRetry={retry} />
        </View>
      )}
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
  part: { flex: 1 },
  place: { minHeight: 120 },
  all: { alignSelf: 'flex-end' },
});
