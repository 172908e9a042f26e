/*
 * Narrows the merged user to its week start and hidden days, so that other changes of the user do
 * not reach the dates manager.
 */
import { createSelector } from 'reselect';
import { datesCreatorWithGlobalCache } from '@/libs/dates/datesCreatorWithGlobalCache';
import { SAME_WHILE_EQUAL } from '../lib/sameWhileEqual';
import { getRightLeftHiddenDaysCount } from './getRightLeftHiddenDaysCount';
import { getUser } from './getUser';

export const selectIsMondayStart = createSelector(
  [getUser],
  ({ start_work_week }) => start_work_week === 1,
);

/**
 * Each computation makes a fresh record of counts; the shallow comparison keeps the former one
 * while both numbers are equal.
 */
export const selectHiddenDays = createSelector(
  [getUser, selectIsMondayStart],
  getRightLeftHiddenDaysCount,
  SAME_WHILE_EQUAL,
);

/** A new one only when the week start or the hidden days change. */
export const selectDatesManager = createSelector(
  [selectIsMondayStart, selectHiddenDays],
  (mondayStart, hiddenDays) => datesCreatorWithGlobalCache({ mondayStart, ...hiddenDays }),
);
