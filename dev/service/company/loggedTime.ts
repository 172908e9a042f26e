/*
 * Turns short rows of work into logged time entries and the timers behind them. A row gives either
 * hours or clock times; `makeEntries` converts clock times to timestamps on the row's day, and
 * `makeEntry` sums the resulting timers into hours. Entries and timers are returned side by side
 * and refer to each other through the entry's id, so both lists belong in the same company.
 */
import type { DateText } from '@/libs/types/dateText';
import type { RawLoggedTime } from '@/libs/types/loggedTime';
import type { Timer } from '@/libs/types/timer';
import { hoursOf, minutesOfTimer } from '../timers/hours';
import type { Calendar } from './calendar';
import { TASK_NAMES } from './projects';

/**
 * Clock times on the row's own day, with or without seconds. Both ends are required, so a timer
 * that still runs has to go through `makeEntry` directly.
 */
export type Span = [start: string, end: string];
export type Row = [
  person: number,
  taskName: number,
  day: DateText,
  hoursOrTimers: number | Span[],
  /** The scheduled task that it was logged from. */
  task?: number | null,
  notes?: string,
];

/**
 * The position decides the id: the first row becomes `lt1`, with timers `lt1-timer1` and
 * `lt1-timer2`. New rows at the end leave the others' ids alone.
 */
const rowsOf = ({
  today,
  workdaysBack: [last = '', second = '', third = ''],
  saturday,
}: Calendar): Row[] => [
  [
    4,
    102,
    last,
    [
      ['09:04:20', '10:31:05'],
      ['13:10:00', '15:02:41'],
    ],
  ],
  [4, 201, last, [['10:40:12', '12:25:50']]],
  [4, 203, last, 0.5],
  [4, 102, second, [['09:15:00', '12:45:30']]],
  [4, 401, second, 1.5],
  [4, 103, third, 6, 1007],
  [4, 203, saturday(-1), 2],
  [3, 101, last, [['09:30:00', '11:00:00']]],
  [3, 401, second, 4],
  [1, 602, last, 3.25],
  [7, 402, last, [['10:00:00', '12:20:00']]],
  [8, 101, last, 5],
  // Sam has this task, too.
  // By hand: in the morning it still lies ahead.
  [1, 401, today, [['09:30', '10:12']], 1005],
];

type Entry = Pick<RawLoggedTime, 'logged_time_id' | 'people_id' | 'date'> &
  Pick<RawLoggedTime, 'task_id' | 'notes' | 'created'> & {
    /**
     * An id from TASK_NAMES, not the text of the name.
     */
    taskName: number;
    /** Written by hand, without timers. */
    hours?: number;
    /** In milliseconds; without an end the timer runs. */
    spans?: [start: number, end?: number][];
  };

type Logged = { loggedTimes: RawLoggedTime[]; timers: Timer[] };

/** An entry, with the timers whose minutes it sums. */
export const makeEntry = ({ taskName, hours, spans = [], ...entry }: Entry): Logged => {
  const { logged_time_id, people_id, date, task_id = null } = entry;
  const timers = spans.map(
    ([start_timestamp, end_timestamp = null], place): Timer => ({
      _id: `${logged_time_id}-timer${place + 1}`,
      active: !end_timestamp,
      start_timestamp,
      end_timestamp,
      external_meta: { id: logged_time_id, account_id: 100 + people_id },
    }),
  );
  // Stays 0 without spans, where the hours written by hand are used instead.
  const minutes = timers.reduce((sum, timer) => sum + minutesOfTimer(timer), 0);
  const meta = TASK_NAMES.find((each) => each.task_meta_id === taskName);
  // Project, phase and billing follow from the task name. An unknown id gives project 0, an empty
  // name and billable 1. The `??` matters for billable, since a 0 such as that of the stand-up has
  // to survive.
  const loggedTime: RawLoggedTime = {
    ...entry,
    project_id: meta?.project_id ?? 0,
    phase_id: meta?.phase_id ?? 0,
    task_id,
    task_meta_id: taskName,
    task_name: meta?.task_name ?? '',
    billable: meta?.billable ?? 1,
    reference_date: task_id ? date : null,
    hours: hours ?? hoursOf(minutes),
    priority: 0,
    notes: entry.notes ?? '',
    created: entry.created ?? `${date} 18:00:00`,
  };
  return { loggedTimes: [loggedTime], timers };
};

/** Entries by row, some written by hand and some summed from their timers. */
export const makeEntries = (days: Calendar, rows: Row[], prefix: string): Logged => {
  const logged = rows.map(([people_id, taskName, date, hoursOrTimers, task_id, notes], index) =>
    makeEntry({
      logged_time_id: `${prefix}${index + 1}`,
      people_id,
      date,
      task_id,
      notes,
      taskName,
      ...(typeof hoursOrTimers === 'number'
        ? { hours: hoursOrTimers }
        : {
            spans: hoursOrTimers.map(([start, end]) => [days.at(date, start), days.at(date, end)]),
          }),
    }),
  );
  return {
    loggedTimes: logged.flatMap(({ loggedTimes }) => loggedTimes),
    timers: logged.flatMap(({ timers }) => timers),
  };
};

/** Entries of the last working days. */
export const makeLoggedTime = (days: Calendar) => makeEntries(days, rowsOf(days), 'lt');
