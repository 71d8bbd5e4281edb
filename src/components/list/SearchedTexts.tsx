import { Pressable, StyleSheet, View } from 'react-native';
import { IconButton } from '../ui/Press';
import { Text } from '../ui/Text';
import { BlockTitle } from '../ui/Titles';
import { AppColor, finger, radius, space } from '../ui/theme';

interface SearchedTextsProps {
  title: string;
  /** The newest first. */
  texts: readonly string[];
  onChoose: (text: string) => void;
  onClear: () => void;
}

const most = 20;

/** What has been searched for lately. */
export const SearchedTexts = ({ title, texts, onChoose, onClear }: SearchedTextsProps) => (
  <>
    <BlockTitle title={title}>
      <IconButton icon="ion/trash-outline" label={`清空${title}`} color={AppColor.Color6} onPress={onClear} />
    </BlockTitle>
    <View style={styles.chips}>
      {texts.slice(0, most).map((text) => (
        <Pressable
          key={text}
          accessibilityRole="button"
          onPress={() => onChoose(text)}
          style={({ pressed }) => [styles.touch, pressed && styles.pressed]}
        >
          <Text kind="label" numberOfLines={1} style={styles.chip}>
            {text}
          </Text>
        </Pressable>
      ))}
    </View>
  </>
);

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.sm },
  touch: { justifyContent: 'center', maxWidth: '100%', minHeight: finger },
  chip: {
    paddingHorizontal: space.md,
    paddingVertical: 6,
    borderRadius: radius.pill,
    overflow: 'hidden',
    backgroundColor: 'rgba(153,153,153,.14)',
  },
  pressed: { opacity: 0.6 },
});
