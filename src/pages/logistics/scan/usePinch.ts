import { useRef, useState } from 'react';
import { Platform, type GestureResponderEvent } from 'react-native';

/** Twice the size: many iPhones see nothing sharply that is nearer than 20 cm, and a label is small from there. */
const atFirst = Platform.OS === 'ios' ? 0.15 : 0;

/** How far two fingers have zoomed in, from 0 to 1, and what the view under them listens to. */
export function usePinch() {
  const [zoom, setZoom] = useState(atFirst);
  const start = useRef<{ apart: number; zoom: number }>(undefined);
  const end = () => {
    start.current = undefined;
  };
  const onTouchMove = ({ nativeEvent: { touches } }: GestureResponderEvent) => {
    if (touches.length !== 2) return end();
    const [one, other] = touches;
    const apart = Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY);
    start.current ??= { apart, zoom };
    const wanted = start.current.zoom + (apart / start.current.apart - 1) / 4;
    setZoom(Math.min(1, Math.max(0, wanted)));
  };
  return { zoom, fingers: { onTouchMove, onTouchEnd: end, onTouchCancel: end } };
}
