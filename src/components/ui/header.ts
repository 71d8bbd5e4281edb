import { Platform } from 'react-native';
import { space } from './theme';

/**
 * For the headers that the app draws itself: the title stands in the true middle, and gives way to the actions beside
 * it. Those bring room of their own.
 */
export const headerRoom = {
  headerLeftContainerStyle: { paddingLeft: space.xs, ...side() },
  headerRightContainerStyle: { paddingRight: space.xs, ...side() },
  headerTitleContainerStyle: { flexShrink: 1, maxWidth: '100%' as const, marginHorizontal: space.xs },
};

/** Only a browser knows this width; on phones, the few such headers have short titles. */
function side() {
  return Platform.OS === 'web' ? { minWidth: 'max-content' as never } : {};
}
