import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';
import { addressFromOutside } from './outside';

export interface FrameProps {
  uri: string;
  title?: string;
  width: number;
  height: number;
}

/** A page of another address inside one of the app. It may play its media without a tap. */
export function Frame({ uri, title, width, height }: FrameProps) {
  return (
    <View accessibilityLabel={title} style={{ width, height }}>
      <WebView
        source={{ uri }}
        // The view itself (react-native-webview 14.0.1) would open whatever app an address outside of its list names.
        originWhitelist={everything}
        onShouldStartLoadWithRequest={({ url }) =>
          /^(about|blob|data):/i.test(url) || !!addressFromOutside(url)
        }
        allowsFullscreenVideo
        allowsInlineMediaPlayback
        mediaPlaybackRequiresUserAction={false}
        setSupportMultipleWindows={false}
        style={styles.page}
      />
    </View>
  );
}

const everything = ['*'];

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'transparent' } });
