import { useState } from 'react';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { BottomSheet, useSheetScroll } from '@/components/ui/BottomSheet';
import { Btn } from '@/components/ui/Btn';
import { Icon } from '@/components/ui/Icon';
import { Text } from '@/components/ui/Text';
import type { Option } from '@/services/options';
import type { Criteria } from '../criteria';

interface MultiPickerProps {
  data: Option[];
  form: Criteria;
  setForm: (form: Criteria) => void;
  formKey: string;
  onChange?: (answer: { value: string }) => void;
  onClose: () => void;
}

const partsOf = (text: string) => (text === '' ? [] : text.split(text.includes(',') ? ',' : '、'));

/** Ticks several options. They count once they are confirmed, in the order in which they were ticked. */
export function FilterMultiPickerSheet(props: MultiPickerProps) {
  return (
    <BottomSheet height={370} drag="anywhere" onClose={props.onClose}>
      <Ticks {...props} />
    </BottomSheet>
  );
}

function Ticks({ data, form, setForm, formKey, onChange, onClose }: MultiPickerProps) {
  const [ticked, setTicked] = useState(() => partsOf(String(form[formKey] ?? '')));
  const scroll = useSheetScroll();
  const toggle = (value: string) =>
    setTicked(ticked.includes(value) ? ticked.filter((other) => other !== value) : [...ticked, value]);
  const confirm = () => {
    const value = ticked.join(',');
    setForm({ ...form, [formKey]: value });
    onClose();
    onChange?.({ value });
  };
  return (
    <>
      <FlatList
        data={data}
        extraData={ticked}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => {
          const isTicked = ticked.includes(item.value);
          return (
            <Pressable
              role="checkbox"
              aria-checked={isTicked}
              onPress={() => toggle(item.value)}
              style={styles.row}
            >
              <View style={[styles.mark, isTicked && styles.marked]}>
                {isTicked && <Icon name="ion/checkmark" size={14} color="#fff" />}
              </View>
              <Text numberOfLines={1} style={[styles.label, isTicked && styles.ticked]}>
                {item.label}
              </Text>
            </Pressable>
          );
        }}
        {...scroll}
      />
      <Btn title="确认" onPress={confirm} btnStyle={styles.confirm} />
    </>
  );
}

const blue = '#3b82f6';

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10, paddingHorizontal: 20 },
  mark: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: '#999',
    borderRadius: 11,
  },
  marked: { borderColor: blue, backgroundColor: blue },
  label: { flex: 1, fontSize: 16, color: '#333' },
  ticked: { color: blue },
  confirm: { marginHorizontal: 16, marginBottom: 12 },
});
