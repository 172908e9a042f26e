import { isDate, isSameDay } from 'date-fns';
import { areMomentRangesEqual } from './momentRanges';

const isSameValue = (a: unknown, b: unknown) =>
  Object.is(a, b) || (isDate(a) && isDate(b) && isSameDay(a, b)) || areMomentRangesEqual(a, b);

/** Compares field by field; of dates and ranges of dates, only the days count. */
export function shallowEqual(a?: object | null, b?: object | null): boolean {
  const first: Record<string, unknown> = { ...a };
  const second: Record<string, unknown> = { ...b };
  const keys = Object.keys(first);
  return (
    keys.length === Object.keys(second).length &&
    keys.every((key) => Object.hasOwn(second, key) && isSameValue(first[key], second[key]))
  );
}
