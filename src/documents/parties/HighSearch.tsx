import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { choiceHeight, ChoiceList } from '@/components/ui/ChoiceList';
import { Icon } from '@/components/ui/Icon';
import { Mask } from '@/components/ui/Mask';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, finger, ink, radius, space } from '@/components/ui/theme';
import { useOpen } from '@/components/useOpen';
import { textOf } from '@/services/format';

/** One choice of a board. */
export interface HighSearchOption {
  Name?: string | null;
  /** The server's key of the option. */
  index: string | number;
  /** How many rows it has, as far as anybody has counted them. */
  Count?: string | number;
}

interface HighSearchProps {
  options: readonly HighSearchOption[];
  chosen?: HighSearchOption;
  onChoose: (option: HighSearchOption) => void;
  /** Rows that the choice has, once they are known. */
  total?: number;
  /** The rows. */
  children: ReactNode;
}

/** Half an option more tells that there are others. */
const mostShown = 8.5;

const nameOf = ({ Name }: HighSearchOption) => textOf(Name) || '--';
const countOf = ({ Count }: HighSearchOption) => (textOf(Count) === '' ? '' : `(${textOf(Count)})`);

/** A list under a choice that opens over it. */
export function HighSearch({ options, chosen, onChoose, total, children }: HighSearchProps) {
  const { isOpen, onToggle, onClose } = useOpen();
  const tone = isOpen ? 'deepBlue' : 'plain';
  return (
    <View style={styles.page}>
      <View style={styles.bar}>
        <Pressable
          accessibilityRole="button"
          aria-expanded={isOpen}
          disabled={!options.length}
          onPress={onToggle}
          style={styles.area}
        >
          <View style={[styles.chip, isOpen && styles.openChip]}>
            <Text tone={tone} numberOfLines={1} style={styles.name}>
              {chosen && nameOf(chosen)}
            </Text>
            <Icon name={isOpen ? 'ion/caret-up' : 'ion/caret-down'} size={12} color={ink[tone]} />
          </View>
        </Pressable>
      </View>
      <View style={styles.rest}>
        <Text kind="label" style={styles.total}>
          搜索结果：
          {total !== undefined && (
            <>
              共<Text tone="blue">{total}</Text>个
            </>
          )}
        </Text>
        {children}
        {isOpen && (
          <Mask onPress={onClose}>
            <View style={[styles.options, { height: choiceHeight * Math.min(options.length, mostShown) }]}>
              <ChoiceList
                label="选项"
                options={options.map(nameOf)}
                notes={options.map(countOf)}
                chosen={chosen && nameOf(chosen)}
                onChoose={(place) => {
                  onClose();
                  onChoose(options[place]);
                }}
              />
            </View>
          </Mask>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColor.MainGrey },
  bar: { backgroundColor: AppColor.ColorW, paddingHorizontal: edge.card },
  area: { height: finger, maxWidth: '100%', alignSelf: 'flex-start', justifyContent: 'center' },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    height: 36,
    minWidth: 80,
    paddingHorizontal: edge.inside,
    borderRadius: radius.pill,
    backgroundColor: AppColor.MainGrey,
  },
  openChip: { backgroundColor: AppColor.MianColor2 },
  name: { flexShrink: 1 },
  rest: { flex: 1 },
  total: { paddingTop: space.md, paddingHorizontal: edge.text },
  options: { backgroundColor: AppColor.ColorW },
});
