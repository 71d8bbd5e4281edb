import { Pressable, StyleSheet, View } from 'react-native';
import { showAlert } from '@/platform/alert';
import { Icon } from '../ui/Icon';
import { Text, TextInput } from '../ui/Text';
import { AppColor, radius, space } from '../ui/theme';

interface MenuSearchProps {
  SearchText?: string;
  setSearchText?: (text: string) => void;
  /** The "搜索" button and the keyboard's submit. */
  onChangeSearch?: () => void;
  onPressIn?: () => void;
  isFocused?: boolean;
  /** An entry that opens a search page in place of an input. */
  isReadOnly?: boolean;
  placeHolder?: string;
  isNeedClear?: boolean;
}

/** The search box above lists. It never searches by itself. */
export function MenuSearch({
  SearchText = '请传入SearchText属性',
  setSearchText,
  onChangeSearch = () => showAlert('', '请传入搜索方法'),
  onPressIn,
  isFocused,
  isReadOnly = false,
  placeHolder = '请输入关键词',
  isNeedClear = true,
}: MenuSearchProps) {
  return (
    <View style={styles.strip}>
      <View style={styles.box}>
        <Icon name="ion/search" size={18} color={AppColor.ColorGrey} />
        {isReadOnly ? (
          <Pressable accessibilityRole="button" onPress={onPressIn} style={styles.entry}>
            <Text numberOfLines={1} style={styles.hint}>
              {SearchText || placeHolder}
            </Text>
          </Pressable>
        ) : (
          <TextInput
            value={SearchText}
            onChangeText={setSearchText}
            onSubmitEditing={() => onChangeSearch()}
            onPressIn={onPressIn}
            focusable={isFocused}
            placeholder={placeHolder}
            maxLength={30}
            returnKeyType="search"
            style={styles.input}
          />
        )}
        {SearchText && isNeedClear ? (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="清空"
            hitSlop={space.sm}
            onPress={() => setSearchText?.('')}
          >
            <Icon name="ion/close-circle-outline" size={20} color={AppColor.ColorGrey} />
          </Pressable>
        ) : (
          <Pressable accessibilityRole="button" onPress={() => onChangeSearch()} style={styles.search}>
            <Text style={styles.searchText}>搜索</Text>
          </Pressable>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { paddingHorizontal: space.md, paddingVertical: space.sm, backgroundColor: AppColor.ColorW },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    height: 46,
    paddingLeft: space.lg,
    paddingRight: space.sm,
    borderRadius: radius.pill,
    backgroundColor: AppColor.MainGrey,
  },
  entry: { flex: 1, height: '100%', justifyContent: 'center' },
  input: { flex: 1, minWidth: 0, height: '100%' },
  hint: { color: AppColor.ColorGrey },
  search: {
    paddingHorizontal: space.lg,
    paddingVertical: 6,
    borderRadius: radius.pill,
    backgroundColor: AppColor.MianColor2,
  },
  searchText: { color: AppColor.MianColor },
});
