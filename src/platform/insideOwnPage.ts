declare global {
  interface Window {
    ReactNativeWebView?: { postMessage: (text: string) => void };
  }
}

/** For the scripts of a page that stands in an `OwnPage`: gives the app a text. */
export function tellApp(text: string) {
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
  else window.parent.postMessage(text, window.origin);
}

/** Takes each text that the app gives the page. */
export function hearApp(take: (text: string) => void) {
  const hear = ({ data, source }: MessageEvent) => {
    if (!source || source === window.parent) take(data);
  };
  window.addEventListener('message', hear);
  // Where Android's web view delivers them.
  document.addEventListener('message', hear as never);
}
