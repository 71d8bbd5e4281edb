import { Fragment, useLayoutEffect, useState, type ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { hold, useRead } from './held';

/** Stands above every page, and above the sheets and dialogs that are open. Touches beside its children go through. */
export function TopLayer({ children }: { children: ReactNode }) {
  const layer = (
    <View style={styles.layer} pointerEvents="box-none">
      {children}
    </View>
  );
  if (Platform.OS !== 'ios') return <Lifted>{layer}</Lifted>;
  // The pages beneath stay open to those who have the screen read aloud.
  return <FullWindowOverlay unstable_accessibilityContainerViewIsModal={false}>{layer}</FullWindowOverlay>;
}

/**
 * Android gives each dialog a window of its own, above all that the app's main window shows. What is to stand on top is
 * drawn in the latest of them.
 */
const windows = hold<readonly object[]>([]);
const lifted = hold<ReadonlyMap<object, ReactNode>>(new Map());

function Lifted({ children }: { children: ReactNode }) {
  const [key] = useState<object>(() => ({}));
  const isCovered = useRead(windows, (open) => open.length > 0);
  useLayoutEffect(() => {
    if (!isCovered) return undefined;
    lifted.set(new Map(lifted.value).set(key, children));
    return () => lifted.set(new Map([...lifted.value].filter(([other]) => other !== key)));
  }, [key, isCovered, children]);
  return isCovered ? null : children;
}

/** Where a window of its own shows the top layer. */
export function TopLayerPlace() {
  const [key] = useState<object>(() => ({}));
  useLayoutEffect(() => {
    if (Platform.OS === 'ios') return undefined;
    windows.set([...windows.value, key]);
    return () => windows.set(windows.value.filter((other) => other !== key));
  }, [key]);
  const isLatest = useRead(windows, (open) => open.at(-1) === key);
  const layers = useRead(lifted);
  return isLatest && [...layers.values()].map((layer, place) => <Fragment key={place}>{layer}</Fragment>);
}

const styles = StyleSheet.create({ layer: StyleSheet.absoluteFill });
