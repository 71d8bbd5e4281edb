import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { HeaderShownContext } from '@react-navigation/elements';
import { useContext } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** The room for the phone's own bars that a page must leave. A header and a tab bar have left theirs. */
export function usePageInsets() {
  const { top, bottom } = useSafeAreaInsets();
  const underHeader = useContext(HeaderShownContext);
  const aboveTabs = useContext(BottomTabBarHeightContext) !== undefined;
  return { top: underHeader ? 0 : top, bottom: aboveTabs ? 0 : bottom };
}
