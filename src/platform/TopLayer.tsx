import { Fragment, useLayoutEffect, useState, useSyncExternalStore, type ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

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
let windows: readonly object[] = [];
let lifted: ReadonlyMap<object, ReactNode> = new Map();

const watches = new Set<() => void>();
const subscribe = (watch: () => void) => {
  watches.add(watch);
  return () => void watches.delete(watch);
};
const changed = () => watches.forEach((watch) => watch());

function Lifted({ children }: { children: ReactNode }) {
  const [key] = useState<object>(() => ({}));
  const isCovered = useSyncExternalStore(subscribe, () => windows.length > 0);
  useLayoutEffect(() => {
    if (!isCovered) return undefined;
    lifted = new Map(lifted).set(key, children);
    changed();
    return () => {
      lifted = new Map([...lifted].filter(([other]) => other !== key));
      changed();
    };
  }, [key, isCovered, children]);
  return isCovered ? null : children;
}

/** Where a window of its own shows the top layer. */
export function TopLayerPlace() {
  const [key] = useState<object>(() => ({}));
  useLayoutEffect(() => {
    if (Platform.OS === 'ios') return undefined;
    windows = [...windows, key];
    changed();
    return () => {
      windows = windows.filter((other) => other !== key);
      changed();
    };
  }, [key]);
  const layers = useSyncExternalStore(subscribe, () => (windows.at(-1) === key ? lifted : undefined));
  return layers && [...layers.values()].map((layer, place) => <Fragment key={place}>{layer}</Fragment>);
}

const styles = StyleSheet.create({ layer: StyleSheet.absoluteFill });
