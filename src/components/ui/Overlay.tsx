import { useEffectEvent, useLayoutEffect } from 'react';
import { Modal, Platform, type ModalProps } from 'react-native';
import { onBack } from '@/platform/backButton';
import { TopLayerPlace } from '@/platform/TopLayer';
import { noteScreenChange } from '@/platform/useMoved';

interface OverlayProps extends Pick<
  ModalProps,
  'visible' | 'transparent' | 'animationType' | 'supportedOrientations' | 'children'
> {
  /** Called by the system's back and by Escape; without it, only the content closes it. */
  onClose?: () => void;
}

/** Covers the screen, whatever page is in front. Sheets, dialogs and viewers are made of it. */
export function Overlay({ visible = true, onClose, children, ...modal }: OverlayProps) {
  const close = useEffectEvent(() => onClose?.());
  useLayoutEffect(() => {
    // On phones the system itself asks what is open.
    if (visible && Platform.OS === 'web') return onBack(() => close());
  }, [visible]);
  useLayoutEffect(() => {
    if (!visible) return undefined;
    noteScreenChange();
    return noteScreenChange;
  }, [visible]);
  return (
    <Modal
      statusBarTranslucent
      navigationBarTranslucent
      visible={visible}
      onRequestClose={onClose}
      {...modal}
    >
      {children}
      <TopLayerPlace />
    </Modal>
  );
}
