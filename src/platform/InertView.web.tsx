import { useLayoutEffect, useRef } from 'react';
import { View, type ViewProps } from 'react-native';

export function InertView({ inert, ...props }: ViewProps & { inert: boolean }) {
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    (view.current as unknown as HTMLElement).inert = inert;
  }, [inert]);
  return <View ref={view} {...props} />;
}
