import { Pressable, StyleSheet, View } from 'react-native';
import { closeKeyboard } from '@/platform/keyboard';
import { Icon } from '../ui/Icon';
import { IconButton } from '../ui/Press';
import { Text, TextInput } from '../ui/Text';
import { AppColor, edge, radius, space } from '../ui/theme';

interface MenuSearchProps {
  text: string;
  setText?: (text: string) => void;
  /** The "搜索" button and the keyboard's submit; none where the list follows the typing. */
  onSearch?: () => void;
  /** Makes it an entry that opens a search page. */
  onOpen?: () => void;
  placeholder?: string;
  /** A cross takes the button's place while there is a text. */
  clearable?: boolean;
}

/** The search box above lists. It never searches by itself. */
export function MenuSearch({
  text,
  setText,
  onSearch,
  onOpen,
  placeholder = '请输入关键词',
  clearable = true,
}: MenuSearchProps) {
  const search = () => {
    closeKeyboard();
    onSearch?.();
  };
  return (
    <View style={styles.strip}>
      <View style={styles.box}>
        <Icon name="ion/search" size={18} color={AppColor.ColorGrey} />
        {onOpen ? (
          <Pressable accessibilityRole="button" onPress={onOpen} style={styles.entry}>
            <Text numberOfLines={1} tone="hint">
              {text || placeholder}
            </Text>
          </Pressable>
        ) : (
          <TextInput
            value={text}
            onChangeText={setText}
            onSubmitEditing={search}
            placeholder={placeholder}
            maxLength={30}
            returnKeyType="search"
            style={styles.input}
          />
        )}
        {text && clearable ? (
          <IconButton
            icon="ion/close-circle"
            label="清空搜索"
            size={18}
            color={AppColor.ColorGrey}
            onPress={() => setText?.('')}
          />
        ) : (
          <Pressable accessibilityRole="button" onPress={onOpen ?? search} style={styles.button}>
            <View style={styles.pill}>
              <Text tone="deepBlue">搜索</Text>
            </View>
          </Pressable>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { paddingHorizontal: edge.card, paddingVertical: space.sm, backgroundColor: AppColor.ColorW },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    height: 46,
    paddingLeft: edge.inside,
    borderRadius: radius.pill,
    backgroundColor: AppColor.MainGrey,
  },
  entry: { flex: 1, height: '100%', justifyContent: 'center' },
  input: { flex: 1, minWidth: 0, height: '100%' },
  button: { height: '100%', justifyContent: 'center', paddingHorizontal: space.sm },
  pill: {
    paddingHorizontal: space.lg,
    paddingVertical: 6,
    borderRadius: radius.pill,
    backgroundColor: AppColor.MianColor2,
  },
});
