import type { DraggedItem } from '@/common/components/Schedule/types/ScheduleActions';
import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import type { CellStore } from '@/common/dunavo/types/engine';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import type { DragInfoItem, SelectedItem } from '../GestureRecords';

export type TakenItem = DraggedItem | SelectedItem;

/** Items of the header belong to no row: they get the one under the pointer. */
export const toDragInfoItem = (item: TakenItem, row: ScheduleRow | undefined): DragInfoItem => {
  const { type, entityId = '', rowId = row?.id ?? '' } = item;
  const entity: ScheduleEntity = item.entity;
  const fullDayTimeoff = type === 'timeoff' && Boolean(entity.full_day);
  return { type, entityId, rowId, fullDayTimeoff, entity };
};

/** Puts records that aren't stored into the cells. */
export const loadDragged = (
  { _helpers }: Pick<CellStore, '_helpers'>,
  records: readonly DragInfoItem[],
): void =>
  _helpers.loadChanges(
    records.map(({ type, entityId, entity }) => ({ type, id: entityId, entity })),
  );
