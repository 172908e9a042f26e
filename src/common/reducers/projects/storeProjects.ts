import type { Project } from '@/libs/types/project';
import { keyBy } from '../../lib/keyBy';
import { withRecords } from '../../lib/records/recordMap';
import type { ProjectsState } from '../../state/projects';

/** The same state when no project is another one than before. */
export const storeProjects = (state: ProjectsState, stored: readonly Project[]): ProjectsState => {
  const projects = withRecords(state.projects, keyBy(stored, 'project_id'));
  return projects === state.projects ? state : { ...state, projects };
};

/** Stores what `change` makes of the projects; ids that the store doesn't hold are skipped. */
export const changeProjects = (
  state: ProjectsState,
  ids: readonly (number | string)[],
  change: (project: Project) => Project,
): ProjectsState =>
  storeProjects(state, ids.flatMap((id) => state.projects[Number(id)] ?? []).map(change));
