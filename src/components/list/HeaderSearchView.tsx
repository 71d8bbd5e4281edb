import { Pressable, StyleSheet, View } from 'react-native';
import { showAlert } from '@/platform/alert';
import { Icon } from '../ui/Icon';
import { Text, TextInput } from '../ui/Text';
import { AppColor, fontSizeMap, radius, space } from '../ui/theme';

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
      <View style={styles.box}>
        <Icon name="ion/search" size={fontSizeMap.lg} color={AppColor.ColorGrey} />
        <TextInput
          style={styles.input}
          value={SearchText}
          maxLength={30}
          placeholder={placeholder}
          returnKeyType="search"
          onChangeText={setSearchText}
          onSubmitEditing={({ nativeEvent }) => onChangeSearch(nativeEvent.text)}
        />
        {SearchText !== '' && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="清空"
            hitSlop={space.sm}
            onPress={() => setSearchText('')}
          >
            <Icon name="ion/close-circle" size={fontSizeMap.lg} color={AppColor.ColorGrey} />
          </Pressable>
        )}
      </View>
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
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    height: 40,
    paddingHorizontal: space.md,
    borderRadius: radius.pill,
    backgroundColor: AppColor.MainGrey,
  },
  input: { flex: 1, height: '100%', minWidth: 0 },
  search: { color: AppColor.colorRed, fontSize: fontSizeMap.md, fontWeight: 'bold' },
});
