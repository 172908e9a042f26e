import { getRepeatMeta } from '@/common/components/Schedule/form/appendRepeatChanges';
import { getAllChangedFields } from '@/common/lib/getAllChangedFields';
import type { RecordEdit } from '../ScheduleEdit';

/** What the person has changed. The record before the drag of an occurrence is the whole series. */
export const getEditedFields = (change: RecordEdit): string[] => {
  const { entity, originalEntity = {} } = change;
  const { instances, index } = getRepeatMeta(change);
  const { start_date, end_date } = instances[index] ?? originalEntity;
  return getAllChangedFields(entity, { ...originalEntity, start_date, end_date });
};
