/*
 * Turns one edit of a repeating record into requests. The answer to the question decides how
 * `appendRepeatChanges` splits the series; the first piece then goes to the stored record and the
 * others become new records. Cancelling sends nothing.
 */
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import { appendRepeatChanges, ONLY_THIS, THIS_AND_FUTURE } from './appendRepeatChanges';
import { getRepeatUpdateType } from './questions';
import { RepeatUpdateType, type UpdateEntityType, UpdateType } from './updateTypes';

type Send = (entity: ScheduleEntity) => Promise<unknown>;

type RepeatingEdit = {
  /** The edited occurrence. */
  entity: ScheduleEntity;
  originalEntity: ScheduleEntity;
  /** The fields that a new record may have. */
  coreKeys: readonly string[];
  deleteAction: Send;
  updateAction: Send;
  createAction: Send;
  updateEntityType: UpdateEntityType;
  updateType: UpdateType;
};

const pickFields = (entity: ScheduleEntity, keys: readonly string[]): ScheduleEntity =>
  Object.fromEntries(Object.entries(entity).filter(([key]) => keys.includes(key)));

/** Asks what the edit is meant for, and saves it piece by piece; the first failure ends it. */
export const mutateRepeatingEntity = async ({
  entity,
  originalEntity,
  coreKeys,
  deleteAction,
  updateAction,
  createAction,
  updateEntityType,
  updateType,
}: RepeatingEdit): Promise<void> => {
  const answer = await getRepeatUpdateType(updateEntityType, updateType);
  if (answer === RepeatUpdateType.Cancel) return;

  const edit = {
    type: updateEntityType,
    entity,
    originalEntity,
    isRemove: updateType === UpdateType.Remove,
  };
  const isOnlyThis = answer === RepeatUpdateType.This;
  const [saved, ...created] = appendRepeatChanges(edit, isOnlyThis ? ONLY_THIS : THIS_AND_FUTURE);
  // The piece's own flag counts, not `updateType`: removing an occurrence in the middle updates
  // the stored series, which merely ends earlier.
  await (saved.isRemove ? deleteAction : updateAction)(saved.entity);
  // One after another, and only once the stored record is saved, so a refused cut leaves no new
  // records beside the old series.
  for (const piece of created) await createAction(pickFields(piece.entity, coreKeys));
};
