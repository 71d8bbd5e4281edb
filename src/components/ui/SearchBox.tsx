import { StyleSheet, View, type StyleProp, type TextInputProps, type ViewStyle } from 'react-native';
import { Icon } from './Icon';
import { IconButton } from './Press';
import { TextInput } from './Text';
import { AppColor, radius, space } from './theme';

interface SearchBoxProps extends Omit<TextInputProps, 'style'> {
  value: string;
  onChangeText: (text: string) => void;
  /** For the cross, where it does more than to empty the text. */
  onClear?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The rounded field in which a search is typed. */
export function SearchBox({
  value,
  onChangeText,
  onClear = () => onChangeText(''),
  style,
  ...props
}: SearchBoxProps) {
  return (
    <View style={[styles.box, style]}>
      <Icon name="ion/search" size={18} color={AppColor.ColorGrey} />
      <TextInput
        value={value}
        returnKeyType="search"
        onChangeText={onChangeText}
        {...props}
        style={styles.input}
      />
      {value !== '' && (
        <IconButton
          inline
          icon="ion/close-circle"
          label="清空搜索"
          size={18}
          color={AppColor.ColorGrey}
          onPress={onClear}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    height: 40,
    paddingHorizontal: space.md,
    borderRadius: radius.pill,
    backgroundColor: AppColor.MainGrey,
  },
  input: { flex: 1, minWidth: 0, height: '100%' },
});
