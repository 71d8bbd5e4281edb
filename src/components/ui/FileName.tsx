import { Platform, StyleSheet, View } from 'react-native';
import { Text, type TextProps } from './Text';

interface FileNameProps extends Pick<TextProps, 'kind' | 'style'> {
  name: string;
}

/** As much of the end as tells files of one kind apart. */
const end = -9;

/** The name of a file on one line. A long one is shortened in its middle. */
export function FileName({ name, kind, style }: FileNameProps) {
  if (Platform.OS !== 'web')
    return (
      <Text numberOfLines={1} ellipsizeMode="middle" {...{ kind, style }}>
        {name}
      </Text>
    );
  // Browsers can shorten a text at its end only, and drop a blank that stands there.
  const shown = name.replaceAll(' ', '\u00a0');
  return (
    <View style={styles.name}>
      <Text numberOfLines={1} kind={kind} style={[style, styles.start]}>
        {shown.slice(0, end)}
      </Text>
      <Text numberOfLines={1} kind={kind} style={[style, styles.end]}>
        {shown.slice(end)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  name: { flexDirection: 'row' },
  start: { flexShrink: 1 },
  end: { flexShrink: 0 },
});
