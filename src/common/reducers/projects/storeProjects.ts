import type { Project } from '@/libs/types/project';
import { withRecords } from '../../lib/recordMap';
import type { ProjectsState } from '../projects';

/** The same state when no project is another one than before. */
export const storeProjects = (
  state: ProjectsState,
  projects: readonly Project[],
): ProjectsState => {
  const changed = projects.filter((project) => state.projects[project.project_id] !== project);
  if (changed.length === 0) return state;
  const byId = Object.fromEntries(changed.map((project) => [project.project_id, project]));
  return { ...state, projects: withRecords(state.projects, byId) };
};

/** Stores what `change` makes of the projects; ids that the store doesn't hold are skipped. */
export const changeProjects = (
  state: ProjectsState,
  ids: readonly (number | string)[],
  change: (project: Project) => Project,
): ProjectsState =>
  storeProjects(state, ids.flatMap((id) => state.projects[Number(id)] ?? []).map(change));
