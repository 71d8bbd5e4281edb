import { Image } from 'expo-image';
import type { PictureProps } from './Picture.types';

/** A picture that is decoded at the size at which it is shown, and kept on the phone once it has loaded. */
export function Picture({ onLoad, ...props }: PictureProps) {
  return (
    <Image
      placeholderContentFit="cover"
      recyclingKey={props.source}
      onLoad={({ source: { width, height } }) => onLoad?.({ width, height })}
      {...props}
    />
  );
}
