import { Component, type ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { Btn } from '@/components/ui/Btn';
import { Text } from '@/components/ui/Text';
import { AppColor, space } from '@/components/ui/theme';
import { $ToggleLoading } from '@/services/events';

interface State {
  error?: Error;
}

/** Keeps a screen that fails to draw from taking the app down. */
export class ErrorHandler extends Component<{ children: ReactNode }, State> {
  state: State = {};

  static getDerivedStateFromError = (error: Error): State => ({ error });

  componentDidCatch(error: Error) {
    console.error('errorHandler', error);
  }

  reset = () => {
    if (Platform.OS === 'web') void startAnew();
    else this.setState({ error: undefined });
  };

  render() {
    const { error } = this.state;
    return error ? <ErrorFallback error={error} reset={this.reset} /> : this.props.children;
  }
}

/**
 * At home: the address would lead straight back to the page that failed. What the browser has kept may be an older build, whose
 * scripts are gone. Without an answer its own error page would take the place of this one.
 */
async function startAnew() {
  $ToggleLoading({ visible: true });
  const newest = await fetch('/', { cache: 'reload', redirect: 'manual' }).catch(() => undefined);
  $ToggleLoading({ visible: false });
  if (newest && newest.status < 500) window.location.replace('/');
}

function ErrorFallback({ error, reset }: { error: Error; reset: () => void }) {
  return (
    <View style={styles.page} role="alert">
      <Text kind="pageTitle">对不起，这个页面出问题了</Text>
      <Text tone="red" style={styles.message}>
        {error.message}
      </Text>
      <Btn title="重试" onPress={reset} btnStyle={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    justifyContent: 'center',
    alignItems: 'center',
    gap: space.md,
    padding: space.xl,
    backgroundColor: AppColor.ColorW,
  },
  message: { textAlign: 'center' },
  button: { alignSelf: 'stretch' },
});
