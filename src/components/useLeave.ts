import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';

/**
 * Closes the page, and no other one: not at a second tap while it closes, nor after something that took a while. Whoever has
 * gone on to another page meanwhile stays there, and doesn't meet what is settled on his way back.
 */
export function useLeave(): () => void {
  const navigation = useNavigation();
  const { key: source } = useRoute();
  return useCallback(() => {
    if (navigation.isFocused()) return navigation.goBack();
    const stack = navigation.getState();
    const isBeneath = stack?.type === 'stack' && stack.routes.some(({ key }) => key === source);
    if (isBeneath) navigation.dispatch({ ...StackActions.pop(), source, target: stack.key });
  }, [navigation, source]);
}
