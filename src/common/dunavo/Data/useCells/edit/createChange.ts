import type { RecordChange } from '../../../types/change';

/**
 * The original names the fields that the edit has added, too, so that whoever copies it back onto the
 * record empties them.
 */
export const createChange = (change: RecordChange): RecordChange => {
  const { entity, originalEntity } = change;
  if (!originalEntity) return change;
  for (const field of Object.keys(entity)) {
    if (!(field in originalEntity)) Object.assign(originalEntity, { [field]: undefined });
  }
  return change;
};
