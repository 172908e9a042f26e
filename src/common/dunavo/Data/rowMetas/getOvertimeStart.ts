import { divisionOperation, subtractOperation, sumOperation } from '@/libs/utils/numbers';
import type { CellItem } from '../../types/cell';
import type { ScheduleEntity } from '../../types/entities';

const getHours = ({ hours }: ScheduleEntity) => hours ?? 0;

/**
 * Hours from the top of the day at which its items pass the work hours. Items without a height
 * (holidays, whole days off) take no part. An item can be drawn higher than its hours.
 */
export const getOvertimeStart = (dayItems: readonly CellItem[], workHours: number): number => {
  const items = dayItems
    .filter((item) => item.h)
    .sort((a, b) => (a.sortIdx ?? 0) - (b.sortIdx ?? 0));
  const last = items.at(-1);
  if (!last) return 0;

  let total = 0;
  for (const { entity, y = 0, h = 0 } of items) {
    const hours = getHours(entity);
    total = sumOperation(total, hours);
    if (total > workHours) {
      const excess = subtractOperation(total, workHours);
      return y + h - h * divisionOperation(excess, hours);
    }
  }
  return Math.max(workHours, (last.y ?? 0) + (last.h ?? 0));
};
