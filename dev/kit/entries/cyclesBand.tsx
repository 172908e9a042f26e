/*
 * Shows the band of cycles over a small schedule grid, with cycles that are past, current and to
 * come, very short, or missing. Their days are given as distances from today and turned into
 * timeframes when the module loads, so the picture stays the same whatever the date.
 */
import type { Timeframe } from '@/common/api3/timeframes';
import {
  ActiveCycleIcon,
  CompletedCycleIcon,
  UpcomingCycleIcon,
} from '@/common/components/Schedule/Cycles/CycleIcons';
import { SampleGrid } from '@/common/components/Schedule/testing/SampleGrid';
import { addDaysToDateText, formatToTavroDate, parseTavroDate } from '@/libs/dates/dateText';
import type { Entry } from '../Entry';
import { switchCyclesOn } from '../schedule/switchCyclesOn';

// Awaited at the top of the module, so no state can be drawn before the cycles are on.
await switchCyclesOn();

const TODAY = formatToTavroDate(new Date());
const FIRST_DAY = addDaysToDateText(TODAY, -8);

type Cycle = [name: string, firstDay: number, days: number];

/** Their first days are counted from today. */
const toTimeframes = (cycles: Cycle[]): Timeframe[] =>
  cycles.map(([name, firstDay, days], index) => ({
    id: index + 1,
    name,
    startDate: parseTavroDate(addDaysToDateText(TODAY, firstDay)),
    endDate: parseTavroDate(addDaysToDateText(TODAY, firstDay + days - 1)),
  }));

/**
 * The last day counts too: Cycle 13 runs from -6 to -6 + 14 - 1 = 7, so today is in it. Three free
 * days lie before Cycle 12 and before Cycle 14.
 */
const CYCLES = toTimeframes([
  ['Cycle 11', -37, 14],
  ['Cycle 12', -20, 14],
  ['Cycle 13', -6, 14],
  ['Cycle 14', 11, 14],
  ['Search and saved views', 25, 14],
  ['Cycle 16', 39, 14],
]);

/**
 * One cycle lasts a single day, so its start and end are equal. Three share a name and differ by
 * their ids.
 */
const SHORT_CYCLES = toTimeframes([
  ['A week', -14, 7],
  ['Six days', -6, 6],
  ['Three days', 0, 3],
  ['Polish', 4, 2],
  ['Polish', 7, 1],
  ['A weekend', 9, 2],
  ['Polish', 11, 9],
]);

/**
 * The default width in Grid is the one that the checks count with.
 */
type GridProps = { timeframes: Timeframe[]; dayWidth?: number };

const Grid = ({ timeframes, dayWidth = 27 }: GridProps) => (
  <SampleGrid
    numPeople={1}
    width={900}
    height={120}
    dayWidth={dayWidth}
    firstDay={FIRST_DAY}
    cycles={timeframes}
  />
);

/**
 * The checks take the first grid on the page, so the full set of cycles has to stay first.
 */
export default {
  title: 'Cycles band',
  group: 'Schedule',
  isAlwaysLight: true,
  overflowsBecause: 'the grid is scrolled',
  states: {
    'past, current and coming cycles': <Grid timeframes={CYCLES} />,
    weeks: <Grid timeframes={CYCLES} dayWidth={90} />,
    'short ones': <Grid timeframes={SHORT_CYCLES} />,
    none: <Grid timeframes={[]} />,
    'at work, done, to come': [ActiveCycleIcon, CompletedCycleIcon, UpcomingCycleIcon].map(
      (Icon) => <Icon key={Icon.name} />,
    ),
  },
} satisfies Entry;
