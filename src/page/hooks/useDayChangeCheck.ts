import { useEffect, useState } from 'react';
import { getTodaysDate } from '@/libs/dates/getTodaysDate';
import type { DateText } from '@/libs/types/dateText';

const CHECK_EVERY = 5000;

/** The machine's local date, as of the last look at its clock; at first `initialDay`. */
export const useDayChangeCheck = (initialDay: DateText) => {
  const [formatted, setFormatted] = useState(initialDay);

  useEffect(() => {
    const check = () => setFormatted(getTodaysDate());
    const timer = setInterval(check, CHECK_EVERY);
    return () => clearInterval(timer);
  }, []);

  return { formatted };
};
