/*
 * Chooses the categories that the search bar goes through: all of them, or those not related to
 * people if the me filter or the logged-time view is on. Filtering keeps the order of
 * FILTERABLE_KEYS, which is also the order of the results.
 */
import { createSelector } from 'reselect';
import { getMeFilter } from '../../../selectors/search';
import { FILTERABLE_KEYS, PERSON_RELATED_KEYS } from '../../helpers/constants';
import type { DirectoryState, FilterableKey } from './types';

const PERSON_RELATED: ReadonlySet<string> = new Set(PERSON_RELATED_KEYS);

/** Without other people in sight, nothing is to be filtered by them. */
export const getFilterableKeys = createSelector(
  [
    getMeFilter,
    (_state: Pick<DirectoryState, 'accounts' | 'currentUser'>, isLogTimeView = false) =>
      isLogTimeView,
  ],
  (isMe, isLogTimeView): readonly FilterableKey[] =>
    isMe || isLogTimeView
      ? FILTERABLE_KEYS.filter((key) => !PERSON_RELATED.has(key))
      : FILTERABLE_KEYS,
);
