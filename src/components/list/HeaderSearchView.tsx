import { Pressable, StyleSheet, View } from 'react-native';
import { showAlert } from '@/platform/alert';
import { SearchBox } from '../ui/SearchBox';
import { Text } from '../ui/Text';
import { AppColor, fontSizeMap, space } from '../ui/theme';

interface HeaderSearchViewProps {
  placeholder?: string;
  SearchText?: string;
  setSearchText: (text: string) => void;
  onChangeSearch?: (text: string) => void;
}

/** The search bar above pickers: it searches on "搜索" and on the keyboard's submit, never while typing. */
export function HeaderSearchView({
  placeholder = '请输入关键词',
  SearchText = '请传入SearchText属性',
  setSearchText,
  onChangeSearch = () => showAlert('', '请传入搜索方法'),
}: HeaderSearchViewProps) {
  return (
    <View style={styles.bar}>
      <SearchBox
        value={SearchText}
        maxLength={30}
        placeholder={placeholder}
        onChangeText={setSearchText}
        onSubmitEditing={({ nativeEvent }) => onChangeSearch(nativeEvent.text)}
        style={styles.box}
      />
      <Pressable accessibilityRole="button" hitSlop={space.sm} onPress={() => onChangeSearch(SearchText)}>
        <Text style={styles.search}>搜索</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    paddingHorizontal: space.lg,
    paddingVertical: space.sm,
    backgroundColor: AppColor.ColorW,
  },
  box: { flex: 1 },
  search: { color: AppColor.colorRed, fontSize: fontSizeMap.md, fontWeight: 'bold' },
});
