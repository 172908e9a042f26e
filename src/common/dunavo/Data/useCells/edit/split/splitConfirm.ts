/*
 * Turns the two shown pieces into changes to save: an edit that shortens the record and the
 * creation of the second piece. The full record returns to the map with the first piece's end, and
 * both changes share an undoBatchId. Pending changes of other records go ahead of them.
 */
import { logger } from '@/libs/logger/logger';
import { getTempId } from '../../../../../lib/scheduleUtils';
import type { EntityMap } from '../../../../types/entities';
import type { EditHandler } from '../../../../types/reducer';
import { deepCopy } from '../../../../util/deepCopy';
import { setEntityMeta } from '../../cellStore/entityMeta';
import { getUnshortened } from '../associated/shortenedRecords';
import { createChange } from '../createChange';

export const splitConfirm: EditHandler<'SPLIT_CONFIRM'> = (
  { maps },
  state,
  { item, duplicateItem, originalEntity: hovered },
) => {
  const { type, entityId: id = '' } = item;
  const { entityId: secondId = '' } = duplicateItem;
  const map: EntityMap = maps[type];
  const first = map[id];
  const dupEntity = map[secondId];
  if (!first || !dupEntity) return state;
  const entity = getUnshortened(first);
  // The hovered copy fits as long as the record is still the one the gesture began with. Otherwise
  // a newer one is copied here, which has to happen before its end date is overwritten below.
  const originalEntity = entity === getUnshortened(item.entity) ? hovered : deepCopy(entity);
  entity.end_date = first.end_date;
  map[id] = entity;
  // The place of the whole holds only while its pieces are shown.
  setEntityMeta(dupEntity, 'isSplitting', false);
  Object.assign(dupEntity, { preSplitStart: undefined, preSplitEnd: undefined });
  if (!dupEntity.start_date) {
    logger.error('The split date is missing', undefined, { context: { entity, dupEntity } });
  }

  const undoBatchId = getTempId();
  const second = { type, id: secondId, entity: dupEntity, isCreate: true, isSplit: true };
  return {
    ...state,
    pendingChanges: [],
    changes: [
      ...state.pendingChanges,
      createChange({ type, id, entity, originalEntity, undoBatchId }),
      { ...second, undoBatchId },
    ],
  };
};
