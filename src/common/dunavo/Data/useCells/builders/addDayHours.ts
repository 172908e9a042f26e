import { sumOperation } from '@/libs/utils/numbers';
import type { Cell } from '../../../types/cell';

/** Adds the hours to each day that the item covers. */
export const addDayHours = (
  { dayHours = [] }: Cell,
  { x, w }: { x: number; w: number },
  hours: number,
): void => {
  for (let day = x; day < x + w; day += 1) dayHours[day] = sumOperation(dayHours[day], hours);
};
