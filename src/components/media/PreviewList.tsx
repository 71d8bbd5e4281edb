import { useState } from 'react';
import { PicturePager } from '@/platform/PicturePager';
import { Overlay } from '../ui/Overlay';
import type { Gallery } from './gallery';
import { ImageHeader } from './ImageHeader';
import { offerToSave, shareImg } from './pictures';
import { ProgressBar } from './ProgressBar';
import { Thumbnails } from './Thumbnails';

interface PreviewListProps extends Gallery {
  onClose: () => void;
  /** With a strip of all pictures; they can be shared, and saved by holding them. A tap hides all but the picture. */
  tools?: boolean;
}

/** Pictures one at a time over the whole screen. It is open as long as it is drawn. */
export function PreviewList({ images, first, onClose, tools = false }: PreviewListProps) {
  const [bare, setBare] = useState(false);
  const [progress, setProgress] = useState(1);
  return (
    <Overlay
      transparent
      animationType="fade"
      supportedOrientations={['portrait', 'landscape']}
      onClose={onClose}
    >
      <PicturePager
        pictures={images.map(({ uri }) => uri)}
        first={first}
        onClose={onClose}
        onTap={tools ? () => setBare(!bare) : undefined}
        onHold={tools ? (position) => offerToSave(images[position].uri, setProgress) : undefined}
        header={(position, goTo) =>
          !bare && (
            <>
              <ImageHeader
                title={String(position + 1)}
                length={images.length}
                onShare={tools ? () => void shareImg(images[position].uri, setProgress) : undefined}
                onRequestClose={onClose}
              />
              {tools && <Thumbnails images={images} {...{ position, goTo }} />}
            </>
          )
        }
      />
      <ProgressBar progress={progress} />
    </Overlay>
  );
}
