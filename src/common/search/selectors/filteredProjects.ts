import { createSelector } from 'reselect';
import { filterAndKeyBy } from '../../lib/keyBy';
import { createSelectorWithShallowEqualSetResultCheck } from '../../selectors/lib/createSelectorWithShallowEqualSetResultCheck';
import { getPhases } from '../../selectors/phases/phases';
import { getProjectsMapRaw } from '../../selectors/projects/projectsSlice';
import type { ReduxState } from '../../state/reduxState';
import { getSearchFilteredProjectsIds } from './projects';

// The search reads the projects of this folder, so its selector is looked up at each call.
const selectFilteredIds = (state: ReduxState): ReadonlySet<number> =>
  getSearchFilteredProjectsIds(state);

export const getSearchFilteredActiveProjectsIds = createSelectorWithShallowEqualSetResultCheck(
  [selectFilteredIds, getProjectsMapRaw],
  (ids, projects) => new Set([...ids].filter((id) => projects[id]?.active)),
);

/** All phases of the active projects that pass the search, by id. */
export const getProjectFilteredPhasesMap = createSelector(
  [getPhases, getSearchFilteredActiveProjectsIds],
  (phases, projects) =>
    filterAndKeyBy(phases, 'phase_id', ({ project_id }) => projects.has(project_id)),
);
