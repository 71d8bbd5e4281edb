import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import { whenBack } from '@/services/whenBack';

const today = () => dayjs().format('YYYY-MM-DD');

/** Follows the date: a phone may keep the page open over night. */
export function useToday(): string {
  const [day, setDay] = useState(today);
  useEffect(() => {
    const look = () => setDay(today);
    const timer = setInterval(look, 10_000);
    const stop = whenBack(look);
    return () => {
      clearInterval(timer);
      stop();
    };
  }, []);
  return day;
}
