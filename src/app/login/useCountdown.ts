import { useEffect, useState } from 'react';

/** Seconds left, 0 when it doesn't run. It goes by the clock: an app in the background has no timers. */
export function useCountdown(seconds: number) {
  const [end, setEnd] = useState(0);
  const [now, setNow] = useState(0);
  const left = Math.max(0, Math.min(seconds, Math.ceil((end - now) / 1000)));
  useEffect(() => {
    if (left === 0) return;
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, [left]);
  const start = () => {
    setNow(Date.now());
    setEnd(Date.now() + seconds * 1000);
  };
  return { left, start };
}
