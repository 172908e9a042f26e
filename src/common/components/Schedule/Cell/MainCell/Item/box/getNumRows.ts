import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import { isFullDayTimeoff } from '@/common/lib/timeoffs';
import { config } from '@/libs/config/config';

const FULL_DAY_ROWS = 5;

const DAY_VIEW_STEPS = [0.75, 1, 1.25, 1.5, 1.75];

/** By hour height in pixels: the hours from which on an item has room for 1, 2, … rows. */
const STEPS: Record<number, readonly number[] | undefined> = {
  8: [4.75, 6.75, 8.5, 10, 13],
  16: [2.5, 3.5, 4.5, 5.25, 5.5],
  56: DAY_VIEW_STEPS,
  64: DAY_VIEW_STEPS,
};

/** How many rows of text an item has room for. */
export const getNumRows = (
  entity: Pick<ScheduleEntity, 'full_day' | 'hours'>,
  hourHeight: number,
): number => {
  if (isFullDayTimeoff(entity)) return FULL_DAY_ROWS;
  const steps = STEPS[hourHeight];
  if (!steps) throw new Error(`Unknown hourheight ${hourHeight}`);
  const hours = config.fixedHourHeight ?? entity.hours ?? -1;
  return steps.filter((step) => hours >= step).length;
};
