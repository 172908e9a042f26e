import type { RowId } from '../../../../types/cell';
import type { ScheduleEntity } from '../../../../types/entities';
import type { ReducerProps } from '../../../../types/reducer';

export const changePriority = (
  { cellHelpers }: ReducerProps,
  rowId: RowId,
  entity: ScheduleEntity,
  priority: number,
): void => {
  // References share theirs with the task.
  if (entity.priority_info) entity.priority_info = { ...entity.priority_info };
  cellHelpers.setPriority(rowId, entity, priority);
  // Repetitions are copies.
  if (entity.repeat_state) entity.allInstances = undefined;
};

/** Gives a newer record the place among the others that the drag gave to the former one. */
export const keepPriority = (
  entity: ScheduleEntity,
  former: ScheduleEntity,
  before: ScheduleEntity = {},
): void => {
  if (former.priority !== before.priority) entity.priority = former.priority;
  const priorities = Object.entries(former.priority_info ?? {});
  const changed = priorities.filter(
    ([personId, priority]) => priority !== before.priority_info?.[Number(personId)],
  );
  if (changed.length === 0) return;
  entity.priority_info = { ...entity.priority_info, ...Object.fromEntries(changed) };
};

/** A newer record, which has come since, isn't. */
export const isReordered = (entity: ScheduleEntity): boolean =>
  '_old_priority' in entity || '_old_priority_info' in entity;

/** Gives a copy of the record the priority that the record had before the drag. */
export const restoreOldPriority = (copy: ScheduleEntity, entity: ScheduleEntity): void => {
  const { _old_priority, _old_priority_info } = entity;
  if (_old_priority_info) copy.priority_info = { ..._old_priority_info };
  else copy.priority = _old_priority;
  Object.assign(copy, { _old_priority: undefined, _old_priority_info: undefined });
};

export const forgetOldPriority = (entity: ScheduleEntity): void => {
  Reflect.deleteProperty(entity, '_old_priority_info');
  Reflect.deleteProperty(entity, '_old_priority');
};

/** Puts the record back where it was among the others before the drag. */
export const takeBackPriority = (entity: ScheduleEntity): void => {
  if (!isReordered(entity)) return;
  restoreOldPriority(entity, entity);
  forgetOldPriority(entity);
  if (entity.repeat_state) entity.allInstances = undefined;
};
