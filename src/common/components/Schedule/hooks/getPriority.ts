import type { Person } from '@/libs/types/person';
import type { Task } from '@/libs/types/task';

/** The task's place among the person's items, 0 when it has none. */
export const getPriority = (
  { priority_info }: Partial<Pick<Task, 'priority_info'>>,
  { people_id }: Pick<Person, 'people_id'>,
): number => priority_info?.[people_id] || 0;
