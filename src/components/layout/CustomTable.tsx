import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState, type ReactNode } from 'react';
import { leaveReloadedPage } from '@/platform/reload';

/** Gives its page to the view that the caller builds; that sets the header's buttons and leaves when it is done. */
export default function CustomTable() {
  const navigation = useNavigation();
  const { component } = (useRoute().params ?? {}) as { component?: () => ReactNode };
  const [content] = useState(() => component?.());
  useEffect(() => {
    if (!component && !leaveReloadedPage()) navigation.goBack();
  }, [component, navigation]);
  return content;
}
