import { createSelector } from 'reselect';
import { filterAndKeyBy } from '../../../lib/keyBy';
import { selectDatesManager } from '../../../selectors/currentUser/datesManager';
import { getPhases } from '../../../selectors/phases/phases';
import { EMPTY_OBJECT } from './emptyObject';
import { isSpanVisible, selectVisibleDataWindow } from './visibleDataWindow';

/** The phases of the visible rows and weeks. */
export const selectVisiblePhases = createSelector(
  [selectVisibleDataWindow, selectDatesManager, getPhases],
  (window, dates, phases) => {
    if (!window || window.projectsIds.size === 0) return EMPTY_OBJECT;
    return filterAndKeyBy(
      phases,
      'phase_id',
      ({ project_id, start_date, end_date }) =>
        window.projectsIds.has(project_id) && isSpanVisible(window, dates, start_date, end_date),
    );
  },
);
