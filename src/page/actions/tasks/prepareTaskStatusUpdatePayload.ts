import type { SavedTask } from '@/common/actions/tasks/actionRecords';
import { logFailure } from '@/common/lib/logFailure';

/** What splitting a repeating task made of it: at most one part is the task itself. */
export type TaskStatusChange = {
  updates: readonly { entity: SavedTask; isCreate?: boolean }[];
};

const SENT_FIELDS = [
  'status',
  'repeat_state',
  'repeat_end_date',
  'start_date',
  'end_date',
] as const satisfies readonly (keyof SavedTask)[];

type Entry = Partial<Pick<SavedTask, (typeof SENT_FIELDS)[number]>> & {
  repeat_end?: SavedTask['repeat_end_date'];
};

const toEntry = (task: SavedTask): Entry => {
  const sent = SENT_FIELDS.filter((field) => task[field] !== undefined);
  const entry: Entry = Object.fromEntries(sent.map((field) => [field, task[field]]));
  return 'repeat_end_date' in entry ? { ...entry, repeat_end: entry.repeat_end_date } : entry;
};

export const prepareTaskStatusUpdatePayload = ({ updates }: TaskStatusChange) => {
  const payload: { update?: Entry; create?: Entry[] } = {};
  for (const { entity, isCreate } of updates) {
    const entry = toEntry(entity);
    if (isCreate) {
      payload.create = [...(payload.create ?? []), entry];
    } else if (payload.update) {
      logFailure('Only one update is allowed');
      throw new Error('Faile to update task');
    } else {
      payload.update = entry;
    }
  }
  return payload;
};
