import dayjs from 'dayjs';
import { useEffect, useState } from 'react';

const today = () => dayjs().format('YYYY-MM-DD');

/** Follows the date: a phone may keep the page open over night. */
export function useToday(): string {
  const [day, setDay] = useState(today);
  useEffect(() => {
    const timer = setInterval(() => setDay(today), 10_000);
    return () => clearInterval(timer);
  }, []);
  return day;
}
