import type { DateText } from '@/libs/types/dateText';
import type { Person } from '@/libs/types/person';
import type { Task } from '@/libs/types/task';

/** The offer to log a task for a person on one of its days. */
export type BulkLoggedTimeSuggestion = {
  entity: Task;
  date: DateText;
  person: Person;
  priority: number;
};
