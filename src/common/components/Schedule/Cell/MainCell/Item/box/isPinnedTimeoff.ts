import { isFullDayTimeoff } from '@/common/lib/timeoffs';
import type { BoxItem } from './BoxItem';

/** Part of a day off that begins with the day, so that its box touches the cell's top. */
export const isPinnedTimeoff = ({ entity, y }: BoxItem): boolean =>
  Boolean(entity.timeoff_id) && !isFullDayTimeoff(entity) && y === 0;
