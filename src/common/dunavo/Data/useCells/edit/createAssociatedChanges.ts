import { isRejectedTimeoff } from '../../../../lib/timeoffs';
import type { CellKey } from '../../../types/cell';
import type { AssociationOptions, RecordChange, ScheduleChange } from '../../../types/change';
import type { CellHelpers, CellStore, EngineProps } from '../../../types/engine';
import type { EntityMap, ScheduleEntity } from '../../../types/entities';
import {
  type AssociatedChange,
  MOVED_FIELDS,
  type Operations,
} from './associated/AssociatedChange';
import { createFullDayTimeoffChanges } from './associated/createFullDayTimeoffChanges';
import { createLinkedTaskChanges } from './associated/createLinkedTaskChanges';
import { getUnshortened, shorten } from './associated/shortenedRecords';

type AssociatedChanges = Pick<
  CellHelpers,
  'applyChanges' | 'unapplyChanges' | 'getAssociatedChangesForEntity'
>;

/** What the edit of one record changes in others. */
export const createAssociatedChanges = (
  props: EngineProps,
  operations: Operations,
): AssociatedChanges => {
  const { bimaps, maps } = props;
  const { createRepeatInstances, getApplicableCellKeys, isEntityFullDayTimeoff } = operations;
  const getLinkedTaskAssociatedChanges = createLinkedTaskChanges(props, operations);
  const getFullDayTimeoffAssociatedChanges = createFullDayTimeoffChanges(props, operations);

  const getAssociatedChanges = (
    cells: CellStore,
    cellKeys: readonly CellKey[],
    entity: ScheduleEntity,
    options: AssociationOptions,
    isSettled?: (task: ScheduleEntity) => boolean | undefined,
  ): AssociatedChange[] => {
    if (entity.range_mode === 'custom') return [];
    if (entity.root_task_id || entity.taskIdsToUnlink?.length) {
      return getLinkedTaskAssociatedChanges(cells, entity, options.dayDelta ?? 0, isSettled);
    }
    const isTimeoff = entity.timeoff_id || entity.isTimeoff;
    return isTimeoff && isEntityFullDayTimeoff(entity) && !isRejectedTimeoff(entity)
      ? getFullDayTimeoffAssociatedChanges(cells, cellKeys, entity, options)
      : [];
  };

  /** Gives the keys of the cells that the record stood in and stands in. */
  const move = (
    { type, id, entity }: RecordChange,
    fields: NonNullable<AssociatedChange['moved']>,
  ): readonly CellKey[] => {
    const formerKeys = bimaps[type].getFwd(id);
    for (const field of MOVED_FIELDS) Object.assign(entity, { [field]: fields[field] });
    if (entity.repeat_state) createRepeatInstances(entity);
    const keys = getApplicableCellKeys(entity);
    bimaps[type].replace(id, keys);
    return [...formerKeys, ...keys];
  };

  const apply = ({ change, moved, shortened }: AssociatedChange): readonly CellKey[] => {
    if (change.type === 'error') return [];
    const { type, id } = change;
    const map: EntityMap = maps[type];
    const shown = map[id];
    if (shortened && shown) map[id] = shorten(shown, shortened);
    return moved ? move(change, moved) : bimaps[type].getFwd(id);
  };

  const unapply = (change: ScheduleChange): readonly CellKey[] => {
    if (change.type === 'error' || change.ignoreUnapply) return [];
    const { type, id, entity, originalEntity } = change;
    const map: EntityMap = maps[type];
    const shown = map[id];
    // A newer record that has come meanwhile stays.
    if (shown && shown === entity && originalEntity) return move(change, originalEntity);
    if (shown) map[id] = getUnshortened(shown);
    return bimaps[type].getFwd(id);
  };

  return {
    applyChanges(cells, cellKeys, entity, pendingChanges, options = {}) {
      const moved = new Set(pendingChanges.map((each) => each.type !== 'error' && each.entity));
      // Of several records in one edit, each would else move the tasks that follow them all.
      const isSettled = (task: ScheduleEntity) => moved.has(task) || options.edited?.has(task);
      const changes = getAssociatedChanges(cells, cellKeys, entity, options, isSettled);
      const keys = new Set(changes.flatMap(apply));
      for (const { change } of changes) {
        if (change.type === 'error' || !change.ignore) pendingChanges.push(change);
      }
      return [...keys];
    },

    unapplyChanges: (changes) => [...new Set(changes.toReversed().flatMap(unapply))],

    getAssociatedChangesForEntity: (cells, entity, options = {}) =>
      getAssociatedChanges(cells, getApplicableCellKeys(entity), entity, options).map(
        ({ change, moved }) =>
          moved && change.type !== 'error'
            ? { ...change, entity: { ...change.entity, ...moved } }
            : change,
      ),
  };
};
