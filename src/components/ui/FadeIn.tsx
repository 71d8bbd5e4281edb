import { useEffect, useState } from 'react';
import { Animated, Platform, type ViewProps } from 'react-native';

/** Appears softly. With a delay, what is gone again sooner is never seen. */
export function FadeIn({
  delay = 0,
  duration = 200,
  style,
  ...props
}: ViewProps & { delay?: number; duration?: number }) {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const animation = Animated.timing(opacity, {
      toValue: 1,
      delay,
      duration,
      useNativeDriver: Platform.OS !== 'web',
    });
    animation.start();
    return () => animation.stop();
  }, [opacity, delay, duration]);
  return <Animated.View {...props} style={[style, { opacity }]} />;
}
