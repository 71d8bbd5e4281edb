import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

/**
 * Stands above every page; on iOS above the sheets and dialogs that are open when it appears, too. Touches beside its
 * children go through.
 */
export function TopLayer({ children }: { children: ReactNode }) {
  const layer = (
    <View style={styles.layer} pointerEvents="box-none">
      {children}
    </View>
  );
  if (Platform.OS !== 'ios') return layer;
  // The pages beneath stay open to those who have the screen read aloud.
  return <FullWindowOverlay unstable_accessibilityContainerViewIsModal={false}>{layer}</FullWindowOverlay>;
}

const styles = StyleSheet.create({ layer: StyleSheet.absoluteFill as object });
