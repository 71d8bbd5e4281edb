import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardRoom } from './KeyboardRoom';
import { Overlay } from './Overlay';
import { AppColor } from './theme';

interface DialogProps {
  visible?: boolean;
  /** Called by the system's back and by Escape; without it, only the card closes the dialog. */
  onClose?: () => void;
  /** Lies over the page behind. */
  shade?: string;
  children: ReactNode;
}

/** Holds a card in the middle of the screen, above the keyboard. */
export function Dialog({ visible = true, onClose, shade = AppColor.mask, children }: DialogProps) {
  return (
    <Overlay transparent animationType="fade" visible={visible} onClose={onClose}>
      <KeyboardRoom>
        <View style={[styles.place, { backgroundColor: shade }]}>{children}</View>
      </KeyboardRoom>
    </Overlay>
  );
}

const styles = StyleSheet.create({ place: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
