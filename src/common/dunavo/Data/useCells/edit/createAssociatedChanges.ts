import { isRejectedTimeoff } from '../../../../lib/timeoffs';
import type { CellKey } from '../../../types/cell';
import type { AssociationOptions, ScheduleChange } from '../../../types/change';
import type { CellHelpers, CellStore, EngineProps } from '../../../types/engine';
import type { EntityMap, ScheduleEntity } from '../../../types/entities';
import {
  type AssociatedChange,
  type AssociatedChangeHelpers,
  MOVED_FIELDS,
  type Operations,
} from './associated/AssociatedChange';
import { createFullDayTimeoffChanges } from './associated/createFullDayTimeoffChanges';
import { createLinkedTaskChanges } from './associated/createLinkedTaskChanges';
import { getUnshortened, shorten } from './associated/shortenedRecords';
import { place } from './place';

/** What the edit of one record changes in others. */
export const createAssociatedChanges = (
  props: EngineProps,
  operations: Operations,
): AssociatedChangeHelpers => {
  const { bimaps, maps } = props;
  const { createRepeatInstances, getApplicableCellKeys, isEntityFullDayTimeoff } = operations;
  const planLinkedTaskChanges = createLinkedTaskChanges(props, operations);
  const planFullDayTimeoffChanges = createFullDayTimeoffChanges(props, operations);

  const move = (entity: ScheduleEntity, fields: NonNullable<AssociatedChange['moved']>) => {
    for (const field of MOVED_FIELDS) Object.assign(entity, { [field]: fields[field] });
    if (entity.repeat_state) createRepeatInstances(entity);
  };

  /** Changes the record, but not yet the cells. */
  const carryOut = ({ change, moved, shortened }: AssociatedChange): ScheduleChange => {
    if (change.type === 'error') return change;
    const { type, id, entity } = change;
    const map: EntityMap = maps[type];
    const shown = map[id];
    if (shortened && shown) map[id] = shorten(shown, shortened);
    if (moved) move(entity, moved);
    return change;
  };

  /** Leaves the record as it is. */
  const preview = ({ change, moved }: AssociatedChange): ScheduleChange =>
    change.type === 'error' ? change : { ...change, entity: { ...change.entity, ...moved } };

  const plan = (
    cells: CellStore,
    cellKeys: readonly CellKey[],
    entity: ScheduleEntity,
    options: AssociationOptions = {},
  ): AssociatedChange[] => {
    if (entity.range_mode === 'custom') return [];
    if (entity.root_task_id || entity.taskIdsToUnlink?.length) {
      return planLinkedTaskChanges(cells, entity, options.dayDelta ?? 0, options.edited);
    }
    const isTimeoff = entity.timeoff_id || entity.isTimeoff;
    return isTimeoff && isEntityFullDayTimeoff(entity) && !isRejectedTimeoff(entity)
      ? planFullDayTimeoffChanges(cells, cellKeys, entity, options)
      : [];
  };

  const getAssociatedChanges: CellHelpers['getAssociatedChanges'] = (...args) =>
    plan(...args).map(carryOut);

  /** Gives the keys of the cells that the record stood in and stands in. */
  const putIntoCells = (change: ScheduleChange): readonly CellKey[] => {
    if (change.type === 'error') return [];
    const { type, id, entity } = change;
    // A copy stands for a shortened record, in the cells of the whole one.
    const isShown = maps[type][id] === entity;
    return isShown
      ? place({ bimaps, cellHelpers: operations }, type, id, entity)
      : bimaps[type].getFwd(id);
  };

  const unapply = (change: ScheduleChange): readonly CellKey[] => {
    if (change.type === 'error' || change.ignoreUnapply) return [];
    const { type, id, entity, originalEntity } = change;
    const map: EntityMap = maps[type];
    const shown = map[id];
    // A newer record that has come meanwhile stays.
    if (shown === entity && originalEntity) move(entity, originalEntity);
    else if (shown) map[id] = getUnshortened(shown);
    return putIntoCells(change);
  };

  return {
    getAssociatedChanges,
    getLinkedTaskAssociatedChanges: (...args) => planLinkedTaskChanges(...args).map(carryOut),
    getFullDayTimeoffAssociatedChanges: (...args) =>
      planFullDayTimeoffChanges(...args).map(carryOut),
    getAssociatedChangesForEntity: (cells, entity, options) =>
      plan(cells, getApplicableCellKeys(entity), entity, options).map(preview),

    applyChanges(cells, cellKeys, entity, pendingChanges, options = {}) {
      // Of several records in one edit, each would else move the tasks that follow them all.
      const edited = new Set(options.edited);
      for (const change of pendingChanges) if (change.type !== 'error') edited.add(change.entity);
      const changes = getAssociatedChanges(cells, cellKeys, entity, { ...options, edited });
      const keys = new Set(changes.flatMap(putIntoCells));
      pendingChanges.push(...changes.filter((each) => each.type === 'error' || !each.ignore));
      return [...keys];
    },

    unapplyChanges: (changes) => [...new Set(changes.toReversed().flatMap(unapply))],
  };
};
