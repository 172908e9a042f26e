import { set } from 'date-fns';

const QUARTER = 0.25;

const readClockTime = (time: string): [hours: number, minutes: number] => {
  const [hours, minutes] = time.split(':').map(Number);
  return [hours ?? Number.NaN, minutes ?? Number.NaN];
};

/** Today at that time. */
export const getDateFromTime = (time: string): Date => {
  const [hours, minutes] = readClockTime(time);
  return set(new Date(), { hours, minutes });
};

/** Counted on the clock's face: the day on which clocks change is no shorter. */
const countHours = (startTime: string, endTime: string): number => {
  const [startHours, startMinutes] = readClockTime(startTime);
  const [endHours, endMinutes] = readClockTime(endTime);
  return endHours - startHours + (endMinutes - startMinutes) / 60;
};

/** One step at least, in whole steps; quarters of an hour only count once they are full. */
export const getValidHoursFromTimeRange = (
  startTime: string,
  endTime: string,
  step = QUARTER,
): number => {
  const steps = Math.max(countHours(startTime, endTime), step) / step;
  return (step === QUARTER ? Math.floor(steps) : Math.round(steps)) * step;
};
