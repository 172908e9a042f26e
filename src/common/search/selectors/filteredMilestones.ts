/*
 * Narrows the milestones to those whose project passes the search, and offers them as ids, as a
 * list, by id and grouped by project. The ids are worked out first and the other forms derive from
 * them, so the rules on projects and drafts are applied in one place.
 */
import { createSelector } from 'reselect';
import { ProjectStatus } from '@/libs/types/project';
import { keyBy } from '../../lib/keyBy';
import { groupBy } from '../../lib/records/groupBy';
import { getIsProjectPlanView } from '../../selectors/appInfo/scheduleView';
import { createSelectorWithShallowEqualSetResultCheck } from '../../selectors/lib/createSelectorWithShallowEqualSetResultCheck';
import { getMilestones, getMilestonesMap } from '../../selectors/milestones/milestones';
import { getProjectsMapRaw } from '../../selectors/projects/projectsSlice';
import { getSearchFilteredProjectsIds } from './projects';

/**
 * One shared set, so that this input keeps its identity while there are no milestones.
 */
const NO_PROJECTS: ReadonlySet<number> = new Set();

/** Projects are searched only for milestones that are there. */
const selectProjectsIds = (state: Parameters<typeof getSearchFilteredProjectsIds>[0]) =>
  getMilestones(state).length > 0 ? getSearchFilteredProjectsIds(state) : NO_PROJECTS;

/** Of the projects that pass the search; those of draft projects only in the project plan. */
export const selectProjectFilteredMilestonesIds = createSelectorWithShallowEqualSetResultCheck(
  [getMilestones, selectProjectsIds, getProjectsMapRaw, getIsProjectPlanView],
  (milestones, filteredProjects, projects, withDrafts) => {
    const ids = new Set<number>();
    for (const { milestone_id, project_id } of milestones) {
      if (!filteredProjects.has(project_id)) continue;
      // A draft that passes the search is still left out unless the project plan is open. A
      // project missing from the map isn't taken for a draft.
      if (projects[project_id]?.status === ProjectStatus.Draft && !withDrafts) continue;
      ids.add(milestone_id);
    }
    return ids;
  },
);

export const selectProjectFilteredMilestones = createSelector(
  [selectProjectFilteredMilestonesIds, getMilestonesMap],
  (ids, milestones) => [...ids].flatMap((id) => milestones[id] ?? []),
);

export const selectSearchFilteredMilestonesMap = createSelector(
  [selectProjectFilteredMilestones],
  (milestones) => keyBy(milestones, 'milestone_id'),
);

export const selectMilestonesGroupedByProjectId = createSelector(
  [selectProjectFilteredMilestones],
  (milestones) => groupBy(milestones, ({ project_id }) => project_id),
);
