import { useWindowDimensions } from 'react-native';
import { Text } from '@/components/ui/Text';
import { edge, fontFamily } from '@/components/ui/theme';
import { Html } from '@/platform/Html';
import { ErpWebSite } from '@/services/constants';
import { openLink } from '@/services/links';
import { asHtml } from './storedText';

const look = {
  p: { marginTop: 0, marginBottom: 6 },
  ul: { marginTop: 0, marginBottom: 6 },
  ol: { marginTop: 0, marginBottom: 6 },
  a: { textDecorationLine: 'none' },
} as const;

const base = { fontFamily };

/** What a colleague has written, on a card. */
export function StoredHtml({ text, otherwise }: { text: string; otherwise?: string }) {
  const { width } = useWindowDimensions();
  if (!text && otherwise) return <Text kind="label">{otherwise}</Text>;
  return (
    <Html
      html={asHtml(text)}
      baseUrl={ErpWebSite}
      width={width - 2 * edge.text}
      baseStyle={base}
      tags={look}
      onLink={openLink}
    />
  );
}
