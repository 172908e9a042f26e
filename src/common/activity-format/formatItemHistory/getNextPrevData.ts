/*
 * Turns the old and new value of one changed field into what a reader sees, keeping the raw pair
 * beside it. writePair handles both sides together, since a budget needs its type and a switch its
 * direction; then each side goes alone through dropZeroFraction and prettifyValue. An empty shown
 * side matters, because modifyHistoryItems picks the wording by which of the two is filled.
 */
import { formatDay } from '@/libs/dates/formatDay';
import { getField } from '@/libs/utils/records';
import { formatAmount } from '../formatItem/formatAmount';
import { getNameById } from '../getNameById';
import type { ActivityFormatOptions, ActivityItem } from '../types';
import { dateKeys } from './dateKeys';
import type { NextPrevData } from './historyChange';
import { prettifyValue } from './prettifyValue';

type Pair = readonly [prev: unknown, next: unknown];

const booleanKeys = ['non_billable', 'hide_non_wk_days', 'common', 'full_day', 'contractor'];

// A blank stands for the unknown day that a bulk operation cleared.
const writeDay = (value: unknown) =>
  value && value !== '0000-00-00' ? (formatDay(value) ?? value) : null;

const writeBudgets = ([prev, next]: Pair, options: ActivityFormatOptions): Pair => {
  const nextType = getField(next, 'budget_type') || 0;
  // An old side without a type borrows the new one: 1000 without a type, then 1500 with type 2,
  // are both formatted as type 2.
  const prevType = getField(prev, 'budget_type') || nextType;
  return [
    formatAmount(Number(prevType), getField(prev, 'value'), options),
    formatAmount(Number(nextType), getField(next, 'value'), options),
  ];
};

const writePair = (
  field: Pair,
  fieldKey: string,
  dictionary: ActivityItem['dictionary'],
  options: ActivityFormatOptions,
): Pair => {
  const [prev, next] = field;
  if (dateKeys.includes(fieldKey)) return [writeDay(prev), writeDay(next)];
  // Switched on is told as added, switched off as removed.
  if (booleanKeys.includes(fieldKey)) return Number(next) ? [null, true] : [true, null];
  if (fieldKey === 'budget') return writeBudgets(field, options);
  if (fieldKey === 'region_id' && dictionary) {
    const regions = dictionary.region;
    // An id with no name in the dictionary is shown as it is.
    return [getNameById(regions, prev) ?? prev, getNameById(regions, next) ?? next];
  }
  return field;
};

/** "8.0" is 8, but "08.0" may be a name. */
const dropZeroFraction = (value: unknown) => {
  if (typeof value !== 'string' || !value.endsWith('.0')) return value;
  const rest = value.slice(0, -2);
  return String(Number(rest)) === rest ? rest : value;
};

/** The old and the new value, each with what is shown of it. */
export const getNextPrevData = (
  field: Pair,
  fieldKey: string,
  dictionary: ActivityItem['dictionary'],
  options: ActivityFormatOptions,
): NextPrevData => {
  // The fraction goes first, so that "8.0" reaches the lookups in prettifyValue as "8".
  const [prevPrettier, nextPrettier] = writePair(field, fieldKey, dictionary, options).map(
    (value) => prettifyValue(fieldKey, dropZeroFraction(value), options),
  );
  return { prev: field[0], next: field[1], prevPrettier, nextPrettier };
};
