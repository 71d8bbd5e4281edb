import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

/** Stands above every page; on iOS above the open sheets and dialogs too. Touches beside its children go through. */
export function TopLayer({ children }: { children: ReactNode }) {
  const layer = (
    <View style={styles.layer} pointerEvents="box-none">
      {children}
    </View>
  );
  return Platform.OS === 'ios' ? <FullWindowOverlay>{layer}</FullWindowOverlay> : layer;
}

const styles = StyleSheet.create({ layer: StyleSheet.absoluteFill as object });
