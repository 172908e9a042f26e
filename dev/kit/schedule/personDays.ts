/*
 * Turns records into single days of single people and tells which of these are work days.
 * Repetitions are laid out first, then the days of each, then the people, giving texts such as "21
 * 2027-01-04" that can be compared and kept in sets. createIsWorkDay checks such a text against
 * working hours, holidays and full days off.
 */
import datesCreator from '@/libs/dates/dates';
import type { RepeatState } from '@/libs/types/repeatState';
import type { Company } from '../../service/company/company';

/** What any record of the company may have. */
export type Row = {
  start_date?: string;
  date?: string;
  end_date?: string | null;
  people_id?: number;
  people_ids?: number[];
  repeat_state?: RepeatState;
  repeat_end_date?: string | null;
  /** Of time off. */
  repeat_end?: string | null;
  timeoff_id?: number;
  full_day?: unknown;
  task_id?: number;
  logged_time_id?: string;
  root_task_id?: number | null;
  project_id?: number;
};
export type Rows = Record<string, Row>;
type Calendar = Pick<Company, 'people' | 'holidays'>;

const dates = datesCreator();

/** The first days of each repetition. */
export const getStarts = (row: Row): string[] => {
  const { date = '', start_date = date, repeat_state, repeat_end, repeat_end_date } = row;
  // An empty or null end date falls through to the other. With neither, a repeating row counts as
  // its first occurrence alone.
  const end = repeat_end_date || repeat_end;
  return repeat_state && end
    ? [start_date, ...dates.getRepeatStarts(repeat_state, start_date, end)]
    : [start_date];
};

/**
 * Dates written as year, month and day sort as text in the order of time. An end before the start
 * gives no days.
 */
const listDays = (start: string, end: string): string[] =>
  start <= end ? [start, ...listDays(dates.addDays(start, 1), end)] : [];

/** Each day of each of its people, such as "21 2027-01-04". */
export const getPersonDays = (row: Row): string[] => {
  const { date = '', start_date = date, people_id, people_ids = [people_id] } = row;
  // Each repetition lasts as long as the first. A weekly row from 2027-01-04 to 2027-01-06 has
  // length 2, so its next one covers the 11th to the 13th.
  const length = dates.diffDays(start_date, row.end_date || start_date);
  return getStarts(row)
    .flatMap((start) => listDays(start, dates.addDays(start, length)))
    .flatMap((day) => people_ids.map((id) => `${id} ${day}`));
};

const getDaysOff = (rows: Rows): string[] =>
  Object.values(rows)
    .filter(({ timeoff_id, full_day }) => timeoff_id && full_day)
    .flatMap(getPersonDays);

/** Tells whether somebody works on a day. */
export const createIsWorkDay = ({ people, holidays }: Calendar, rows: Rows) => {
  // Worked out once, so time off added to the rows later is not seen by the returned function.
  const daysOff = new Set(getDaysOff(rows));
  return (personDay: string): boolean => {
    const [id, day = ''] = personDay.split(' ');
    // Somebody unknown has no hours: these become NaN below, which is not above 0, so the day is
    // no work day.
    const { work_days_hours } = people.find(({ people_id }) => String(people_id) === id) ?? {};
    // Both ends count, and a holiday without an end date lasts one day.
    const isHoliday = holidays.some(
      ({ date, end_date }) => date <= day && day <= (end_date ?? date),
    );
    // A date without a time is read as UTC, so the weekday must be, too, or it could be a day off
    // in zones behind UTC. 2027-01-04, a Monday, reads index 1.
    const hours = Number(work_days_hours?.[new Date(day).getUTCDay()]);
    return hours > 0 && !isHoliday && !daysOff.has(personDay);
  };
};
