import { Alert, AppState, Platform, type AlertButton } from 'react-native';
import { onAppActive, whenInFront } from './appInFront';
import { answersOf } from './appUser';
import { noteScreenChange } from './useMoved';

export type { AlertButton };

/**
 * Android shows one alert at a time (react-native 0.88.2), and loses one that comes while the app isn't in front. Here
 * they wait in turn; the first one is on show. Whoever comes back to the app gets it anew, since the system may have
 * lost that, too.
 */
const inTurn: (() => void)[] = [];

function showFirst() {
  if (AppState.currentState !== 'background') inTurn[0]?.();
}
if (Platform.OS === 'android') onAppActive(showFirst);

function showInTurn(
  title: string,
  message: string | undefined,
  buttons: AlertButton[],
  dismiss?: () => void,
) {
  let times = 0;
  const show = () => {
    const time = ++times;
    const end = (act?: AlertButton['onPress']) => {
      // One that has been shown anew, or answered, has gone without the user.
      if (time !== times) return;
      times++;
      inTurn.shift();
      const others = inTurn.length;
      act?.();
      if (others) showFirst();
    };
    const answers = buttons.map((button) => ({ ...button, onPress: () => end(button.onPress) }));
    // The system also closes it as it builds the app's window anew.
    Alert.alert(title, message, answers, { cancelable: !!dismiss, onDismiss: () => dismiss && end(dismiss) });
  };
  inTurn.push(show);
  if (inTurn.length === 1) showFirst();
}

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
  const answer = answersOf(buttons);
  const closing = (button: AlertButton): AlertButton => ({
    ...button,
    onPress() {
      noteScreenChange();
      answer(button);
    },
  });
  const answers = buttons.map(closing);
  if (Platform.OS === 'android') showInTurn(title, message, answers, cancelable ? answer : undefined);
  // In the background iOS has no window for it: it would never be seen, nor answered.
  else whenInFront(() => Alert.alert(title, message, answers));
}
