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
