/*
 * Makes the planning data of a company: tasks, time off, holidays, statuses, one-off days and the
 * lock on logged time. The make functions take the calendar and give dates as week offsets, so the
 * data moves along with it, while `task` and `timeoff` fill in the many default fields of a
 * record. Ids tie the records to each other and to other files, so they can't be renumbered alone.
 * The lock gives week -2 the trigger monday(0), and that is the oldest week that samsRows.ts
 * fills.
 */
import type { DateText } from '@/libs/types/dateText';
import type { Holiday } from '@/libs/types/holiday';
import type { LoggedTimeLock } from '@/libs/types/loggedTimeLock';
import type { OneOff } from '@/libs/types/oneOff';
import { RepeatState } from '@/libs/types/repeatState';
import type { RawStatus } from '@/libs/types/status';
import type { StatusType } from '@/libs/types/statusType';
import type { RawTask } from '@/libs/types/task';
import { TaskStatusEnum } from '@/libs/types/taskStatus';
import type { RawTimeoff } from '@/libs/types/timeoff';
import { TimeoffStatuses } from '@/libs/types/timeoffStatus';
import type { TimeoffType } from '@/libs/types/timeoffType';
import type { Calendar } from './calendar';
import { TASK_NAMES } from './projects';

/**
 * Spreads `rest` last, so a field given there replaces a default and also a value looked up in
 * TASK_NAMES. `people_ids` is kept as the very array passed in, not as a copy.
 */
export const task = (
  task_id: number,
  task_meta_id: number,
  people_ids: number[],
  [start_date, end_date]: [DateText, DateText],
  hours: number,
  rest: Partial<RawTask> = {},
): RawTask => {
  // An id without an entry does not throw: the name becomes '', project_id and phase_id 0, and
  // billable 1. Task 1016 passes 0 and then sets project_id 2 and a null task_meta_id through
  // `rest`.
  const taskName = TASK_NAMES.find((each) => each.task_meta_id === task_meta_id);
  return {
    task_id,
    task_meta_id,
    name: taskName?.task_name ?? '',
    project_id: taskName?.project_id ?? 0,
    phase_id: taskName?.phase_id ?? 0,
    billable: taskName?.billable ?? 1,
    people_ids,
    start_date,
    end_date,
    hours,
    start_time: null,
    status: TaskStatusEnum.Scheduled,
    priority_info: {},
    repeat_state: RepeatState.None,
    repeat_end_date: null,
    root_task_id: null,
    parent_task_id: null,
    integration_status: 0,
    allocation_type: null,
    notes: '',
    notes_meta: null,
    created: '2024-01-08 09:00:00',
    created_by: 103,
    modified: '2024-01-08 09:00:00',
    modified_by: null,
    ...rest,
  };
};

// Longer than what lists carry of a task's notes.
const LONG_NOTES = [
  'Every page type of the new site, from the shelf to the single book.',
  'Start with the shelf: it carries most visits, and the other pages borrow its grid.',
  'Book pages have to work without a cover picture, because a third of the backlist has none.',
  'Prices come from the shop system and may be missing for some hours after a new edition.',
].join('\n');

/**
 * Some ids and dates are relied on elsewhere: samsRows.ts logs time on 1002, 1007 and 1015 on days
 * that fit the dates given here, and smallCompanies.ts picks 1011 by its id. Tasks 1008 and 1009
 * form a chain, in which 1008 is its own root and 1009 names it as both root and parent.
 */
export const makeTasks = (days: Calendar): RawTask[] => {
  const { today, monday, tuesday, wednesday, thursday, friday } = days;
  const onlyToday: [DateText, DateText] = [today, today];
  return [
    task(1001, 102, [4], [monday(0), days.lastWorkday], 4, { notes: LONG_NOTES }),
    task(1002, 601, [1, 2, 3, 4, 6, 7, 8], [monday(-2), monday(-2)], 0.25, {
      start_time: '09:30',
      repeat_state: RepeatState.Weekly,
      repeat_end_date: monday(12),
    }),
    task(1003, 201, [4], onlyToday, 2),
    task(1004, 101, [3, 8], onlyToday, 3),
    task(1005, 401, [1, 2, 3, 4], onlyToday, 1, { start_time: '14:00' }),
    task(1006, 105, [4, 9], [monday(1), wednesday(1)], 6),
    task(1007, 103, [4, 8], [monday(-1), thursday(-1)], 5, { status: TaskStatusEnum.Complete }),
    task(1008, 103, [7], [monday(0), wednesday(0)], 5, { root_task_id: 1008 }),
    task(1009, 104, [7], [thursday(0), friday(0)], 5, { root_task_id: 1008, parent_task_id: 1008 }),
    task(1010, 301, [6, 10], [tuesday(0), thursday(0)], 2, { status: TaskStatusEnum.Tentative }),
    task(1011, 602, [1, 2], onlyToday, 2),
    task(1012, 202, [6], onlyToday, 3),
    task(1013, 402, [7], onlyToday, 3),
    task(1014, 603, [1], [tuesday(1), tuesday(1)], 1.5),
    task(1015, 203, [4], [monday(-2), friday(-2)], 3, { status: TaskStatusEnum.Complete }),
    // Time held for a project, without a task.
    task(1016, 0, [3], [wednesday(0), wednesday(0)], 2, { project_id: 2, task_meta_id: null }),
  ];
};

/**
 * Position matters: `timeoff` finds a type at index id - 1, so the ids have to run from 1 without
 * gaps, and a new type goes at the end.
 */
export const TIMEOFF_TYPES: TimeoffType[] = [
  { timeoff_type_id: 1, timeoff_type_name: 'Vacation', color: '34c754', active: true },
  { timeoff_type_id: 2, timeoff_type_name: 'Sick leave', color: 'ed5f00', active: true },
  { timeoff_type_id: 3, timeoff_type_name: 'Public holiday', color: 'bfcbdc', active: true },
  { timeoff_type_id: 4, timeoff_type_name: 'Sabbatical', color: '776750', active: false },
];

/**
 * Type 3 reads index 2 and gets 'Public holiday'; an id past the end leaves the name undefined
 * instead of throwing. The defaults describe an approved full day, and `rest` overrides them.
 */
export const timeoff = (
  timeoff_id: number,
  timeoff_type_id: number,
  people_ids: number[],
  [start_date, end_date]: [DateText, DateText],
  rest: Partial<RawTimeoff> = {},
): RawTimeoff => ({
  timeoff_id,
  timeoff_type_id,
  timeoff_type_name: TIMEOFF_TYPES[timeoff_type_id - 1]?.timeoff_type_name,
  people_ids,
  start_date,
  end_date,
  full_day: 1,
  hours: null,
  start_time: null,
  timeoff_notes: '',
  notes_meta: null,
  repeat_state: RepeatState.None,
  repeat_end: null,
  priority_info: {},
  status: TimeoffStatuses.APPROVED,
  region_holiday_id: null,
  created_by: 101,
  ...rest,
});

/**
 * Entry 502 covers part of a day: full_day 0, with 4 hours from 13:00. It fits the row of
 * friday(-1) in samsRows.ts, which ends at 12:40, so the two should move together.
 */
export const makeTimeoffs = ({ monday, tuesday, wednesday, friday }: Calendar): RawTimeoff[] => [
  timeoff(501, 1, [8], [monday(1), friday(1)]),
  timeoff(502, 2, [4], [friday(-1), friday(-1)], { full_day: 0, hours: 4, start_time: '13:00' }),
  timeoff(503, 1, [4], [monday(3), wednesday(3)], { status: TimeoffStatuses.TENTATIVE }),
  timeoff(504, 3, [1, 2, 3, 4, 6, 7, 8], [tuesday(2), tuesday(2)], { region_holiday_id: 900 }),
  timeoff(505, 4, [3], [monday(1), tuesday(1)], { status: TimeoffStatuses.DECLINED }),
];

export const makeHolidays = ({ monday, tuesday, thursday }: Calendar): Holiday[] => [
  { holiday_id: 1, name: 'Studio anniversary', date: thursday(1), end_date: thursday(1) },
  { holiday_id: 2, name: 'Moving days', date: monday(4), end_date: tuesday(4) },
];

export const STATUS_TYPES: StatusType[] = [
  { status_type_id: 1, status_type_name: 'Working from home', color: '#0078a1' },
  { status_type_id: 2, status_type_name: 'Travelling', color: '#793aaf' },
];

export const makeStatuses = ({ today, friday }: Calendar): RawStatus[] => [
  {
    status_id: 1,
    status_type_id: 1,
    status_name: '',
    people_id: 4,
    start_date: friday(0),
    end_date: friday(0),
    repeat_state: RepeatState.Weekly,
    repeat_end: friday(12),
  },
  {
    status_id: 2,
    status_type_id: 2,
    status_name: 'At the museum',
    people_id: 7,
    start_date: today,
    end_date: today,
    repeat_state: RepeatState.None,
    repeat_end: null,
  },
];

/**
 * Belongs with the row of saturday(-1) in samsRows.ts, where the same person logs 2 hours on a
 * weekend day.
 */
export const makeOneOffs = ({ saturday }: Calendar): OneOff[] => [
  { oneoff_id: 1, date: saturday(-1), people_id: 4 },
];

/** Weekly: a week is locked as soon as the week after it has ended. */
export const makeLock = ({ monday, sunday }: Calendar): LoggedTimeLock => ({
  active: 1,
  interval: 1,
  frequency: 'week',
  calendar: [-5, -4, -3, -2, -1, 0, 1, 2, 3].map((week) => ({
    triggerDate: `${monday(week + 2)}T00:00:00`,
    // The last period has no end yet.
    endDate: week < 3 ? sunday(week) : null,
  })),
});
