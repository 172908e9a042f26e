import type { DateText } from '@/libs/types/dateText';

const PREFIX = 'ref-';

/** Whether the id is that of a suggestion to log a scheduled task, not of a stored entry. */
export const isTaskReferenceId = (id: string): boolean => id.startsWith(PREFIX);

/** Its full stops set it apart from stored ids as well. Without a person it is another each time. */
export const getTaskReferenceId = (
  { task_id }: { task_id: number | string },
  personId: number | undefined,
  date: DateText,
): string => `${PREFIX}${task_id}.${personId ?? `${Math.random()}-${Date.now()}`}.${date}`;
