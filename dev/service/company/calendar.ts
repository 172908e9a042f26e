import { addDays, startOfWeek } from 'date-fns';
import { formatToTavroDate, parseTavroDate } from '@/libs/dates/dateText';
import type { DateText } from '@/libs/types/dateText';

/** Days counted from the one day around which a company's records lie. */
export const createCalendar = (today: DateText) => {
  const start = parseTavroDate(today);
  const monday = startOfWeek(start, { weekStartsOn: 1 });
  const weekday = (week: number, number: number) =>
    formatToTavroDate(addDays(monday, week * 7 + number));

  const workdaysBack = Array.from({ length: 14 }, (_, index) => addDays(start, -index - 1))
    .filter((date) => date.getDay() !== 0 && date.getDay() !== 6)
    .map(formatToTavroDate);

  return {
    today,
    isWeekend: start.getDay() === 0 || start.getDay() === 6,
    /** `week` 0 is the week of today. */
    monday: (week: number) => weekday(week, 0),
    tuesday: (week: number) => weekday(week, 1),
    wednesday: (week: number) => weekday(week, 2),
    thursday: (week: number) => weekday(week, 3),
    friday: (week: number) => weekday(week, 4),
    saturday: (week: number) => weekday(week, 5),
    sunday: (week: number) => weekday(week, 6),
    /** The latest working days before today, latest first. */
    workdaysBack,
    /** The instant at which a clock of this machine shows the time on that day. */
    at: (day: DateText, time: string) => new Date(`${day}T${time}`).getTime(),
  };
};

export type Calendar = ReturnType<typeof createCalendar>;
