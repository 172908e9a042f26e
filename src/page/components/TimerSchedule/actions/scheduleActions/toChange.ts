import type { CellItem } from '@/common/dunavo/types/cell';
import type { RecordEdit } from '../ScheduleEdit';

/** The change of an item's record that `fields` tell. */
export const toChange = (
  { type, entityId = '', entity }: CellItem,
  fields: Partial<RecordEdit> = {},
): RecordEdit => ({ type, id: entityId, entity, ...fields });
