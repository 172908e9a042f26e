import type { ScheduleEntity } from '@/common/dunavo/types/entities';

/** What an item's place in its cell is worked out from; every `CellItem` fits. */
export type PlacedItem = {
  type: string;
  x?: number;
  w?: number;
  y?: number;
  h?: number;
  isStart?: boolean;
  isEnd?: boolean;
  entity?: Pick<ScheduleEntity, 'full_day' | 'time_range_id' | 'length'>;
};
