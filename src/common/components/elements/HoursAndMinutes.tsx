/*
 * Shows a duration as padded hours and minutes, with a colon that can blink; 90,061,000 ms is
 * 25:01:01 and reads 01:01, NaN reads 00:00.
 */
import { convertMsToPaddedHoursAndMinutesWithRollover } from '@/libs/hours/durations';
import { blinking } from './hoursAndMinutes.css';

type HoursAndMinutesProps = {
  milliseconds?: number | null;
  isBlinking?: boolean;
};

export const HoursAndMinutes = ({ milliseconds, isBlinking }: HoursAndMinutesProps) => {
  const { hours, minutes } = convertMsToPaddedHoursAndMinutesWithRollover(milliseconds);
  return (
    <>
      {hours}
      {isBlinking ? <span className={blinking}>:</span> : ':'}
      {minutes}
    </>
  );
};
