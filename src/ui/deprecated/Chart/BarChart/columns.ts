import { asDateText } from '@/libs/dates/asDateText';
import { MODES, UNITS } from '../constants';
import type { BarChartProps, DateRecord } from './BarChartProps';

type Boundary = Pick<
  BarChartProps,
  'mode' | 'unit' | 'loggedTimeBoundary' | 'loggedTimeBoundaryIdx'
>;

/** Of `MODES.COMBINED`: the columns of logged hours alone. */
export const isPastColumn = (
  { loggedTimeBoundary, loggedTimeBoundaryIdx }: Boundary,
  { date }: DateRecord,
  index: number,
) =>
  loggedTimeBoundaryIdx === -1
    ? asDateText(date) < asDateText(loggedTimeBoundary)
    : index < loggedTimeBoundaryIdx;

/** The column whose logged hours carry what is still to come of its week or month. */
export const isMixedColumn = ({ mode, unit, loggedTimeBoundaryIdx }: Boundary, index: number) =>
  mode === MODES.COMBINED && unit !== UNITS.DAY && index === loggedTimeBoundaryIdx;
