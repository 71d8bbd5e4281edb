import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import type { PictureProps } from './Picture';
import { smallCopy } from './smallCopy';

/** A picture that loads when it comes near the screen, and takes no more memory than the place in which it is shown. */
export function Picture({ source, placeholder, contentFit = 'cover', onLoad, onError, style }: PictureProps) {
  const { width } = useWindowDimensions();
  const canvas = useRef<HTMLCanvasElement>(null);
  const [loaded, setLoaded] = useState<string>();
  /** What a page mayn't read, or isn't made of points, the browser draws by itself. */
  const [uncopied, setUncopied] = useState<string>();
  const finish = useRef(onLoad);
  useLayoutEffect(() => void (finish.current = onLoad));

  useEffect(() => {
    const place = canvas.current;
    if (!place) return;
    let visit = new AbortController();
    const near = new IntersectionObserver(
      async (moves) => {
        visit.abort();
        if (!moves.at(-1)?.isIntersecting) return;
        const { signal } = (visit = new AbortController());
        const copy = await smallCopy(source, place, signal).catch(() => undefined);
        if (signal.aborted) return copy?.close();
        near.disconnect();
        if (!copy) return setUncopied(source);
        const size = { width: copy.width, height: copy.height };
        Object.assign(place, size);
        // A "bitmaprenderer" would lay an upright photo on its side.
        place.getContext('2d')!.drawImage(copy, 0, 0);
        copy.close();
        setLoaded(source);
        finish.current?.(size);
      },
      { scrollMargin: '50%' } as IntersectionObserverInit,
    );
    near.observe(place);
    return () => {
      near.disconnect();
      visit.abort();
    };
  }, [source, width]);

  const isLoaded = loaded === source;
  const drawn = { ...fill(contentFit), opacity: isLoaded ? 1 : 0, transition: 'opacity .15s' };
  return (
    <View style={[styles.frame, style as ViewStyle]}>
      {placeholder !== undefined && !isLoaded && <img src={placeholder} alt="" style={fill(contentFit)} />}
      {uncopied === source ? (
        <img
          src={source}
          alt=""
          decoding="async"
          draggable={false}
          onLoad={({ currentTarget: { naturalWidth, naturalHeight } }) => {
            setLoaded(source);
            onLoad?.({ width: naturalWidth, height: naturalHeight });
          }}
          onError={onError}
          style={drawn}
        />
      ) : (
        <canvas ref={canvas} aria-hidden style={drawn} />
      )}
    </View>
  );
}

const fill = (objectFit: 'cover' | 'contain') =>
  ({ position: 'absolute', width: '100%', height: '100%', objectFit }) as const;

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
