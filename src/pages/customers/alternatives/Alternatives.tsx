import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { RowCard } from '@/components/list/cards/parts';
import { FilterSingleChoice } from '@/components/list/filters/FilterSingleChoice';
import { TabList, type CardProps } from '@/components/list/TabList';
import { usePages } from '@/components/list/usePages';
import { Btn, ButtonRow } from '@/components/ui/Btn';
import { Icon } from '@/components/ui/Icon';
import { usePageInsets } from '@/components/ui/pageInsets';
import { Mask } from '@/components/ui/Mask';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, finger, ink, radius, space } from '@/components/ui/theme';
import { useHeld, useRead } from '@/platform/held';
import { showError } from '@/services/constants';
import { usePageParams } from '@/services/navigation';
import { MarketList } from './MarketList';
import { Alternative, Compared, toggled, type Part } from './PartRow';

/** Examples: no server knows yet which parts can stand in for another. */
const alternativesOf = (PENO: string): Part[] =>
  [1, 2, 3, 4].map((ending) => ({ PENO: `${PENO}-${ending}`, type: 'pin to pin', Brand: 'Tavanti' }));
const parts = alternativesOf('TS4054');
const groups = ['TS4054', 'TS4056'].map((PENO) => ({
  PENO,
  type: '原型号',
  Brand: 'Tavanti',
  simlar: alternativesOf(PENO),
}));

const filters = {
  替代等级: ['Pin to Pin', '功能相同(85)', '功能相似(0)'],
  替代品牌: ['同品牌替代(40)', '国产替代(0)', '国外替代(91)'],
};
type Filter = keyof typeof filters;

const request = async () => ({ total: parts.length, rows: parts });

const AlternativeCard = ({ row }: CardProps<Part>) => (
  <RowCard holdsButtons>
    <Alternative part={row} />
  </RowCard>
);

const Alternatives = () => (
  <TabList pages={usePages<Part>(request, { changes: [] })} card={AlternativeCard} />
);

export interface AlternativesParams {
  /** Shows several parts, each with what can stand in for it. */
  grouped?: boolean;
}

/** Parts that can stand in for another, some of them marked to be compared. */
export default function TiDai() {
  const { grouped } = usePageParams<AlternativesParams>();
  const { bottom } = usePageInsets();
  const [open, setOpen] = useState<Filter>();
  const [checked, setChecked] = useState<{ of?: Filter; chips: readonly string[] }>({ chips: [] });
  const compared = useHeld<readonly string[]>([]);
  const comparing = useRead(compared, ({ length }) => length > 0);
  const show = (filter: Filter) => {
    setOpen(filter);
    // The choices of one filter say nothing about the other.
    if (checked.of !== filter) setChecked({ of: filter, chips: [] });
  };
  return (
    <View style={styles.page}>
      <Text kind="label" style={styles.total}>
        搜索结果：共<Text tone="blue">{(grouped ? groups : parts).length}</Text>个
      </Text>
      <View style={styles.filters}>
        {(Object.keys(filters) as Filter[]).map((filter) => (
          <Pressable
            key={filter}
            accessibilityRole="button"
            aria-expanded={open === filter}
            onPress={() => show(filter)}
            style={styles.filter}
          >
            <Text tone={open === filter ? 'plain' : 'quiet'}>{filter}</Text>
            <Icon name={open === filter ? 'ion/caret-up' : 'ion/caret-down'} size={12} color={ink.quiet} />
          </Pressable>
        ))}
      </View>
      <View style={styles.rest}>
        <Compared value={compared}>{grouped ? <MarketList groups={groups} /> : <Alternatives />}</Compared>
        {comparing && (
          <Btn
            title="对比"
            onPress={() => showError()}
            btnStyle={[styles.floating, { bottom: bottom + edge.card }]}
          />
        )}
        {open && (
          <Mask onPress={() => setOpen(undefined)}>
            <View style={styles.panel}>
              <View style={styles.chips}>
                {filters[open].map((chip) => (
                  <FilterSingleChoice
                    key={chip}
                    label={chip}
                    on={checked.chips.includes(chip)}
                    onPress={() => setChecked(({ of, chips }) => ({ of, chips: toggled(chips, chip) }))}
                  />
                ))}
              </View>
              <ButtonRow>
                <Btn quiet title="重置" onPress={() => setChecked({ of: open, chips: [] })} />
                <Btn title="确定" onPress={() => setOpen(undefined)} />
              </ButtonRow>
            </View>
          </Mask>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColor.MainGrey },
  total: { paddingVertical: space.md, paddingHorizontal: edge.text },
  filters: { flexDirection: 'row', backgroundColor: AppColor.ColorW },
  filter: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    height: finger,
  },
  rest: { flex: 1 },
  floating: {
    position: 'absolute',
    left: edge.card,
    width: 60,
    height: 60,
    borderRadius: radius.pill,
  },
  panel: { gap: space.md, padding: edge.inside, backgroundColor: AppColor.ColorW },
  chips: { flexDirection: 'row', gap: space.sm },
});
