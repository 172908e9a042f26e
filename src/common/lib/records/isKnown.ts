import { deepEqual } from 'fast-equals';

/** Whether the service tells nothing new; the schedule writes fields of its own into records. */
export const isKnown = (loaded: object, stored: object): boolean => {
  const known = stored as Record<string, unknown>;
  for (const [field, value] of Object.entries(loaded)) {
    const isSame = value === known[field] || field === 'instanceCount';
    if (!isSame && !deepEqual(value, known[field])) return false;
  }
  return true;
};

/** What the schedule writes into each record that it shows. */
const DERIVED_FIELDS = new Set([
  'start_date',
  'length',
  'visibleLength',
  'repeatInstances',
  'allInstances',
  '_allInstancesMemoKey',
  'instanceCount',
  'isInLockPeriod',
]);

/** Whether it would change nothing if the loaded record took the place of the stored one. */
export const isSameRecord = (loaded: object, stored: object): boolean => {
  // Entries have a `date` alone.
  const isDerived = (field: string) =>
    DERIVED_FIELDS.has(field) || (field === 'end_date' && 'logged_time_id' in stored);
  const isTold = ([field, value]: [string, unknown]) =>
    value === undefined || field in loaded || isDerived(field);
  return isKnown(loaded, stored) && Object.entries(stored).every(isTold);
};
