import type { ViewStyle } from 'react-native';

export const backgroundImage = (image: string) => ({ backgroundImage: image }) as ViewStyle;
