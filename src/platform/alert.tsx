import { Alert, type AlertButton } from 'react-native';

export type { AlertButton };

/** The system's alert; without buttons it has one that confirms. It closes through its buttons only. */
export function showAlert(title: string, message?: string, buttons?: AlertButton[]): void {
  Alert.alert(title, message, buttons, { cancelable: false });
}
