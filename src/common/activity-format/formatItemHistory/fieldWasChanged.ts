import { isSameDay } from 'date-fns';
import { readDate } from '@/libs/dates/formatDay';
import { dateKeys } from './dateKeys';

const readDay = (value: unknown) => readDate(value === null ? '1970-01-01' : value);

/** Sorts the list itself, so that names that are read from it later stand in the same order. */
const getText = (value: object) => (Array.isArray(value) ? value.sort().join() : '[object Object]');

/** Whether a field's new value `a` says something else than its old value `b`. */
export const fieldWasChanged = (a: unknown, b: unknown, key: string): boolean => {
  if (dateKeys.includes(key)) return !isSameDay(readDay(a), readDay(b));
  // The service sends some numbers as texts, "8.0" for one.
  const old = typeof a === 'number' || typeof b === 'number' ? Number.parseFloat(String(b)) : b;
  if (typeof a === 'object' && typeof old === 'object' && a && old) {
    return getText(a) !== getText(old);
  }
  return a !== old;
};
