import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FilterDatePicker } from '@/components/list/filters/FilterDatePicker';
import { BottomSheet } from '@/components/ui/BottomSheet';
import { Btn, ButtonRow } from '@/components/ui/Btn';
import { IconButton } from '@/components/ui/Press';
import { Text } from '@/components/ui/Text';
import { edge, space } from '@/components/ui/theme';
import {
  EMPTY_DATE_RANGE,
  formatDateRangeLabel,
  normalizeDateRange,
  validateDateRange,
  type DateRange,
} from './dateRange';

interface DateRangeFilterModalProps {
  /** The range in force. */
  value: DateRange;
  onClose: () => void;
  onApply: (range: DateRange) => void;
}

const fields = [
  { key: 'startDate', placeholder: '开始日期' },
  { key: 'endDate', placeholder: '结束日期' },
] as const;

/** The sheet in which the days of a range are chosen. */
export function DateRangeFilterModal({ value, onClose, onApply }: DateRangeFilterModalProps) {
  const [pending, setPending] = useState(value);
  const [error, setError] = useState('');
  const apply = (range: DateRange) => {
    onApply(range);
    onClose();
  };
  const confirm = () => {
    const missing = validateDateRange(pending);
    if (missing) setError(missing);
    else apply(normalizeDateRange(pending));
  };
  return (
    <BottomSheet height={232} onClose={onClose} drag="nowhere">
      <View style={styles.sheet}>
        <View style={styles.head}>
          <View style={styles.titles}>
            <Text kind="blockTitle" role="heading">
              自定义时间
            </Text>
            <Text kind="note">{formatDateRangeLabel(pending)}</Text>
          </View>
          <IconButton icon="ion/close" label="关闭时间筛选" onPress={onClose} />
        </View>
        <Text kind="label">日期范围</Text>
        <View style={styles.fields}>
          {fields.map(({ key, placeholder }) => (
            <View key={key} style={styles.field}>
              <FilterDatePicker
                placeholder={placeholder}
                value={pending[key]}
                onChange={(day) => {
                  setPending((range) => ({ ...range, [key]: day }));
                  setError('');
                }}
              />
            </View>
          ))}
        </View>
        <Text kind="note" tone="red" role="alert" style={styles.error}>
          {error}
        </Text>
        <ButtonRow>
          <Btn quiet title="重置" onPress={() => apply(EMPTY_DATE_RANGE)} />
          <Btn title="应用筛选" onPress={confirm} />
        </ButtonRow>
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingHorizontal: edge.inside, paddingTop: edge.inside, gap: space.sm },
  head: { flexDirection: 'row', alignItems: 'flex-start' },
  titles: { flex: 1, gap: space.xs },
  fields: { flexDirection: 'row', gap: space.sm },
  field: { flex: 1 },
  error: { minHeight: 18 },
});
