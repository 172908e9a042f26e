/*
 * Reduces the projects found by the search to the active ones, then picks phases by that set of
 * ids. A phase's own active flag plays no part.
 */
import { createSelector } from 'reselect';
import { filterAndKeyBy } from '../../lib/keyBy';
import { createSelectorWithShallowEqualSetResultCheck } from '../../selectors/lib/createSelectorWithShallowEqualSetResultCheck';
import { getPhases } from '../../selectors/phases/phases';
import { getProjectsMapRaw } from '../../selectors/projects/projectsSlice';
import { getSearchFilteredProjectsIds } from './projects';

/**
 * Ids without a project record drop out here. Each run makes a new Set, so comparing by reference
 * alone would rebuild the phases map after every change to the projects.
 */
export const getSearchFilteredActiveProjectsIds = createSelectorWithShallowEqualSetResultCheck(
  [getSearchFilteredProjectsIds, getProjectsMapRaw],
  (ids, projects) => new Set([...ids].filter((id) => projects[id]?.active)),
);

/** All phases of the active projects that pass the search, by id. */
export const getProjectFilteredPhasesMap = createSelector(
  [getPhases, getSearchFilteredActiveProjectsIds],
  (phases, projects) =>
    filterAndKeyBy(phases, 'phase_id', ({ project_id }) => projects.has(project_id)),
);
