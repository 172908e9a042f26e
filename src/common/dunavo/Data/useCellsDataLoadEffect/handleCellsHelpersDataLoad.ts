import { createStructuredSelector } from 'reselect';
import {
  selectMilestonesGroupedByProjectId,
  selectProjectFilteredMilestones,
} from '../../../search/selectors/filteredMilestones';
import { getSearchFilteredActivePeopleMap } from '../../../search/selectors/filteredPeople';
import { getUser } from '../../../selectors/currentUser/getUser';
import type { ScheduleReduxState } from '../../../selectors/dunavo';
import { createSelectorOnDemand } from '../../../selectors/lib/createSelectorOnDemand';
import { getPhasesMapRaw, getProjectPhases } from '../../../selectors/phases/phases';
import { getProjectsMap } from '../../../selectors/projects/projects';
import { getTimeoffTypesMap } from '../../../selectors/timeoffTypes';
import { getTimersWithExternalMeta } from '../../../selectors/timer';
import type { HelperData } from '../../types/helperData';
import type { CellsDispatch } from '../../types/reducer';

const getHelperData = createSelectorOnDemand({
  projects: getProjectsMap,
  milestones: selectProjectFilteredMilestones,
  timeoffTypes: getTimeoffTypesMap,
  phases: getPhasesMapRaw,
  people: getSearchFilteredActivePeopleMap,
  user: getUser,
  timersList: getTimersWithExternalMeta,
  byProject: createStructuredSelector({
    phases: getProjectPhases,
    milestones: selectMilestonesGroupedByProjectId,
  }),
});

/** Sends what the cell builders look up, when any of it has changed. */
export const handleCellsHelpersDataLoad = (
  state: ScheduleReduxState,
  dispatch: CellsDispatch,
  last: HelperData | undefined,
): HelperData => {
  const data = getHelperData(state);
  if (data !== last) dispatch({ type: 'LOAD_HELPER_DATA', data });
  return data;
};
