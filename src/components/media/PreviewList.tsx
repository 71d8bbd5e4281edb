import { Modal } from 'react-native';
import { PicturePager } from '@/platform/PicturePager';
import type { Gallery } from './gallery';
import { ImageHeader } from './ImageHeader';

interface PreviewListProps extends Gallery {
  visible: boolean;
  setVisible: (visible: boolean) => void;
}

/** Pictures one at a time over the whole screen. */
export function PreviewList({ previewImage, previewIndex, visible, setVisible }: PreviewListProps) {
  if (!visible) return null;
  const close = () => setVisible(false);
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      supportedOrientations={['portrait', 'landscape']}
      onRequestClose={close}
    >
      <PicturePager
        pictures={previewImage.map(({ uri }) => uri)}
        first={previewIndex}
        onClose={close}
        header={(position) => (
          <ImageHeader title={String(position + 1)} length={previewImage.length} onRequestClose={close} />
        )}
      />
    </Modal>
  );
}
