import type { ScaleBand } from 'd3-scale';
import type { GivenDate } from '@/libs/types/dateText';
import type { Highlight } from '../../DayMarkers/highlight';
import type { Mode, Unit } from '../constants';

type HoursByBilling = { billable: number; nonbillable: number };

type ScheduledHours = HoursByBilling & {
  /** All of them; those that are tentative count there and in both parts. */
  scheduled: number;
  tentative: HoursByBilling;
};

/** The hours of a day, a week or a month. */
export type DateRecord = ScheduledHours & {
  date: GivenDate;
  capacity: number;
  /** What is tentative included. */
  timeoff: number;
  tentative: HoursByBilling & { timeoff: number };
  logged: HoursByBilling & { total: number };
  /** What is scheduled for the days to come; `MODES.COMBINED` needs it. */
  future?: ScheduledHours;
  highlights?: readonly Highlight[];
  tooltipStartDate: string;
  tooltipEndDate?: string;
};

export type BarChartProps = {
  items: readonly DateRecord[];
  mode: Mode;
  unit: Unit;
  /** Of the whole drawing, in pixels. */
  width: number;
  /** The first day that isn't past: before it, `MODES.COMBINED` shows what was logged. */
  loggedTimeBoundary: GivenDate;
  /** The place of the record that holds that day, or -1. */
  loggedTimeBoundaryIdx: number;
  noTimeoff?: boolean;
  noCapacity?: boolean;
  noUnscheduled?: boolean;
  /** Is told where the columns stand, once they are drawn. */
  setScale?: (scale: ScaleBand<string>) => void;
};
