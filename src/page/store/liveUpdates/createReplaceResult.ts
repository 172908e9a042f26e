import { getModelFromActivity } from '@/common/activity-format';
import type { ActivityRecord } from '@/libs/types/activityRecord';
import { ID_FIELDS } from './recordIds';

type Model = Record<string, unknown>;

type Kind = 'task' | 'timeoff' | 'logged_time';

const createLists = () => ({
  task: [] as Model[],
  timeoff: [] as Model[],
  logged_time: [] as Model[],
  people: [] as Model[],
  project: [] as Model[],
});

/** The records' changes, the oldest first, in the form of an answer to a change of the schedule. */
export const createReplaceResult = (records: readonly ActivityRecord[]) => {
  const saved = createLists();
  const deleted = createLists();
  // Slices delete first and save then, so what goes after a change may not be saved any more.
  const deletedLater = new Set<unknown>();
  for (const record of records.toReversed()) {
    const kind = record.item_type as Kind;
    const isDeleted = record.activity_type === 'delete';
    for (const model of [getModelFromActivity(record)].flat()) {
      const key = `${kind} ${model[ID_FIELDS[kind]]}`;
      if (isDeleted) {
        deleted[kind].push(model);
        deletedLater.add(key);
      } else if (!deletedLater.has(key)) {
        saved[kind].push(model);
      }
    }
  }
  for (const list of [saved, deleted].flatMap((lists) => Object.values(lists))) list.reverse();
  return { ...saved, delete: deleted };
};
