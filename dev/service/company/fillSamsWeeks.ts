import { formatToTavroDate } from '@/libs/dates/dateText';
import type { RawTask } from '@/libs/types/task';
import type { RawTimeoff } from '@/libs/types/timeoff';
import { TimeoffStatuses } from '@/libs/types/timeoffStatus';
import { type Calendar, createCalendar } from './calendar';
import type { Company } from './company';
import { makeEntries, makeEntry, type Row } from './loggedTime';
import { SAM, samsRows, TEMPLATES } from './samsRows';
import { task, timeoff } from './schedule';

const MINUTE = 60_000;
/** Everybody whom the studio schedules and who can sign in. */
const TEAM = [1, 2, 3, SAM, 6, 7, 8];

const CALL = 'Alder Books: what’s next…';

const samsTasks = ({ today, thursday, friday, ...days }: Calendar): RawTask[] => {
  const [last = today] = days.workdaysBack;
  const [next = today, afterNext = today] = days.workdaysAhead;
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
    task(1104, 104, [SAM], [thursday(1), friday(1)], 4),
    task(1105, 204, [3, SAM], [last, today], 1.5),
    task(1106, 205, [SAM], [next, next], 1),
  ];
};

/** A task for each day: one that was timed on any day is shown as begun on all of its days. */
const splitByDay = (whole: RawTask, { today, ...days }: Calendar): RawTask[] =>
  [days.monday, days.tuesday, days.wednesday, days.thursday, days.friday]
    .map((weekday) => weekday(0))
    .concat(days.lastWorkday > days.friday(0) ? today : [])
    .map((day, index) => ({
      ...whole,
      task_id: TEMPLATES + index,
      start_date: day,
      end_date: day,
    }));

const samsTimeoffs = ({ today, monday, tuesday }: Calendar): RawTimeoff[] => [
  timeoff(601, 1, [SAM], [today, today], { full_day: 0, hours: 1, start_time: '16:00' }),
  timeoff(602, 1, [SAM], [monday(1), tuesday(1)], { status: TimeoffStatuses.TENTATIVE }),
];

const makeToday = ({ today, monday, at }: Calendar, now: Date) => {
  const span = (start: number, end: number): [number, number] => [
    now.getTime() - start * MINUTE,
    now.getTime() - end * MINUTE,
  ];
  const standUps = TEAM.map((people_id) =>
    makeEntry({
      logged_time_id: `stand-up${people_id}`,
      people_id,
      date: today,
      taskName: 601,
      task_id: today === monday(0) ? 1002 : null,
      hours: 0.25,
      // The day lists later ones below.
      created: `${today} 00:00:01`,
    }),
  );
  const spans = [span(135, 90), span(75, 45)];
  // Just after midnight nothing can have been timed today.
  if (spans.some(([start]) => start < at(today, '00:00'))) return standUps;
  const checkout = makeEntry({
    logged_time_id: 'checkout',
    people_id: SAM,
    date: today,
    taskName: 201,
    // Timers write it as text.
    task_id: '1003',
    spans,
    created: `${today} 00:00:02`,
    notes: 'Vouchers work. Next, the receipt: “https://copperkettle.example/till”',
  });
  // Sam's task, too, and her timer still runs.
  const review = makeEntry({
    logged_time_id: 'review',
    people_id: 3,
    date: today,
    taskName: 401,
    task_id: '1005',
    spans: [[now.getTime() - 25 * MINUTE]],
  });
  return [...standUps, checkout, review];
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
    ...company.timers.filter(({ external_meta }) => external_meta?.account_id !== 100 + SAM),
    ...logged.flatMap(({ timers }) => timers),
  ];
  company.tasks = company.tasks
    .flatMap((each) => (each.task_id === 1001 ? splitByDay(each, days) : each))
    .concat(samsTasks(days));
  // A day off for all shows nothing but its ground.
  company.holidays = company.holidays.filter(({ date }) => date > days.friday(1));
  company.timeoffs.push(...samsTimeoffs(days));
};
