import { Image } from 'expo-image';
import type { ImageStyle, StyleProp } from 'react-native';

export interface PictureProps {
  /** Address. */
  source: string;
  /** Address of what shows until the picture has loaded. */
  placeholder?: string;
  contentFit?: 'cover' | 'contain';
  onLoad?: (size: { width: number; height: number }) => void;
  onError?: () => void;
  style?: StyleProp<ImageStyle>;
}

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
