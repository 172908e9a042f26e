import { addDays, startOfWeek } from 'date-fns';
import { formatToTavroDate, parseTavroDate } from '@/libs/dates/dateText';
import type { DateText } from '@/libs/types/dateText';
import type { WorkDaysHours } from '@/libs/types/workDaysHours';

/** Days counted from the one day around which a company's records lie. */
export const createCalendar = (today: DateText) => {
  const start = parseTavroDate(today);
  const isWeekend = start.getDay() === 0 || start.getDay() === 6;
  const monday = startOfWeek(start, { weekStartsOn: 1 });
  const weekday = (week: number, number: number) =>
    formatToTavroDate(addDays(monday, week * 7 + number));

  /** The working days nearest to today, nearest first: before it (-1) or after it (1). */
  const workdays = (direction: 1 | -1) =>
    Array.from({ length: 14 }, (_, index) => addDays(start, direction * (index + 1)))
      .filter((date) => date.getDay() !== 0 && date.getDay() !== 6)
      .map(formatToTavroDate);

  return {
    today,
    /** Works today, so that there is something to see at a weekend too. */
    withToday: <Row extends { work_days_hours?: WorkDaysHours | string | null }>(row: Row): Row => {
      const { work_days_hours: hours } = row;
      if (!isWeekend || !Array.isArray(hours)) return row;
      return { ...row, work_days_hours: hours.with(start.getDay(), 8) };
    },
    /** `week` 0 is the week of today. */
    monday: (week: number) => weekday(week, 0),
    tuesday: (week: number) => weekday(week, 1),
    wednesday: (week: number) => weekday(week, 2),
    thursday: (week: number) => weekday(week, 3),
    friday: (week: number) => weekday(week, 4),
    saturday: (week: number) => weekday(week, 5),
    sunday: (week: number) => weekday(week, 6),
    /** Of this week: Friday, or today at a weekend. */
    lastWorkday: isWeekend ? today : weekday(0, 4),
    workdaysBack: workdays(-1),
    workdaysAhead: workdays(1),
    /** The instant at which a clock of this machine shows the time on that day. */
    at: (day: DateText, time: string) => new Date(`${day}T${time}`).getTime(),
  };
};

export type Calendar = ReturnType<typeof createCalendar>;
