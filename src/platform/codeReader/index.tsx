import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import BlobUtil from 'react-native-blob-util';
import { OwnPage, type OwnPageHandle } from '../OwnPage';

/** The phone's camera reads codes by itself. */
export const prepareReader = () => undefined;

interface Reading {
  html: string;
  /** As a data address. */
  picture: string;
  end: (code?: string) => void;
}

/** A slow phone takes a few seconds. A web view that is too old, or too small for the picture, never answers. */
const patience = 20_000;

/**
 * Reads the first code in a picture. The phones' own readers know too few kinds, or need their store: this is the one that
 * browsers use, in a page of its own. `page` has to be drawn for it.
 */
export function usePictureReader(): {
  readPicture: (uri: string) => Promise<string | undefined>;
  page: ReactNode;
} {
  const [reading, setReading] = useState<Reading>();
  const view = useRef<OwnPageHandle>(null);

  const readPicture = async (uri: string) => {
    const [{ default: html }, bytes] = await Promise.all([
      import('./page'),
      BlobUtil.fs.readFile(decodeURIComponent(uri.replace('file://', '')), 'base64'),
    ]);
    return new Promise<string | undefined>((resolve) => {
      const end = (code?: string) => {
        clearTimeout(timer);
        resolve(code);
        setReading((now) => (now === own ? undefined : now));
      };
      const timer = setTimeout(end, patience);
      const own = { html, picture: `data:image/jpeg;base64,${bytes}`, end };
      setReading(own);
    });
  };
  const hear = (said: string) => {
    const { isReady, code } = JSON.parse(said);
    if (isReady) view.current?.tell(reading!.picture);
    else reading!.end(code);
  };
  return {
    readPicture,
    page: reading && (
      <View style={styles.hidden}>
        <OwnPage ref={view} html={reading.html} onMessage={hear} onFailure={reading.end} />
      </View>
    ),
  };
}

const styles = StyleSheet.create({
  // A page without a size doesn't run.
  hidden: { position: 'absolute', width: 1, height: 1, opacity: 0, pointerEvents: 'none' },
});
