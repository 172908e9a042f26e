/*
 * Shows the heads of the schedule's days at several widths and in the views for logged time. Its
 * records, lock periods and time range are all placed relative to today, so the samples look alike
 * whenever they are opened. Heads supplies these shared props, and a state overrides what it needs
 * to.
 */
import type { ComponentProps } from 'react';
import { SampleWeekHeads } from '@/common/components/Schedule/testing/SampleWeekHeads';
import { switchFlagsOff } from '@/common/components/Schedule/testing/switchFlagsOff';
import type { GridActions } from '@/common/components/Schedule/types/GridActions';
import { makeHoliday, makeLoggedTime, makeMilestone } from '@/common/dunavo/testing/records';
import { datesCreator } from '@/libs/dates/datesCreator';
import { todayManager } from '@/libs/dates/todayManager';
import type { Project } from '@/libs/types/project';
import { noop } from '@/libs/utils/noop';
import type { Entry } from '../Entry';

// A top-level await: the rest of this module, and whoever imports it, waits until the flags are
// off.
await switchFlagsOff();

const today = todayManager.getToday();
const { addDays } = datesCreator();
/**
 * Negative distances lie in the past: day(-1) is yesterday.
 */
const day = (distance: number) => addDays(today, distance);

/**
 * The keys repeat project_id, by which the milestones refer to their project. The double cast is
 * needed because the samples fill in just some of a project's fields.
 */
const PROJECTS = {
  1: { project_id: 1, project_name: 'Website relaunch', color: '3451b2', status: 2, active: 1 },
  2: { project_id: 2, project_name: 'Audio guide', color: 'd24023', status: 2, active: 1 },
  3: { project_id: 3, project_name: 'Autumn catalogue', color: '067a6f', status: 2, active: 1 },
} as unknown as Record<number, Project>;

/**
 * A record of one day starts and ends on the same date.
 */
const on = (date: string) => ({ date, end_date: date });
/**
 * Five milestones share the day before yesterday, to show a crowded head. Their ids 3 to 7 give
 * the projects 1, 2, 3, 1, 2 by 1 + (id % 3). Tomorrow has both a holiday and a milestone.
 */
const records = {
  holiday: [makeHoliday(1, day(1), day(2))],
  milestone: [
    makeMilestone(1, on(today)),
    makeMilestone(2, { ...on(day(1)), project_id: 2, name: 'Opening night' }),
    ...[3, 4, 5, 6, 7].map((id) => makeMilestone(id, { ...on(day(-2)), project_id: 1 + (id % 3) })),
  ],
  loggedTime: [
    makeLoggedTime('a', { date: today, hours: 7.5 }),
    makeLoggedTime('b', { date: day(-1), hours: 8 }),
  ],
};

/**
 * Runs from yesterday to five days ahead, seven days in all. It is kept out of records, so that
 * just one state shows it.
 */
const timeRange = [
  { time_range_id: 1, range_mode: 'custom', start_date: day(-1), end_date: day(5) },
];

/**
 * The first period ended three days ago and its trigger date was yesterday. The second ends in
 * three days and its trigger date is still ten days off. Index 0 is falsy and so picks day(-1).
 */
const lockPeriods = [day(-3), day(3)].map((endDate, index) => ({
  endDate,
  triggerDate: `${index ? day(10) : day(-1)}T00:00:00Z`,
}));
/**
 * Holds just the parts of the state that the samples fill in, hence the cast.
 */
const state = {
  projects: { projects: PROJECTS },
  currentUser: { account_id: 1, account_type_id: 1, account_tid: 1 },
  lockLoggedTime: {
    config: { active: 1, interval: 1, frequency: 'week', calendar: lockPeriods },
  },
} as ComponentProps<typeof SampleWeekHeads>['state'];

/**
 * Hovering and pressing the heads must find these handlers, though they change nothing.
 */
const actions = {
  showEditMilestoneModal: noop,
  onTimeRangeCellMouseDown: noop,
  trackMouse: noop,
  isItemEditable: () => true,
} as Partial<GridActions>;

/**
 * The given props come last and replace the shared ones whole, without merging. A state that adds
 * to records therefore has to spread them itself, as the one with the time range does.
 */
const Heads = (props: Partial<ComponentProps<typeof SampleWeekHeads>>) => (
  <SampleWeekHeads date={today} {...{ records, state, actions }} {...props} />
);

const logTimeView = { logTimeView: true };
/**
 * The own view comes on top of the view for logged time, so both flags are set.
 */
const logMyTimeView = { logTimeView: true, logMyTimeView: true };

/**
 * The checks take the first match in the page, so the order of the states matters: the plain
 * months stand before those for logged time.
 */
export default {
  title: 'Heads of the weeks',
  group: 'Schedule',
  isAlwaysLight: true,
  overflowsBecause: 'a time range reaches into the next weeks',
  states: {
    weeks: <Heads numWeeks={2} />,
    'weeks, logged time': <Heads numWeeks={2} view={logTimeView} />,
    'months, plain and for logged time': (
      <div style={{ display: 'grid', gap: 16 }}>
        <Heads date={day(-7)} numWeeks={5} dayWidth={27} />
        <Heads date={day(-7)} numWeeks={5} dayWidth={27} view={logTimeView} />
      </div>
    ),
    days: <Heads date={today} dayWidth={245} hiddenDays={[2, 2]} view={logTimeView} />,
    'one’s own logged time': <Heads dayWidth={140} hiddenDays={[1, 1]} view={logMyTimeView} />,
    'a time range': (
      <Heads
        date={day(-1)}
        numWeeks={2}
        records={{ ...records, timeRange }}
        changes={{ totalHeight: 60 }}
      />
    ),
    'without weekends': <Heads numWeeks={2} hiddenDays={[1, 1]} />,
  },
} satisfies Entry;
