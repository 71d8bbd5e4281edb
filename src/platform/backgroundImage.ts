import type { ViewStyle } from 'react-native';

/** Paints a gradient, as CSS writes it, over a view's colour. */
export const backgroundImage = (image: string): ViewStyle => ({ experimental_backgroundImage: image });
