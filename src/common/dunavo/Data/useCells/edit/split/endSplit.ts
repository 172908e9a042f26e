import type { ScheduleEntity } from '../../../../types/entities';
import { setEntityMeta } from '../../cellStore/entityMeta';

/** The place of the whole holds only while its pieces are shown. */
export const endSplit = (entity: ScheduleEntity): void => {
  setEntityMeta(entity, 'isSplitting', false);
  entity.preSplitStart = undefined;
  entity.preSplitEnd = undefined;
};
