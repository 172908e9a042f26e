/*
 * Adds a larger team to an existing company and plans about three months of work around a given
 * day. A compact table of stints is unrolled into one task per week, and the past days of those
 * tasks then become logged time, so the stints have to be made first. Dates come from one calendar
 * as week offsets, where 0 is the current week. The company is changed in place by appending, so a
 * second call on it would add the same ids again.
 */
import type { DateText } from '@/libs/types/dateText';
import { RepeatState } from '@/libs/types/repeatState';
import type { RawTask } from '@/libs/types/task';
import { TaskStatusEnum } from '@/libs/types/taskStatus';
import { type Calendar, createCalendar } from './calendar';
import type { Company } from './company';
import { makeEntries, type Row } from './loggedTime';
import { person } from './people';
import { phase } from './projects';
import { task, timeoff } from './schedule';

/**
 * Ids start at 21, clear of the people whom the company already has. Nobody here has an account or
 * a photo. Elin works Monday to Wednesday, and her stint and the weekly series below keep to those
 * days.
 */
const COLLEAGUES = [
  person(21, 'Amara Osei', 1, 1),
  person(22, 'Bruno Keller', 2, 3),
  person(23, 'Clara O’Dwyer', 2, 4),
  person(24, 'Diego Fuentes', 4, 7),
  person(25, 'Elin Sandberg', 1, 6, { work_days_hours: [0, 8, 8, 8, 0, 0, 0] }),
  person(26, 'فريد رحيمي', 2, 3),
  person(27, 'Greta Olsen', 3, 5),
  person(28, 'Hugo Lambert', 2, 2),
  person(29, 'Iris Vandenberg-Castellanos', 1, 6),
  person(30, 'Jonas Pike', 4, 7),
  person(31, 'Kaya Demir', 2, 4),
  person(32, 'Leo Brandt', 3, 5),
];

/** What somebody does in each of these weeks, on these days (Monday is 0). */
type Stint = [
  person: number,
  taskName: number,
  weeks: [first: number, last: number],
  days: [first: number, last: number],
  hours: number,
  rest?: Partial<RawTask>,
];

/**
 * Used for the stints of task name 301, whose project is itself tentative.
 */
const TENTATIVE = { status: TaskStatusEnum.Tentative };

/**
 * Weeks count from the current one and both ends are included. The first row plans person 1 on
 * Wednesday and Thursday, 3 hours a day, in the nine weeks from -2 to 6. Task names are ids from
 * TASK_NAMES.
 */
const STINTS: Stint[] = [
  [1, 602, [-2, 6], [2, 3], 3],
  [1, 401, [1, 6], [0, 1], 4],
  [2, 602, [-3, 5], [1, 2], 4],
  [2, 401, [-3, 5], [3, 4], 5],
  [3, 101, [-3, -1], [0, 2], 6],
  [3, 104, [2, 4], [1, 4], 5],
  [4, 105, [2, 7], [0, 3], 6],
  [6, 201, [-3, 3], [0, 2], 5],
  [6, 202, [-3, 3], [3, 4], 4],
  [7, 402, [1, 5], [0, 4], 4],
  [8, 102, [0, 0], [0, 3], 5],
  [8, 104, [2, 5], [1, 3], 4],
  [9, 105, [2, 7], [1, 4], 7],
  [9, 201, [-3, 1], [0, 1], 6],
  [10, 301, [1, 3], [0, 4], 8, TENTATIVE],
  [21, 102, [-1, 2], [0, 3], 6],
  [21, 401, [-3, 6], [4, 4], 3],
  [22, 105, [0, 8], [0, 4], 5],
  [22, 203, [-3, 8], [1, 2], 2],
  [23, 201, [-3, 3], [0, 4], 6],
  [24, 301, [0, 4], [1, 4], 5, TENTATIVE],
  [24, 402, [-3, -1], [0, 3], 7],
  [25, 103, [-2, 2], [0, 2], 6],
  [26, 105, [2, 8], [0, 3], 8],
  [26, 203, [-3, 1], [0, 4], 4],
  [27, 202, [-3, 3], [2, 4], 4],
  [27, 603, [-1, 4], [0, 0], 3],
  [28, 201, [-2, 3], [0, 3], 7],
  [29, 402, [-3, 5], [0, 2], 5],
  [29, 104, [0, 2], [3, 4], 6],
  [30, 301, [1, 5], [0, 3], 6, TENTATIVE],
  [31, 201, [-3, 2], [1, 4], 6],
  [32, 602, [-2, 6], [0, 1], 4],
];

const WEEKDAYS = ['monday', 'tuesday', 'wednesday', 'thursday', 'friday'] as const;

/**
 * The fallback satisfies the type of an indexed read; days outside 0 to 4 would land on Friday.
 */
const dayOf = (days: Calendar, week: number, day: number): DateText =>
  days[WEEKDAYS[day] ?? 'friday'](week);

/**
 * Stints are numbered from here by position, above the 1901 and 1951 ranges of the chain and the
 * series. The first row yields nine tasks, 2001 to 2009, so a row inserted early shifts the ids
 * after it.
 */
const FIRST_TASK = 2001;

const makeStints = (days: Calendar): RawTask[] =>
  STINTS.flatMap(([personId, taskName, [first, last], [from, to], hours, rest]) =>
    Array.from({ length: last - first + 1 }, (_week, index) => {
      const [start, end] = [dayOf(days, first + index, from), dayOf(days, first + index, to)];
      // Dates are text that sorts by time, and a stint that ends today is not complete yet.
      const status = end < days.today ? { status: TaskStatusEnum.Complete } : {};
      // The row's own fields come last, so a tentative stint stays tentative after its days have
      // passed. The id 0 is replaced once all stints stand in one flat list.
      return task(0, taskName, [personId], [start, end], hours, { ...status, ...rest });
    }),
  ).map((each, index) => ({ ...each, task_id: FIRST_TASK + index }));

/** One after the other, over two people. */
const makeChain = ({ monday, tuesday, wednesday, thursday, friday }: Calendar): RawTask[] => {
  // All three tasks carry the first one's id as their root, the first included, while
  // `parent_task_id` names the one just before.
  const root_task_id = 1901;
  return [
    task(1901, 102, [27], [monday(0), tuesday(0)], 4, { root_task_id }),
    task(1902, 103, [28], [thursday(0), friday(0)], 1, { root_task_id, parent_task_id: 1901 }),
    task(1903, 104, [27], [tuesday(1), wednesday(1)], 3, { root_task_id, parent_task_id: 1902 }),
  ];
};

/**
 * The first series recurs in weeks -3 to 10, which makes 14 meetings. The second takes every other
 * Friday from week -3 to week 9, which makes 7.
 */
const makeSeries = ({ wednesday, friday }: Calendar): RawTask[] => [
  task(1951, 401, [21, 29, 25], [wednesday(-3), wednesday(-3)], 1, {
    start_time: '10:00',
    repeat_state: RepeatState.Weekly,
    repeat_end_date: wednesday(10),
  }),
  task(1952, 202, [23], [friday(-3), friday(-3)], 1, {
    repeat_state: RepeatState.EveryTwoWeeks,
    repeat_end_date: friday(9),
  }),
];

/** Work of past days that was logged as it was planned, more or less. */
const makeLogged = (days: Calendar, tasks: RawTask[]): Row[] => {
  // The ten weekdays of last week and this one; days from today on are dropped below.
  const past = [-1, 0].flatMap((week) => [0, 1, 2, 3, 4].map((day) => dayOf(days, week, day)));
  return tasks.flatMap(({ task_id, task_meta_id, people_ids = [], start_date, end_date, hours }) =>
    past
      .filter((day) => day >= start_date && day <= end_date && day < days.today)
      .map((day, index): Row => {
        // The index counts a task's own past days, so hours swing by -0.5, 0 and +0.5 in turn.
        // Five days of 5 hours are logged as 4.5, 5, 5.5, 4.5 and 5, and a single day of 3 as 2.5.
        // The floor keeps short tasks from reaching zero.
        const logged = Math.max(0.5, Number(hours) + ((index % 3) - 1) / 2);
        return [people_ids[0] ?? 0, Number(task_meta_id), day, logged, Number(task_id)];
      }),
  );
};

/**
 * Without an end it covers a single day.
 */
const office = (status_id: number, people_id: number, start: DateText, end = start) => ({
  status_id,
  people_id,
  status_name: '',
  start_date: start,
  end_date: end,
  repeat_state: RepeatState.None,
  repeat_end: null,
});

const milestone = (milestone_id: number, name: string, project_id: number, date: DateText) => ({
  milestone_id,
  name,
  project_id,
  phase_id: 0,
  date,
  end_date: date,
});

/** Of two weeks each, with a few days between some of them. */
const makeTimeframes = ({ monday, friday, sunday }: Calendar) =>
  [
    ['Cycle 21', monday(-5), sunday(-4)],
    ['Cycle 22', monday(-3), friday(-2)],
    ['Cycle 23', monday(-1), sunday(0)],
    ['Cycle 24', monday(1), friday(2)],
    ['Search and saved views', monday(3), sunday(4)],
    ['Cycle 26', monday(5), friday(6)],
  ].map(([name = '', start_date = '', end_date = ''], index) => ({
    id: 1701 + index,
    ...{ name, start_date, end_date },
  }));

/** Gives a small company a whole team's weeks, for whoever looks at its schedule. */
export const fillTeamWeeks = (company: Company, today: DateText): void => {
  const days = createCalendar(today);
  const { monday, tuesday, wednesday, thursday, friday } = days;
  // Copied, because COLLEAGUES is shared by all calls and a company's records may be edited later.
  company.people.push(...structuredClone(COLLEAGUES));

  const stints = makeStints(days);
  company.tasks.push(...stints, ...makeChain(days), ...makeSeries(days));
  // The rows hold plain hours, so there are no timers to add. The prefix keeps these ids apart
  // from those of other entries.
  const { loggedTimes } = makeEntries(days, makeLogged(days, stints), 'team');
  company.loggedTimes.push(...loggedTimes);

  company.timeoffs.push(
    timeoff(1501, 1, [23], [thursday(0), tuesday(1)]),
    timeoff(1502, 1, [30], [monday(0), friday(0)]),
    timeoff(1503, 2, [26], [friday(0), friday(0)], { full_day: 0, hours: 4, start_time: '13:00' }),
    timeoff(1504, 1, [21], [monday(3), friday(4)]),
  );
  company.statuses.push(
    { ...office(1601, 22, tuesday(0)), status_type_id: 1 },
    { ...office(1602, 32, wednesday(0), friday(0)), status_type_id: 2, status_name: 'Oslo' },
  );

  company.phases.push(
    phase(31, 3, 'Script', [monday(-1), friday(0)], { color: '067a6f', people_ids: [6, 10, 24] }),
    phase(32, 3, 'Recording', [monday(1), friday(4)], {
      color: 'a15c07',
      people_ids: [10, 24, 30],
    }),
    phase(41, 4, 'Workshops', [monday(-3), friday(1)], { color: 'ffb224', people_ids: [29, 21] }),
  );
  company.milestones.push(
    milestone(11, 'Store review', 2, friday(0)),
    milestone(12, 'Site goes live', 1, friday(8)),
    milestone(13, 'Guide opens with the spring exhibition', 3, wednesday(4)),
  );
  company.timeframes.push(...makeTimeframes(days));
  // By project id. Projects without a line here keep the people they have.
  const teams: Record<number, number[]> = {
    1: [21, 22, 25, 26, 29],
    2: [23, 27, 28, 31],
    3: [24, 30],
    4: [21, 24, 29, 32],
    6: [27, 32],
  };
  for (const project of company.projects) {
    project.people_ids = [...(project.people_ids ?? []), ...(teams[project.project_id] ?? [])];
    // Projects without a total stay without one.
    if (project.budget_total) project.budget_total = 1800;
  }
};
