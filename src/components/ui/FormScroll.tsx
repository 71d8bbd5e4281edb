import { Platform, ScrollView, StyleSheet, View, type ScrollViewProps } from 'react-native';
import { InertView } from '@/platform/InertView';
import { closeKeyboard, isBesideInput } from '@/platform/keyboard';
import { KeyboardRoom } from './KeyboardRoom';
import { FormTexts, type TooLong } from './textLimits';

/** What a page of inputs has to know of the form that is filled in there. */
export interface FormState {
  /** It is being saved: what would be entered now could be lost. */
  resting: boolean;
  tooLong: TooLong;
  /** Another one draws the form anew: an editor takes its text only once. */
  drawing: number;
}

interface FormScrollProps extends ScrollViewProps {
  form?: FormState;
}

/** A page of inputs. The one that is typed into stays above the keyboard. */
export function FormScroll({ form, children, contentContainerStyle, ...props }: FormScrollProps) {
  const closesKeyboard = form && Platform.OS !== 'web';
  const scroll = (
    <ScrollView
      automaticallyAdjustKeyboardInsets
      // It doesn't know an editor: a tap from a field into one would close the keyboard.
      keyboardShouldPersistTaps={closesKeyboard ? 'always' : 'handled'}
      keyboardDismissMode="interactive"
      contentContainerStyle={closesKeyboard ? styles.whole : contentContainerStyle}
      {...props}
    >
      {closesKeyboard ? (
        // Closes what has the keyboard; browsers do that by themselves. Around the scroll view, this would stop it.
        <View
          onStartShouldSetResponder={isBesideInput}
          onResponderRelease={closeKeyboard}
          style={[styles.whole, contentContainerStyle]}
        >
          {children}
        </View>
      ) : (
        children
      )}
    </ScrollView>
  );
  const page = form ? (
    <FormTexts value={form.tooLong}>
      <InertView key={form.drawing} inert={form.resting} style={styles.fill}>
        {scroll}
      </InertView>
    </FormTexts>
  ) : (
    scroll
  );
  return Platform.OS === 'android' ? <KeyboardRoom>{page}</KeyboardRoom> : page;
}

const styles = StyleSheet.create({ fill: { flex: 1 }, whole: { flexGrow: 1 } });
