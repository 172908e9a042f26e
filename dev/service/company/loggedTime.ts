import type { DateText } from '@/libs/types/dateText';
import type { RawLoggedTime } from '@/libs/types/loggedTime';
import type { Timer } from '@/libs/types/timer';
import { hoursOf, minutesOfTimer } from '../timers/hours';
import type { Calendar } from './calendar';
import { TASK_NAMES } from './projects';

type Span = [start: string, end: string];
type Row = [
  person: number,
  taskName: number,
  day: DateText,
  hoursOrTimers: number | Span[],
  /** The scheduled task that it was logged from. */
  task?: number,
];

const rowsOf = ({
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
];

/** Entries of the last working days, some written by hand and some summed from their timers. */
export const makeLoggedTime = (
  days: Calendar,
): { loggedTimes: RawLoggedTime[]; timers: Timer[] } => {
  const timers: Timer[] = [];
  const loggedTimes = rowsOf(days).map((row, index) => {
    const [people_id, metaId, date, hoursOrTimers, task_id = null] = row;
    const logged_time_id = `lt${index + 1}`;
    const spans = typeof hoursOrTimers === 'number' ? [] : hoursOrTimers;
    const own = spans.map(
      ([start, end], place): Timer => ({
        _id: `tm${index + 1}-${place + 1}`,
        active: false,
        start_timestamp: days.at(date, start),
        end_timestamp: days.at(date, end),
        external_meta: { id: logged_time_id, account_id: 100 + people_id },
      }),
    );
    timers.push(...own);

    const minutes = own.reduce((sum, timer) => sum + minutesOfTimer(timer), 0);
    const taskName = TASK_NAMES.find((each) => each.task_meta_id === metaId);
    return {
      logged_time_id,
      people_id,
      project_id: taskName?.project_id ?? 0,
      phase_id: taskName?.phase_id ?? 0,
      task_id,
      task_meta_id: metaId,
      task_name: taskName?.task_name ?? '',
      billable: taskName?.billable ?? 1,
      date,
      reference_date: null,
      hours: typeof hoursOrTimers === 'number' ? hoursOrTimers : hoursOf(minutes),
      priority: 0,
      notes: '',
      created: `${date} 18:00:00`,
    } satisfies RawLoggedTime;
  });
  return { loggedTimes, timers };
};
