/*
 * Compares days with both ends included, but placed items with the right edge left out.
 */
import type { CellItem } from '../../../types/cell';
import type { ScheduleEntity } from '../../../types/entities';

/** Whether two records share a day. */
export const areDatesOverlapping = (a: ScheduleEntity, b: ScheduleEntity): boolean =>
  Boolean(a.start_date && b.start_date) &&
  (a.start_date as string) <= (b.end_date || (b.start_date as string)) &&
  (b.start_date as string) <= (a.end_date || (a.start_date as string));

type Placed = Pick<CellItem, 'x' | 'w'>;

/**
 * Neighbours don't overlap: with x 0, w 2 and x 2, w 1, 2 < 2 fails.
 */
export const overlaps = (a: Placed, b: Placed): boolean => a.x < b.x + b.w && b.x < a.x + a.w;
