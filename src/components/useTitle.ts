import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';

/** Names a page by what it shows. Without a title it keeps that of the route table. */
export function useTitle(title: string | undefined): void {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    if (title) navigation.setOptions({ title });
  }, [navigation, title]);
}
