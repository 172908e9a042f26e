import { createSelector } from 'reselect';
import type { EnrichedProject } from '@/libs/types/project';
import type { ReduxState } from '../../state/reduxState';
import { SAME_WHILE_EQUAL } from '../lib/sameWhileEqual';
import { getProjects, getProjectsMap } from './projects';

type ProjectReference = { project_id?: number | string };

/** A store may lack the slice, and the timer's holds only the id. */
type LastUpdatedPart = Pick<ReduxState, 'projects'> & {
  lastUpdated?: { project?: ProjectReference; projectId?: number | null };
};

export const getLastProject = (state: LastUpdatedPart): ProjectReference | undefined =>
  state.lastUpdated?.project;

const isEditable = (project: EnrichedProject | undefined) =>
  Boolean(project?.active && project.canEdit);

/** The project of a new entry: the last one, else the first that the user may edit, if any. */
export const getDefaultDropdownProject = createSelector(
  [getLastProject, getProjects, getProjectsMap],
  (lastProject, projects, projectsMap): ProjectReference => {
    if (lastProject?.project_id && isEditable(projectsMap[lastProject.project_id])) {
      return lastProject;
    }
    const first = projects.find(isEditable);
    return first ? { project_id: String(first.project_id) } : {};
  },
  SAME_WHILE_EQUAL,
);
