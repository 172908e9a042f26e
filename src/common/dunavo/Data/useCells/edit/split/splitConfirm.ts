import { logger } from '@/libs/logger/logger';
import { getTempId } from '../../../../../lib/scheduleUtils';
import type { EditHandler } from '../../../../types/reducer';
import { createChange } from '../createChange';
import { findRecord } from '../findRecord';
import { endSplit } from './endSplit';
import { getWhole } from './split';

export const splitConfirm: EditHandler<'SPLIT_CONFIRM'> = (
  { maps },
  state,
  { item, duplicateItem, originalEntity: hovered },
) => {
  const { type, entityId: id = '' } = item;
  const { entityId: secondId = '' } = duplicateItem;
  const entity = findRecord(maps, type, id);
  const dupEntity = findRecord(maps, type, secondId);
  const whole = getWhole(duplicateItem);
  if (!entity || !dupEntity || !whole) return state;
  endSplit(entity);
  endSplit(dupEntity);
  const originalEntity = whole.isRenewed ? whole.originalEntity : hovered;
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
