import { StyleSheet, View } from 'react-native';
import { closeKeyboard } from '@/platform/keyboard';
import { WordButton } from '../ui/Press';
import { SearchBox } from '../ui/SearchBox';
import { AppColor, edge, space } from '../ui/theme';

interface HeaderSearchViewProps {
  placeholder?: string;
  text: string;
  setText: (text: string) => void;
  onSearch: (text: string) => void;
  /** The page is there to search: whoever opens it types at once. */
  autoFocus?: boolean;
}

/** The search bar above pickers: it searches on "搜索" and on the keyboard's submit, never while typing. */
export const HeaderSearchView = ({
  placeholder = '请输入关键词',
  text,
  setText,
  onSearch,
  autoFocus,
}: HeaderSearchViewProps) => (
  <View style={styles.bar}>
    <SearchBox
      autoFocus={autoFocus}
      value={text}
      maxLength={30}
      placeholder={placeholder}
      onChangeText={setText}
      onSubmitEditing={({ nativeEvent }) => onSearch(nativeEvent.text.trim())}
      style={styles.box}
    />
    <WordButton
      title="搜索"
      onPress={() => {
        closeKeyboard();
        onSearch(text.trim());
      }}
    />
  </View>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: edge.inside,
    paddingRight: space.xs,
    paddingVertical: space.xs,
    backgroundColor: AppColor.ColorW,
  },
  box: { flex: 1 },
});
