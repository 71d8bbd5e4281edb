import { Alert, type AlertButton } from 'react-native';
import { newSight } from './useMoved';

export type { AlertButton };

/**
 * The system's alert; without buttons it has one that confirms. It closes through its buttons only, unless it is
 * `cancelable`: then a tap beside it closes it on Android, and nothing is called.
 */
export function showAlert(
  title: string,
  message?: string,
  buttons: AlertButton[] = [{ text: '确定' }],
  cancelable = false,
): void {
  const closing = (button: AlertButton): AlertButton => ({
    ...button,
    onPress() {
      newSight();
      button.onPress?.();
    },
  });
  Alert.alert(title, message, buttons.map(closing), { cancelable });
}
