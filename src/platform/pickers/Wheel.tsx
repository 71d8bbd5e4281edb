import WheelPicker from '@quidone/react-native-wheel-picker';
import { useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { fontFamily } from '../font';

import { useTurning } from './useTurning';

export interface WheelProps<Value extends string | number> {
  /** What is chosen, for those who can't see it. */
  label: string;
  options: readonly { label: string; value: Value }[];
  value: Value;
  /** Called whenever the wheel has come to rest on another option. */
  onChange: (value: Value) => void;
}

export const wheelHeight = 200;
const rowHeight = wheelHeight / 5;

export function Wheel<Value extends string | number>({ label, options, value, onChange }: WheelProps<Value>) {
  const index = options.findIndex((option) => option.value === value);
  const { pass, settle } = useTurning(onChange);
  /** It also turns by itself, to a value that it is given. */
  const isTouched = useRef(false);
  const turn = (steps: number) => {
    const next = options[index + steps];
    if (next) onChange(next.value);
  };
  return (
    <View
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={label}
      accessibilityValue={{ text: options[index]?.label }}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => turn(nativeEvent.actionName === 'increment' ? 1 : -1)}
      onTouchStart={() => {
        isTouched.current = true;
      }}
      style={styles.wheel}
    >
      <WheelPicker
        data={options}
        value={value}
        onValueChanging={({ item }) => {
          if (isTouched.current) pass(item.value);
        }}
        onValueChanged={({ item }) => {
          isTouched.current = false;
          pass(item.value);
          settle();
        }}
        enableScrollByTapOnItem
        itemHeight={rowHeight}
        visibleItemCount={7}
        width="100%"
        renderItem={drawRow}
      />
    </View>
  );
}

/** The own rows of @quidone/react-native-wheel-picker 1.7.1 grow with the system's font, beyond their height. */
const drawRow = ({ item }: { item: { label?: string } }) => (
  <Text allowFontScaling={false} style={styles.text}>
    {item.label}
  </Text>
);

const styles = StyleSheet.create({
  wheel: { flex: 1 },
  text: { fontFamily, fontSize: 18, lineHeight: rowHeight, textAlign: 'center' },
});
