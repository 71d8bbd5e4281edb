import { Platform, ScrollView, type ScrollViewProps } from 'react-native';
import { KeyboardRoom } from './KeyboardRoom';

/** A page of inputs. The one that is typed into stays above the keyboard. */
export function FormScroll(props: ScrollViewProps) {
  const page = (
    <ScrollView
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="interactive"
      {...props}
    />
  );
  return Platform.OS === 'android' ? <KeyboardRoom>{page}</KeyboardRoom> : page;
}
