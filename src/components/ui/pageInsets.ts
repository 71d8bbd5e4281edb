import { HeaderShownContext } from '@react-navigation/elements';
import { createContext, use } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

/** Whether a tab bar stands under the page. */
export const AboveTabBar = createContext(false);

/** The room for the phone's own bars that a page must leave. A header and a tab bar have left theirs. */
export function usePageInsets() {
  const insets = use(SafeAreaInsetsContext);
  const underHeader = use(HeaderShownContext);
  const aboveTabs = use(AboveTabBar);
  return {
    top: underHeader ? 0 : (insets?.top ?? 0),
    bottom: aboveTabs ? 0 : (insets?.bottom ?? 0),
  };
}
