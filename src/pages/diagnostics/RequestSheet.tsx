import { Platform, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { BottomSheet, useSheetScroll } from '@/components/ui/BottomSheet';
import { WordButton } from '@/components/ui/Press';
import { Text } from '@/components/ui/Text';
import { AppColor, radius, space } from '@/components/ui/theme';
import { BlockTitle } from '@/components/ui/Titles';
import { Copy } from '@/services/copy';
import type { LoggedRequest } from './networkLog';

interface RequestSheetProps {
  request: LoggedRequest;
  close: () => void;
}

/** What was sent and what has come. */
export function RequestSheet({ request, close }: RequestSheetProps) {
  const { height } = useWindowDimensions();
  return (
    <BottomSheet height={height * 0.8} drag="anywhere" onClose={close}>
      <Details {...request} />
    </BottomSheet>
  );
}

function Details({ method, address, answer }: LoggedRequest) {
  return (
    <ScrollView {...useSheetScroll()} contentContainerStyle={styles.content}>
      <Text selectable strong>{`${method} ${address}`}</Text>
      {answer?.details.map(({ title, text }) => (
        <View key={title}>
          <BlockTitle title={title}>
            <WordButton inline title="复制" accessibilityLabel={`复制${title}`} onPress={() => Copy(text)} />
          </BlockTitle>
          <Text whole selectable kind="note" tone="plain" style={styles.text}>
            {text}
          </Text>
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { gap: space.lg, paddingHorizontal: space.lg, paddingBottom: space.xl },
  text: {
    padding: space.md,
    borderRadius: radius.md,
    overflow: 'hidden',
    fontFamily: Platform.select({ ios: 'Menlo', default: 'monospace' }),
    lineHeight: 18,
    backgroundColor: AppColor.MainGrey,
  },
});
