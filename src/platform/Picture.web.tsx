import { useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { PictureProps } from './Picture.types';

/** A picture that the browser loads when it comes near the screen. */
export function Picture({ source, placeholder, contentFit = 'cover', onLoad, onError, style }: PictureProps) {
  const [loaded, setLoaded] = useState<string>();
  return (
    <View style={[styles.frame, style as ViewStyle]}>
      {placeholder !== undefined && loaded !== source && (
        <img src={placeholder} alt="" style={fill(contentFit)} />
      )}
      <img
        src={source}
        alt=""
        loading="lazy"
        decoding="async"
        draggable={false}
        onLoad={({ currentTarget: { naturalWidth: width, naturalHeight: height } }) => {
          setLoaded(source);
          onLoad?.({ width, height });
        }}
        onError={onError}
        style={{ ...fill(contentFit), opacity: loaded === source ? 1 : 0, transition: 'opacity .15s' }}
      />
    </View>
  );
}

const fill = (objectFit: 'cover' | 'contain') =>
  ({ position: 'absolute', width: '100%', height: '100%', objectFit }) as const;

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
