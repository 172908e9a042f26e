const PREFIX = 'ref-';

/** Whether the id is that of a suggestion to log a scheduled task, not of a stored entry. */
export const isTaskReferenceId = (id: string): boolean => id.startsWith(PREFIX);
