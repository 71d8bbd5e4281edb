import { Platform, Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { BottomSheet, useSheetScroll } from '@/components/ui/BottomSheet';
import { Text } from '@/components/ui/Text';
import { AppColor, fontSizeMap, radius, space } from '@/components/ui/theme';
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
      <Text selectable style={styles.address}>{`${method} ${address}`}</Text>
      {answer?.details.map(({ title, text }) => (
        <View key={title}>
          <View style={styles.heading}>
            <Text style={styles.title}>{title}</Text>
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={`复制${title}`}
              hitSlop={space.md}
              onPress={() => Copy(text)}
            >
              <Text style={styles.copy}>复制</Text>
            </Pressable>
          </View>
          <Text selectable style={styles.text}>
            {text}
          </Text>
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { gap: space.lg, paddingHorizontal: space.lg, paddingBottom: space.xl },
  address: { lineHeight: 20, fontWeight: '600' },
  heading: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: space.sm },
  title: { color: AppColor.Color6 },
  copy: { color: AppColor.MianColor },
  text: {
    padding: space.md,
    borderRadius: radius.md,
    overflow: 'hidden',
    fontFamily: Platform.select({ ios: 'Menlo', default: 'monospace' }),
    fontSize: fontSizeMap.xs,
    lineHeight: 18,
    backgroundColor: AppColor.MainGrey,
  },
});
