/*
 * A search input that keeps its own text and reports it only when the user submits from the
 * keyboard. Typing and clearing stay inside, so the caller hears of neither.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/components/ui/Icon';
import { TextInput } from '@/components/ui/Text';
import { AppColor, fontSizeMap, radius, space } from '@/components/ui/theme';

interface SearchFieldProps {
  /**
   * Read only when the field is mounted; a later change of it leaves the typed text alone.
   */
  initial?: string;
  maxLength: number;
  /**
   * Gets the text as typed: it isn't trimmed and may be empty.
   */
  onSubmit: (text: string) => void;
}

/** The white search field on the blue of the help pages. */
export function SearchField({ initial = '', maxLength, onSubmit }: SearchFieldProps) {
  const [text, setText] = useState(initial);
  // The clear button exists only while there is text. It empties the field without submitting, so
  // results that the caller already shows stay.
  return (
    <View style={styles.band}>
      <View style={styles.field}>
        <Icon name="ion/search" size={18} color={AppColor.ColorGrey} />
        <TextInput
          value={text}
          maxLength={maxLength}
          placeholder="搜索相关问题"
          returnKeyType="search"
          onChangeText={setText}
          onSubmitEditing={() => onSubmit(text)}
          style={styles.input}
        />
        {text !== '' && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="清空"
            hitSlop={space.sm}
            onPress={() => setText('')}
          >
            <Icon name="ion/close-circle" size={18} color={AppColor.ColorGrey} />
          </Pressable>
        )}
      </View>
    </View>
  );
}

/**
 * minWidth 0 lets the input shrink within the row; in a browser its natural width could otherwise
 * push the clear button out.
 */
const styles = StyleSheet.create({
  band: { padding: space.md, backgroundColor: AppColor.MianColor },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    height: 42,
    paddingHorizontal: space.md,
    borderRadius: radius.pill,
    backgroundColor: AppColor.ColorW,
  },
  input: { flex: 1, minWidth: 0, height: '100%', fontSize: fontSizeMap.md },
});
