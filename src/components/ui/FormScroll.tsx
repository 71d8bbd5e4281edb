import { Platform, ScrollView, StyleSheet, type ScrollViewProps } from 'react-native';
import { InertView } from '@/platform/InertView';
import { closeKeyboard, isEditorOpen } from '@/platform/keyboard';
import { KeyboardRoom } from './KeyboardRoom';
import { FormTexts, type TooLong } from './textLimits';

/** What a page of inputs has to know of the form that is filled in there. */
export interface FormState {
  /** It is being saved: what would be entered now could be lost. */
  resting: boolean;
  tooLong: TooLong;
}

interface FormScrollProps extends ScrollViewProps {
  form?: FormState;
}

/** A page of inputs. The one that is typed into stays above the keyboard. */
export function FormScroll({ form, ...props }: FormScrollProps) {
  const scroll = (
    <ScrollView
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="interactive"
      {...props}
    />
  );
  const page = form ? (
    <FormTexts value={form.tooLong}>
      <InertView
        inert={form.resting}
        // A tap beside it closes an editor, too. Browsers do that by themselves.
        onStartShouldSetResponder={Platform.OS === 'web' ? undefined : isEditorOpen}
        onResponderRelease={closeKeyboard}
        style={styles.fill}
      >
        {scroll}
      </InertView>
    </FormTexts>
  ) : (
    scroll
  );
  return Platform.OS === 'android' ? <KeyboardRoom>{page}</KeyboardRoom> : page;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
