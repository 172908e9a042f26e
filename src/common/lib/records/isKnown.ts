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
