import type { RecordEdit } from '../ScheduleEdit';

/** Changes of tasks of one chain, which are sent together. */
export type LinkedTasksEdit = { type: 'linkedTasks'; group: RecordEdit[]; dispatchChange: true };

export const groupLinkedTaskChanges = (
  changes: readonly RecordEdit[],
): (RecordEdit | LinkedTasksEdit)[] => {
  // What gives way to a time off waits until that is saved.
  const isLinked = ({ entity, parentAssociation }: RecordEdit) =>
    Boolean(entity.root_task_id) && !parentAssociation;
  const group = changes.filter(isLinked);
  if (group.length === 0) return [...changes];
  return [
    { type: 'linkedTasks', group, dispatchChange: true },
    ...changes.filter((change) => !isLinked(change)),
  ];
};
