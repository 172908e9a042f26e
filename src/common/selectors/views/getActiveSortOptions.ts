/*
 * Picks the sort settings out of the user's preferences, by the page that getActivePage finds.
 * People schedules and the project plan read separate preferences, and || lets an empty string
 * fall back to the default just as a missing value does.
 */
import { createSelector } from 'reselect';
import { getCurrentUserRaw } from '../currentUser/currentUserSlice';
import { getActivePage } from './getActivePage';
import { isPeopleScheduleType } from './isPeopleScheduleType';

type SortOptions = { sortBy: string; sortDir: string; customSort: boolean };

/** How the schedule in view is sorted; null on a page that is no schedule. */
export const getActiveSortOptions = createSelector(
  [getActivePage, getCurrentUserRaw],
  (page, { prefs }): SortOptions | null => {
    if (isPeopleScheduleType(page)) {
      return {
        sortBy: prefs?.sked_sort_by || 'name',
        sortDir: prefs?.sked_sort_dir || 'asc',
        customSort: Boolean(prefs?.sked_custom_sort),
      };
    }
    // Manage and report pages end here.
    if (page !== 'project-plan') return null;
    return {
      sortBy: prefs?.sked_projview_sort_by || 'project_name',
      sortDir: prefs?.sked_projview_sort_dir || 'asc',
      customSort: false,
    };
  },
);
