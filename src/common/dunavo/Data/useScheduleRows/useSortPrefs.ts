/*
 * Picks from the user's preferences those that order the schedule and fills in name and ascending
 * where the plain ones are missing. The hook reads them through a selector that returns the
 * earlier record while the picked values are equal, so other preferences can change without new
 * rows being worked out.
 */
import { useSelector } from 'react-redux';
import { createSelector } from 'reselect';
import type { UserPreferences } from '@/libs/types/userPreferences';
import { getUser } from '../../../selectors/currentUser/getUser';
import { SAME_WHILE_EQUAL } from '../../../selectors/lib/sameWhileEqual';

/**
 * Empty strings get the defaults too. The custom type and direction get none here, as their reader
 * falls back to the plain ones.
 */
const pickSortPrefs = (prefs: UserPreferences) => ({
  sked_sort_by: prefs.sked_sort_by || 'name',
  sked_sort_dir: prefs.sked_sort_dir || 'asc',
  sked_custom_sort: prefs.sked_custom_sort,
  custom_sort_type: prefs.custom_sort_type,
  custom_sort_order: prefs.custom_sort_order,
  people_order: prefs.people_order,
  custom_priority: prefs.custom_priority,
  projview_people_order: prefs.projview_people_order,
  projview_people_custom_priority: prefs.projview_people_custom_priority,
  sked_projview_sort_by: prefs.sked_projview_sort_by || 'name',
  sked_projview_sort_dir: prefs.sked_projview_sort_dir || 'asc',
});

export type SortPrefs = ReturnType<typeof pickSortPrefs>;

const selectSortPrefs = createSelector(
  [(state: Parameters<typeof getUser>[0]) => getUser(state).prefs],
  pickSortPrefs,
  SAME_WHILE_EQUAL,
);

/** How the user orders the rows of the schedule; another record only when that changes. */
export const useSortPrefs = (): SortPrefs => useSelector(selectSortPrefs);
