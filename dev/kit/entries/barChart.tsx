/*
 * Shows the bar chart in its modes, units and widths, and with data at the limits: nothing, all
 * zero, one huge value, a whole year of days. getWeek computes each record from its index, so the
 * pictures come out the same each time. Months and days reuse those weeks and replace only their
 * dates. SHARED holds the props in common, and what a state sets after spreading it wins.
 */
import { BarChart, MODES, UNITS } from '@/ui/deprecated/Chart';
import type { BarChartProps, DateRecord } from '@/ui/deprecated/Chart/BarChart/BarChart';
import type { Highlight } from '@/ui/deprecated/DayMarkers/highlight';
import type { Entry } from '../Entry';

const NOTHING = { billable: 0, nonbillable: 0 };

/**
 * A full record with zeros throughout, from which single days are made by overriding fields. Its
 * logged part is also shared by the weeks still to come, so it must not be changed in place.
 */
const DAY: DateRecord = {
  date: '2024-05-13',
  capacity: 0,
  timeoff: 0,
  scheduled: 0,
  ...NOTHING,
  tentative: { ...NOTHING, timeoff: 0 },
  logged: { ...NOTHING, total: 0 },
  tooltipStartDate: '13 May 2024',
};

/**
 * Two milestones with a project and a colour, and a holiday that has neither.
 */
const HIGHLIGHTS: Highlight[] = [
  {
    milestone_id: 1,
    name: 'Opening night',
    project_id: 1,
    project_name: 'Audio guide',
    color: 'd24023',
  },
  {
    milestone_id: 2,
    name: 'Launch',
    project_id: 2,
    project_name: 'Website relaunch',
    color: '3451b2',
  },
  { holiday_id: 3, name: 'Summer party' },
];

/** The week that is half over. */
const THIS_WEEK = 4;

/** A team of five, busy in a way that repeats after some weeks. */
const getWeek = (index: number): DateRecord => {
  // The remainders give uneven but fixed figures. Index 4 has 90 + 28 = 118 billable and 20 + 2 =
  // 22 other hours, 140 in all.
  const billable = 90 + ((index * 37) % 60);
  const nonbillable = 20 + ((index * 23) % 30);
  const isTentative = index % 3 > 0;
  const scheduled = {
    scheduled: billable + nonbillable,
    billable,
    nonbillable,
    tentative: { billable: isTentative ? 24 : 0, nonbillable: isTentative ? 8 : 0, timeoff: 8 },
  };
  // Logged stays near the plan but never equals it in billable hours: index 4 has 110 and 22 + 10
  // = 32, a total of 142.
  const logged = { billable: billable - 8, nonbillable: nonbillable + ((index * 11) % 17) };
  // Weeks after THIS_WEEK have nothing logged and their whole plan ahead of them. Up to and
  // including it, the future part is a fixed 48 hours, 36 and 12. Days beyond the end of March
  // roll over into the next months by themselves.
  return {
    ...scheduled,
    date: new Date(2024, 2, 4 + index * 7),
    capacity: 200,
    timeoff: index % 4 === 1 ? 32 : 0,
    logged:
      index > THIS_WEEK ? DAY.logged : { ...logged, total: logged.billable + logged.nonbillable },
    future:
      index > THIS_WEEK
        ? scheduled
        : {
            scheduled: 48,
            billable: 36,
            nonbillable: 12,
            tentative: { billable: 16, nonbillable: 4 },
          },
    highlights: HIGHLIGHTS.slice(0, index % 5 === 2 ? 3 : 0),
    tooltipStartDate: `Week ${index + 10}`,
  };
};

const getWeeks = (count: number) => Array.from({ length: count }, (_, index) => getWeek(index));

const SHARED: Omit<BarChartProps, 'items'> = {
  mode: MODES.SCHEDULED,
  unit: UNITS.WEEK,
  width: 720,
  loggedTimeBoundary: '2024-04-03',
  loggedTimeBoundaryIdx: THIS_WEEK,
};

/**
 * The two kinds of hours add up to the scheduled 6.5, which leaves 1.5 of the 8 hours of capacity
 * before the tentative ones.
 */
const ONE_DAY: DateRecord = {
  ...DAY,
  capacity: 8,
  scheduled: 6.5,
  billable: 5,
  nonbillable: 1.5,
  tentative: { billable: 2, nonbillable: 0, timeoff: 0 },
};

/**
 * Only the date is new; the tooltips still speak of weeks.
 */
const MONTHS = getWeeks(12).map((week, index) => ({ ...week, date: new Date(2024, index, 1) }));

/**
 * Starts on 1 January 2024. That is a leap year, so 366 days end on 31 December.
 */
const getDays = (count: number) =>
  getWeeks(count).map((week, index) => ({ ...week, date: new Date(2024, 0, 1 + index) }));

/**
 * The checks take the first chart on the sheet, so the scheduled weeks have to stay in front.
 */
export default {
  title: 'Bar chart',
  group: 'Charts',
  isAlwaysLight: true,
  overflowsBecause: 'the dots of milestones lie below the drawing',
  states: {
    scheduled: <BarChart {...SHARED} items={getWeeks(10)} />,
    logged: <BarChart {...SHARED} items={getWeeks(10)} mode={MODES.LOGGED} />,
    'logged beside scheduled': <BarChart {...SHARED} items={getWeeks(10)} mode={MODES.COMPARE} />,
    'logged, then scheduled': <BarChart {...SHARED} items={getWeeks(10)} mode={MODES.COMBINED} />,
    'nothing, one day': [
      <BarChart key="nothing" {...SHARED} items={[]} width={350} />,
      <BarChart
        key="one"
        {...SHARED}
        unit={UNITS.DAY}
        loggedTimeBoundaryIdx={0}
        width={350}
        items={[ONE_DAY]}
      />,
    ],
    'all zero, one outlier': [
      <BarChart
        key="zero"
        {...SHARED}
        unit={UNITS.DAY}
        width={350}
        items={[1, 2, 3, 4].map((day) => ({ ...DAY, date: `2024-05-0${day}` }))}
      />,
      <BarChart
        key="outlier"
        {...SHARED}
        width={350}
        items={getWeeks(5).map((week, index) =>
          index === 3
            ? {
                ...week,
                scheduled: 2600,
                billable: 2200,
                nonbillable: 400,
                tentative: { billable: 0, nonbillable: 112.75, timeoff: 0 },
              }
            : week,
        )}
      />,
    ],
    'a year, hours alone': (
      <BarChart {...SHARED} unit={UNITS.MONTH} items={MONTHS} noCapacity noTimeoff noUnscheduled />
    ),
    '22 days': <BarChart {...SHARED} unit={UNITS.DAY} items={getDays(22)} />,
    'a year by days': <BarChart {...SHARED} unit={UNITS.DAY} items={getDays(366)} />,
    'in a narrow window': <BarChart {...SHARED} items={getWeeks(10)} width={380} />,
    'a year of weeks': (
      <div style={{ width: 720, height: 320, overflow: 'auto' }}>
        <BarChart {...SHARED} items={getWeeks(52)} width={960} />
      </div>
    ),
  },
} satisfies Entry;
