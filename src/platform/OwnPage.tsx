import { useImperativeHandle, useMemo, useRef, useState, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

export interface OwnPageHandle {
  /** Gives the page a text. It hears a message event. */
  tell: (text: string) => void;
}

export interface OwnPageProps {
  ref: Ref<OwnPageHandle>;
  /** The whole page, with its styles and scripts in it. */
  html: string;
  /** Hears each text that the page posts. */
  onMessage: (text: string) => void;
  /** It could not be shown. A browser always shows it. */
  onFailure: () => void;
}

/** A page that ships with the app and fills its place. It reaches neither files nor the network, and leads nowhere. */
export function OwnPage({ ref, html, onMessage, onFailure }: OwnPageProps) {
  const view = useRef<WebView<object>>(null);
  useImperativeHandle(ref, () => ({ tell: (text) => view.current?.postMessage(text) }));
  const source = useMemo(() => ({ html }), [html]);
  // The system ends pages when memory is short. Such a view stays blank, whatever is loaded into it.
  const [life, setLife] = useState(0);
  const startAnew = () => setLife((lives) => lives + 1);
  return (
    <WebView<object>
      key={life}
      ref={view}
      source={source}
      originWhitelist={everything}
      onShouldStartLoadWithRequest={({ url }) => url.startsWith('about:')}
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
      onError={() => onFailure()}
      onRenderProcessGone={startAnew}
      onContentProcessDidTerminate={startAnew}
      allowFileAccess={false}
      scrollEnabled={false}
      overScrollMode="never"
      textZoom={100}
      style={styles.page}
    />
  );
}

/** The view itself (react-native-webview 14.0.1) would open whatever app an address outside of its list names. */
const everything = ['*'];

const styles = StyleSheet.create({
  // Android may end the app when a page with an opaque web view slides away.
  page: { flex: 1, backgroundColor: 'transparent', opacity: 0.99 },
});
