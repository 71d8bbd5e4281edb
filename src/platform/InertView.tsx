import { View, type ViewProps } from 'react-native';

/** A view that, while inert, can be seen but neither touched nor focused nor read aloud. */
export function InertView({ inert, ...props }: ViewProps & { inert: boolean }) {
  return <View aria-hidden={inert} pointerEvents={inert ? 'none' : 'auto'} {...props} />;
}
