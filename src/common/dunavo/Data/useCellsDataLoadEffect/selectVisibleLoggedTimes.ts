import { createSelector } from 'reselect';
import type { StoredLoggedTime } from '@/libs/types/loggedTime';
import { filterAndKeyBy } from '../../../lib/keyBy';
import { selectDatesManager } from '../../../selectors/currentUser/datesManager';
import {
  getLoggedTimesListRaw,
  isLoggedTimeDeletePlaceholder,
  isSearchLoggedTime,
  selectIsEntryShown,
} from '../../../selectors/loggedTimes';
import { EMPTY_OBJECT } from './emptyObject';
import { isSpanVisible, selectVisibleDataWindow } from './visibleDataWindow';

/**
 * The entries of the visible rows that were logged in the visible weeks, or for a day of theirs.
 * Deleted ones stay in, so that the cells learn to drop them.
 */
export const selectVisibleLoggedTimes = createSelector(
  [selectVisibleDataWindow, selectDatesManager, getLoggedTimesListRaw, selectIsEntryShown],
  (window, dates, loggedTimes, isEntryShown) => {
    if (!window) return EMPTY_OBJECT;
    const isVisible = (entry: StoredLoggedTime) => {
      if (isLoggedTimeDeletePlaceholder(entry)) return true;
      if (isSearchLoggedTime(entry)) return false;
      const { people_id, date, reference_date } = entry;
      return (
        window.peopleIds.has(people_id) &&
        isEntryShown(entry) &&
        [date, reference_date].some((day) => day && isSpanVisible(window, dates, day, day))
      );
    };
    return filterAndKeyBy(loggedTimes, 'logged_time_id', isVisible);
  },
);
