/*
 * Finds the ids of a project's people and phases in the derived search context, with an empty set
 * for a missing project.
 */
import type { Project } from '@/libs/types/project';
import type { SearchDerivedContext } from '@/libs/types/searchTokens';

type ProjectId = Pick<Project, 'project_id'>;

/**
 * Shared by all empty results, hence read-only.
 */
const NOTHING: ReadonlySet<number> = new Set();

/** The project's team and the people of its phases. */
export const getProjectPeopleIds = (
  project: Pick<Project, 'project_id' | 'people_ids'> | undefined,
  { projectAllPeople }: Pick<SearchDerivedContext, 'projectAllPeople'>,
): ReadonlySet<number> => {
  if (!project) return NOTHING;
  const people = projectAllPeople[project.project_id];
  // An empty set counts like a missing one, and the project's own people_ids are used instead.
  return people?.size ? people : new Set(project.people_ids);
};

export const getProjectPhaseIds = (
  project: ProjectId | undefined,
  { projectPhaseIds }: Pick<SearchDerivedContext, 'projectPhaseIds'>,
): ReadonlySet<number> => (project && projectPhaseIds[project.project_id]) ?? NOTHING;
