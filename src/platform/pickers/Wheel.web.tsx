import { useLayoutEffect, useRef, type CSSProperties } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useTurning } from './useTurning';
import type { WheelProps } from './Wheel';

export const wheelHeight = 200;
const rowHeight = wheelHeight / 5;

/**
 * A column that the browser itself scrolls and snaps: by touch, mouse wheel and arrow keys. A click on a row turns the
 * wheel to it.
 */
export function Wheel<Value extends string | number>({ label, options, value, onChange }: WheelProps<Value>) {
  const column = useRef<HTMLDivElement>(null);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  const index = Math.max(
    0,
    options.findIndex((option) => option.value === value),
  );

  useLayoutEffect(() => {
    column.current?.scrollTo({ top: index * rowHeight });
  }, [index, options.length]);
  useLayoutEffect(() => () => clearTimeout(rest.current), []);

  const choose = (position: number) => {
    const option = options[position];
    if (option && option.value !== value) onChange(option.value);
  };
  const { pass, settle } = useTurning(choose);
  const turn = () => {
    clearTimeout(rest.current);
    if (column.current) pass(Math.round(column.current.scrollTop / rowHeight));
    rest.current = setTimeout(settle, 120);
  };

  return (
    <View style={styles.wheel}>
      <View style={styles.middle} />
      <div ref={column} role="listbox" aria-label={label} tabIndex={0} onScroll={turn} style={columnStyle}>
        {options.map((option, position) => (
          <div
            key={position}
            role="option"
            aria-selected={position === index}
            onClick={() => choose(position)}
            style={rowStyle}
          >
            <Text numberOfLines={1} style={[styles.text, position !== index && styles.other]}>
              {option.label}
            </Text>
          </div>
        ))}
      </div>
    </View>
  );
}

const fade = 'linear-gradient(transparent, #000 45%, #000 55%, transparent)';
const columnStyle: CSSProperties = {
  height: wheelHeight,
  boxSizing: 'border-box',
  padding: `${(wheelHeight - rowHeight) / 2}px 0`,
  overflowY: 'auto',
  overscrollBehavior: 'contain',
  scrollSnapType: 'y mandatory',
  scrollbarWidth: 'none',
  maskImage: fade,
};
const rowStyle: CSSProperties = {
  display: 'flex',
  height: rowHeight,
  alignItems: 'center',
  justifyContent: 'center',
  padding: '0 4px',
  scrollSnapAlign: 'center',
  cursor: 'pointer',
};

const styles = StyleSheet.create({
  wheel: { flex: 1, height: wheelHeight },
  middle: {
    position: 'absolute',
    top: (wheelHeight - rowHeight) / 2,
    left: 0,
    right: 0,
    height: rowHeight,
    borderRadius: 8,
    backgroundColor: 'rgba(0,0,0,.05)',
  },
  text: { fontFamily: 'inherit', fontSize: 18, color: '#000' },
  other: { color: '#666' },
});
