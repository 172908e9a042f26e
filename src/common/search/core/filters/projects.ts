/*
 * Tells FilterMatcher how to filter projects. People and phases are looked up through the derived
 * search context, while task filters first gather the ids of projects that have a matching task.
 */
import type { Project } from '@/libs/types/project';
import { createRules, FilterMatcher, type Links } from './FilterMatcher';
import { getClientsIdsByName } from './lib/extractors/projectIds';
import { getProjectsIdsByTask, getProjectsIdsByTaskStatus } from './lib/extractors/taskIds';
import { getProjectPeopleIds, getProjectPhaseIds } from './lib/projectLookups';
import { PEOPLE_RULES, PROJECT_RULES } from './relatedRecords';

/**
 * Stops at the first shared id. Without members the answer is false, so a project with no people
 * is linked to nobody.
 */
const hasAny = (members: Iterable<number>, ids: ReadonlySet<unknown>) => {
  for (const id of members) if (ids.has(id)) return true;
  return false;
};

const LINKS: Links<Project> = {
  people: (project, ids, { search }) => hasAny(getProjectPeopleIds(project, search), ids),
  phases: (project, ids, { search }) => hasAny(getProjectPhaseIds(project, search), ids),
  projects: ({ project_id }, ids) => ids.has(project_id),
};

const RULES = createRules<Project>(PEOPLE_RULES, PROJECT_RULES, {
  // Here "no client" is a name like any other.
  client: (context, value, partial) => {
    const clients = getClientsIdsByName(context, value, partial, false);
    // A Set tells null from undefined, so a null client_id is turned into undefined before the
    // lookup.
    return ({ client_id }) => clients.has(client_id ?? undefined);
  },
  task: ['projects', getProjectsIdsByTask],
  taskStatus: ['projects', getProjectsIdsByTaskStatus],
});

export class ProjectsFilterMatcher extends FilterMatcher<Project> {
  protected override readonly links = LINKS;
  protected override readonly rules = RULES;
  /**
   * Neither type has a rule in RULES, whereas tasks and logged time take theirs from
   * NO_TIMEOFF_RULES.
   */
  protected override readonly forcedTypes = ['timeoff', 'timeoffStatus'];
}
