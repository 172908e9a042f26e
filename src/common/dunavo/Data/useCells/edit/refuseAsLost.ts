import type { ScheduleChange } from '../../../types/change';

/** For an edit of which a record is gone: the user is told, and the others go back to their places. */
export const refuseAsLost = (changes: readonly ScheduleChange[]): ScheduleChange[] => [
  ...changes.filter(({ type }) => type !== 'error'),
  { type: 'error', error: new Error('Somebody else has deleted this meanwhile.') },
];
