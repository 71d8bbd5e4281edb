import { useSyncExternalStore } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { TopLayer } from './TopLayer';

interface Shown {
  progress?: { text: string; percent: number };
  spinner?: boolean;
}

let shown: Shown = {};
const hosts = new Set<() => void>();

function show(change: Shown): void {
  shown = { ...shown, ...change };
  hosts.forEach((draw) => draw());
}

/** A busy indicator with a text and a percentage. */
export const Progress = {
  showActivityIndicator: (text: string, percent: number) => show({ progress: { text, percent } }),
  hideActivityIndicator: () => show({ progress: undefined }),
};

/** A busy spinner without text. */
export const Loading = {
  showActivityIndicator: () => show({ spinner: true }),
  hideActivityIndicator: () => show({ spinner: false }),
};

function subscribe(draw: () => void) {
  hosts.add(draw);
  return () => void hosts.delete(draw);
}

/** Draws both indicators over the app; touches go through to the page. */
export function BusyIndicators() {
  const { progress, spinner } = useSyncExternalStore(subscribe, () => shown);
  if (!progress && !spinner) return null;
  return (
    <TopLayer>
      <View style={styles.layer}>
        <View
          role="progressbar"
          aria-label={progress?.text ?? '加载中'}
          aria-valuenow={progress?.percent}
          style={[styles.box, progress && styles.wide]}
        >
          <ActivityIndicator size="large" color="#fff" />
          {progress && (
            <>
              <Text allowFontScaling={false} style={styles.text}>
                {progress.text} {progress.percent}%
              </Text>
              <View style={styles.track}>
                <View style={[styles.done, { width: `${Math.min(100, progress.percent)}%` }]} />
              </View>
            </>
          )}
        </View>
      </View>
    </TopLayer>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  box: { padding: 20, borderRadius: 12, backgroundColor: 'rgba(0,0,0,.75)' },
  wide: { width: 168 },
  text: { marginTop: 12, textAlign: 'center', fontSize: 14, color: '#fff', fontVariant: ['tabular-nums'] },
  track: { height: 3, marginTop: 12, borderRadius: 2, backgroundColor: 'rgba(255,255,255,.3)' },
  done: { height: 3, borderRadius: 2, backgroundColor: '#fff' },
});
