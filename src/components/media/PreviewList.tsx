import { useState } from 'react';
import { PicturePager } from '@/platform/PicturePager';
import { Overlay } from '../ui/Overlay';
import type { Gallery } from './gallery';
import { ImageHeader } from './ImageHeader';
import { offerToSave, shareImg } from './pictures';
import { ProgressBar } from './ProgressBar';
import { Thumbnails } from './Thumbnails';

interface PreviewListProps extends Gallery {
  visible: boolean;
  setVisible: (visible: boolean) => void;
  /** With a strip of all pictures; they can be shared, and saved by holding them. A tap hides all but the picture. */
  tools?: boolean;
}

/** Pictures one at a time over the whole screen. */
export function PreviewList({
  previewImage,
  previewIndex,
  visible,
  setVisible,
  tools = false,
}: PreviewListProps) {
  const [bare, setBare] = useState(false);
  const [progress, setProgress] = useState(1);
  if (!visible) return null;
  const close = () => {
    setBare(false);
    setVisible(false);
  };
  return (
    <Overlay
      transparent
      animationType="fade"
      supportedOrientations={['portrait', 'landscape']}
      onClose={close}
    >
      <PicturePager
        pictures={previewImage.map(({ uri }) => uri)}
        first={previewIndex}
        onClose={close}
        onTap={tools ? () => setBare(!bare) : undefined}
        onHold={tools ? (position) => offerToSave(previewImage[position].uri, setProgress) : undefined}
        header={(position, goTo) =>
          !bare && (
            <>
              <ImageHeader
                title={String(position + 1)}
                length={previewImage.length}
                onShare={tools ? () => void shareImg(previewImage[position].uri, setProgress) : undefined}
                onRequestClose={close}
              />
              {tools && <Thumbnails images={previewImage} {...{ position, goTo }} />}
            </>
          )
        }
      />
      <ProgressBar progress={progress} visible2={progress < 1} setVisible2={() => setProgress(1)} />
    </Overlay>
  );
}
