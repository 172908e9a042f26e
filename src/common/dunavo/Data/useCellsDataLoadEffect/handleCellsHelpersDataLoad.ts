import { shallowEqual } from 'fast-equals';
import {
  selectMilestonesGroupedByProjectId,
  selectProjectFilteredMilestones,
} from '../../../search/selectors/filteredMilestones';
import { getSearchFilteredActivePeopleMap } from '../../../search/selectors/filteredPeople';
import { getUser } from '../../../selectors/currentUser/getUser';
import type { ScheduleReduxState } from '../../../selectors/dunavo';
import { getPhasesMapRaw, getProjectPhases } from '../../../selectors/phases/phases';
import { getProjectsMap } from '../../../selectors/projects/projects';
import { getTimeoffTypesMap } from '../../../selectors/timeoffTypes';
import { getTimersWithExternalMeta } from '../../../selectors/timer';
import type { HelperData } from '../../types/helperData';
import type { CellsDispatch } from '../../types/reducer';

export type HelperRecord = Omit<HelperData, 'byProject'>;

/** Sends what the cell builders look up, when any of it has changed. */
export const handleCellsHelpersDataLoad = (
  state: ScheduleReduxState,
  dispatch: CellsDispatch,
  last: HelperRecord | undefined,
): HelperRecord => {
  const next: HelperRecord = {
    projects: getProjectsMap(state),
    milestones: selectProjectFilteredMilestones(state),
    timeoffTypes: getTimeoffTypesMap(state),
    phases: getPhasesMapRaw(state),
    people: getSearchFilteredActivePeopleMap(state),
    user: getUser(state),
    timersList: getTimersWithExternalMeta(state),
  };
  if (last && shallowEqual(last, next)) return last;
  const byProject = {
    phases: getProjectPhases(state),
    milestones: selectMilestonesGroupedByProjectId(state),
  };
  dispatch({ type: 'LOAD_HELPER_DATA', data: { ...next, byProject } });
  return next;
};
