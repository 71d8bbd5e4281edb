import type { ReactElement, Ref } from 'react';
import { Linking } from 'react-native';
import { WebView } from 'react-native-webview';
import type { ShouldStartLoadRequest } from 'react-native-webview/lib/WebViewTypes';
import { addressFromOutside } from './outside';

export interface WebPageHandle {
  reload: () => void;
}

export interface WebPageProps {
  ref: Ref<WebPageHandle>;
  uri: string;
  /** Told of each page that has loaded, also of those that the user has gone on to. */
  onLoad: (page: { title: string; url: string }) => void;
  /** iOS refuses addresses without encryption. */
  onRefused: () => void;
  /** Stands in for a page that can't be loaded. */
  failure: ReactElement;
}

/** What iOS answers for an address without encryption. */
const REFUSED = -1022;

/** A page of the web that fills its place. It has cookies of its own: the app's session isn't among them. */
export function WebPage({ ref, uri, onLoad, onRefused, failure }: WebPageProps) {
  return (
    <WebView<object>
      ref={ref as React.Ref<WebView<object>>}
      source={{ uri }}
      originWhitelist={everything}
      onShouldStartLoadWithRequest={mayLoad}
      onNavigationStateChange={({ loading, title, url }) => {
        if (!loading) onLoad({ title, url });
      }}
      onError={({ nativeEvent }) => {
        if (nativeEvent.code === REFUSED) onRefused();
      }}
      renderError={() => failure}
      startInLoadingState
      setSupportMultipleWindows={false}
      allowsInlineMediaPlayback
    />
  );
}

/** The view itself (react-native-webview 14.0.1) would open whatever app an address outside of its list names. */
const everything = ['*'];

/** Links lead to web pages, telephone numbers and mail addresses. */
function mayLoad({ url, isTopFrame }: ShouldStartLoadRequest): boolean {
  if (/^https?:/i.test(url)) return !!addressFromOutside(url);
  // Android tells only of what is to fill the page, and doesn't say so.
  if (isTopFrame === false || /^about:blank/i.test(url)) return true;
  if (/^(tel|mailto):/i.test(url)) Linking.openURL(url).catch(() => undefined);
  return false;
}

export const canShow = (_url: string) => true;
export const openOutside = (url: string) => void Linking.openURL(url).catch(() => undefined);
