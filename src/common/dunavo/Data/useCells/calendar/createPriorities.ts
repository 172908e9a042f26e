import type { CellHelpers, EngineProps } from '../../../types/engine';
import { setEntityMeta } from '../cellStore/entityMeta';

/** A record's place among the items of the row's person. */
export const createPriorities = ({
  rowMetas,
}: Pick<EngineProps, 'rowMetas'>): Pick<CellHelpers, 'getPriority' | 'setPriority'> => ({
  getPriority(rowId, { priority, priority_info }) {
    const personId = rowMetas.get(rowId)?.personId;
    return (personId !== undefined ? priority_info?.[personId] : undefined) ?? priority ?? 0;
  },

  /** Keeps the former value, so that the edit can be taken back. */
  setPriority(rowId, entity, priority) {
    const personId = rowMetas.get(rowId)?.personId;
    if (entity.priority_info && personId !== undefined) {
      setEntityMeta(entity, '_old_priority_info', { ...entity.priority_info });
      entity.priority_info[personId] = priority;
    } else {
      setEntityMeta(entity, '_old_priority', entity.priority ?? undefined);
      entity.priority = priority;
    }
  },
});
