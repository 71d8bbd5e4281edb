import { useEffect, useState } from 'react';

/** In milliseconds. */
export const moment = 300;

/** Whether it has taken a moment: a sign of waiting that comes sooner would only flash. */
export function useLate(): boolean {
  const [late, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setLate, moment, true);
    return () => clearTimeout(timer);
  }, []);
  return late;
}
