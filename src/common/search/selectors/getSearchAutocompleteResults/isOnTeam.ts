import type { ProjectsState } from '../../../state/projects';

type Id = number | null | undefined;

/** Never for a user without a person. */
export const isOnTeam = (team: readonly number[] | undefined, peopleId: Id): boolean =>
  Boolean(peopleId && team?.includes(peopleId));

/** Goes by the teams of the projects themselves, not by those of their phases. */
export const isOnSomeProject = (
  projects: ProjectsState['projects'],
  projectIds: readonly number[] | undefined,
  peopleId: Id,
): boolean => Boolean(projectIds?.some((id) => isOnTeam(projects[id]?.people_ids, peopleId)));
