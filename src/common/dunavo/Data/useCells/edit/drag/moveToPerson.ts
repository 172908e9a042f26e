import { canEditEntity } from '../../../../../lib/rights/entities';
import type { CellStore } from '../../../../types/engine';
import type { ReducerProps } from '../../../../types/reducer';
import type { DraggedRecord } from './DraggedRecord';

/** Gives the record to the person of its row, unless several people share it. */
export const moveToPerson = (
  { rowMetas }: ReducerProps,
  { _helperData }: CellStore,
  { entity, rowId }: DraggedRecord,
): void => {
  const personId = rowMetas.get(rowId)?.personId;
  if (!personId) return;
  const { people_id, people_ids, timeoff_id } = entity;
  const moved = { ...entity, people_ids: [personId] };
  if (timeoff_id && !canEditEntity(moved, _helperData.user ?? {}, _helperData)) return;
  if (people_id) entity.people_id = personId;
  if (people_ids?.length === 1 && people_ids[0] !== personId) entity.people_ids = [personId];
};
