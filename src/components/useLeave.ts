import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';

/** Closes the page after something that took a while. Whoever has gone on to another one meanwhile stays there. */
export function useLeave(): () => void {
  const navigation = useNavigation();
  return useCallback(() => {
    if (navigation.isFocused()) navigation.goBack();
  }, [navigation]);
}
