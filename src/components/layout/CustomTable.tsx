import { useNavigation } from '@react-navigation/native';
import { useEffect, useState, type ReactNode } from 'react';
import { leaveReloadedPage } from '@/platform/reload';
import { usePageParams } from '@/services/navigation';

/** Gives its page to the view that the caller builds; that sets the header's buttons and leaves when it is done. */
export default function CustomTable() {
  const navigation = useNavigation();
  const params = usePageParams<{ component: () => ReactNode }>();
  // An address may hold a text of that name.
  const component = typeof params.component === 'function' ? params.component : undefined;
  const [content] = useState(() => component?.());
  useEffect(() => {
    if (!component && !leaveReloadedPage()) navigation.goBack();
  }, [component, navigation]);
  return content;
}
