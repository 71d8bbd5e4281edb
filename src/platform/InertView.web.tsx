import { useLayoutEffect, useRef } from 'react';
import { View, type ViewProps, type ViewInstance } from 'react-native';

export function InertView({ inert, ...props }: ViewProps & { inert: boolean }) {
  const view = useRef<ViewInstance>(null);
  useLayoutEffect(() => {
    (view.current as unknown as HTMLElement).inert = inert;
  }, [inert]);
  // Browsers before 2022 don't know `inert`.
  return <View ref={view} pointerEvents={inert ? 'none' : undefined} {...props} />;
}
