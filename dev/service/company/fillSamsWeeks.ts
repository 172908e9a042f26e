import { formatToTavroDate } from '@/libs/dates/dateText';
import type { RawTask } from '@/libs/types/task';
import type { RawTimeoff } from '@/libs/types/timeoff';
import { type Calendar, createCalendar } from './calendar';
import type { Company } from './company';
import { makeEntries, makeEntry, type Row } from './loggedTime';
import { task, timeoff } from './schedule';

const SAM = 4;
const MINUTE = 60_000;
/** Everybody whom the studio schedules and who can sign in. */
const TEAM = [1, 2, 3, SAM, 6, 7, 8];

/** Sam's last three weeks; the earliest is locked. */
const samsRows = ({ monday, tuesday, wednesday, thursday, friday, saturday }: Calendar): Row[] => [
  [4, 203, monday(-2), 3, 1015],
  [4, 101, monday(-2), 4.5, null, 'Two bookshops and a library.'],
  [4, 203, tuesday(-2), 3.5, 1015],
  [4, 101, tuesday(-2), [['13:05:10', '17:20:45']]],
  [4, 203, wednesday(-2), 2.75, 1015],
  [4, 101, wednesday(-2), 4],
  [4, 203, thursday(-2), [['09:10:30', '12:15:00']], 1015],
  [4, 401, thursday(-2), 4],
  [4, 203, friday(-2), 3, 1015],
  [4, 101, friday(-2), 3.5, null, 'Notes are with Priya.'],

  [4, 601, monday(-1), 0.25, 1002],
  [
    4,
    103,
    monday(-1),
    [
      ['09:50:12', '12:25:50'],
      ['13:20:00', '16:02:41'],
    ],
    1007,
  ],
  [4, 203, monday(-1), 1.5],
  [
    4,
    103,
    tuesday(-1),
    [
      ['09:04:20', '11:31:05'],
      ['12:15:00', '14:40:30'],
    ],
    1007,
    'The shelf scrolls sideways on small screens now.',
  ],
  [4, 201, tuesday(-1), [['14:55:00', '17:10:20']]],
  [4, 103, wednesday(-1), 6, 1007],
  [4, 401, wednesday(-1), 1.5],
  [4, 103, thursday(-1), [['10:02:40', '15:30:10']], 1007],
  [4, 203, thursday(-1), 1.75],
  [4, 201, friday(-1), [['09:12:05', '12:40:00']], null, 'Went home at one.'],
  [4, 203, saturday(-1), 2, null, 'No orders since noon: a certificate had run out.'],

  [4, 601, monday(0), 0.25, 1002],
  [
    4,
    102,
    monday(0),
    [
      ['09:55:00', '12:45:30'],
      ['13:30:15', '14:25:00'],
    ],
    1001,
  ],
  [4, 201, monday(0), [['14:40:12', '17:25:50']], null, 'Cards work, vouchers don’t yet.'],
  [
    4,
    102,
    tuesday(0),
    [
      ['09:04:20', '10:31:05'],
      ['13:10:00', '15:02:41'],
    ],
    1001,
  ],
  [4, 201, tuesday(0), [['10:40:12', '12:25:50']]],
  [4, 401, tuesday(0), 1.5],
  [4, 102, wednesday(0), [['09:15:00', '13:05:30']], 1001, 'Waiting for the prices.'],
  [4, 203, wednesday(0), 2.5],
  [4, 102, thursday(0), 4.25, 1001],
  [4, 401, thursday(0), [['14:00:20', '15:35:00']]],
  [4, 201, thursday(0), 1.25],
  [4, 102, friday(0), [['09:20:00', '13:10:45']], 1001],
  [4, 203, friday(0), 2.75],
];
const CALL = 'Call with Alder Books';

const samsTasks = ({ today, friday, workdaysAhead }: Calendar): RawTask[] => {
  const [next = today, afterNext = today] = workdaysAhead;
  return [
    // From an outside calendar, which names it.
    task(1101, 0, [3, SAM], [today, today], 0.5, {
      task_meta_id: null,
      name: CALL,
      ext_calendar_event_name: CALL,
      integration_status: 1,
      project_id: 1,
      phase_id: 12,
      start_time: '11:30',
    }),
    task(1102, 201, [SAM], [next, next], 2),
    task(1103, 402, [SAM], [afterNext, afterNext], 2.5),
    task(1104, 104, [SAM], [friday(1), friday(1)], 4),
  ];
};

const samsTimeoffs = ({ today }: Calendar): RawTimeoff[] => [
  timeoff(601, 1, [SAM], [today, today], { full_day: 0, hours: 1, start_time: '16:00' }),
];

/** Timed today, told in minutes before now: in the first hours after midnight there is less of it. */
const makeToday = ({ today, monday, at }: Calendar, now: Date) => {
  const ago = (minutes: number) => now.getTime() - minutes * MINUTE;
  const standUp = {
    taskName: 601,
    task_id: today === monday(0) ? 1002 : null,
    spans: [[ago(125), ago(110)]],
  };
  const checkout = {
    taskName: 201,
    task_id: 1003,
    spans: [
      [ago(105), ago(60)],
      [ago(40), ago(10)],
    ],
    notes: 'Vouchers work. Next, the receipt: https://copperkettle.example/till',
  };
  return [...TEAM.map((people_id) => ({ ...standUp, people_id })), { ...checkout, people_id: SAM }]
    .filter(({ spans }) => spans.every(([start]) => start >= at(today, '00:00')))
    .map((entry, index) =>
      makeEntry({ ...entry, logged_time_id: `today${index + 1}`, date: today }),
    );
};

/**
 * A week in the middle of work, for whoever opens the program to look at it. Tests begin with the
 * company as it was made.
 */
export const fillSamsWeeks = (company: Company, now = new Date()): void => {
  const days = createCalendar(formatToTavroDate(now));
  const isBefore = ([, , date]: Row) => date < days.today;
  const logged = [
    makeEntries(days, samsRows(days).filter(isBefore), 'sam'),
    ...makeToday(days, now),
  ];
  const others = company.loggedTimes.filter(({ people_id }) => people_id !== SAM);
  company.loggedTimes = [...others, ...logged.flatMap(({ loggedTimes }) => loggedTimes)];
  company.timers = [
    ...company.timers.filter(({ external_meta }) => external_meta.account_id !== 100 + SAM),
    ...logged.flatMap(({ timers }) => timers),
  ];
  company.tasks.push(...samsTasks(days));
  company.timeoffs.push(...samsTimeoffs(days));
};
