import { useRef } from 'react';
import { FlatList, Pressable, StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { useListKeys } from '@/platform/listKeys';
import { useSheetScroll } from './BottomSheet';
import { Deed } from './Deed';
import { Text } from './Text';
import { AppColor, ink, space } from './theme';

export const choiceHeight = 48;

const deletes = (option: string) => option.startsWith('删除');

interface ChoiceListProps {
  label: string;
  options: readonly string[];
  /** Stand behind the options, smaller. */
  notes?: readonly string[];
  chosen?: string;
  /** A choice changes something without a question. */
  acts?: boolean;
  onChoose: (position: number) => void;
  textStyle?: StyleProp<TextStyle>;
}

/** A list in a sheet, of which a tap takes one. It opens at the chosen option. */
export function ChoiceList({ label, options, notes, chosen, acts, onChoose, textStyle }: ChoiceListProps) {
  const Option = acts ? Deed : Pressable;
  const keys = useListKeys();
  const scroll = useSheetScroll();
  const list = useRef<FlatList<string>>(null);
  const place = chosen === undefined ? 0 : options.indexOf(chosen);
  // Two options above it show that there is more.
  const first = Math.max(0, place - 2);
  return (
    <View ref={keys} role="radiogroup" aria-label={label} style={styles.list}>
      <FlatList
        ref={list}
        data={options}
        keyExtractor={(_, position) => String(position)}
        getItemLayout={(_, index) => ({ index, length: choiceHeight, offset: choiceHeight * index })}
        // A list that was told where to begin (react-native 0.88.2) would leave out what stands above, until it is
        // scrolled: a short one never is.
        onLayout={() => list.current?.scrollToOffset({ offset: first * choiceHeight, animated: false })}
        initialNumToRender={first + 12}
        renderItem={({ item, index }) => (
          <Option
            role="radio"
            aria-checked={item === chosen}
            onPress={() => onChoose(index)}
            style={({ pressed }) => [styles.option, pressed && styles.pressed]}
          >
            <Text
              kind="title"
              numberOfLines={1}
              style={[deletes(item) && styles.deleting, textStyle, item === chosen && styles.chosen]}
            >
              {item}
              {notes?.[index] && <Text kind="note">{` ${notes[index]}`}</Text>}
            </Text>
          </Option>
        )}
        {...scroll}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  option: {
    height: choiceHeight,
    justifyContent: 'center',
    paddingHorizontal: space.lg,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColor.borderColor,
  },
  deleting: { color: ink.red },
  chosen: { fontWeight: 'bold', color: AppColor.MianColor },
  pressed: { backgroundColor: AppColor.MainGrey },
});
