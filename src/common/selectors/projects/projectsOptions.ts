/*
 * Builds the grouped choices of projects, one group for each client name. Every selector here
 * narrows its own list of projects first and then passes it to the same grouping function, so that
 * order and labels agree between them.
 */
import { createSelector } from 'reselect';
import type { EnrichedProject } from '@/libs/types/project';
import { stringCompare } from '@/libs/utils/stringCompare';
import { sortByName } from '../../lib/itemSort';
import { getAccessibleProjects, getPMLoggableProjects } from './accessibleProjects';
import { getProjectOption, type ProjectOption } from './getProjectOption';
import { getProjects, NO_CLIENT } from './projects';

/** A client, by its name, and its projects. */
export type ProjectOptionGroup = { name: string; value: string; options: ProjectOption[] };

/**
 * Client names that are these very words are treated as having no client.
 */
const NAMES_OF_NO_CLIENT = ['null', 'undefined'];

/** By client, then by project; the projects without a client come last. */
const groupProjects = (projects: readonly EnrichedProject[]): ProjectOptionGroup[] => {
  // Keyed by name and not by client id, so two clients of the same name share one group.
  const groups = new Map<string, ProjectOptionGroup>();
  for (const project of projects) {
    const { client_name } = project;
    const name = NAMES_OF_NO_CLIENT.includes(client_name) ? NO_CLIENT : client_name;
    const group = groups.get(name) ?? { name, value: name, options: [] };
    group.options.push(getProjectOption(project));
    groups.set(name, group);
  }
  for (const { options } of groups.values()) {
    // Sorts in place, which is harmless because the arrays were made above in this call.
    options.sort((a, b) => stringCompare(a.label, b.label));
  }
  // Taken out before the groups are sorted, or it would land among the names under N; it is added
  // back last, and only if it has projects.
  const withoutClient = groups.get(NO_CLIENT);
  groups.delete(NO_CLIENT);
  return [...sortByName([...groups.values()], 'name'), ...(withoutClient ? [withoutClient] : [])];
};

export const getAllProjectsOptions = createSelector([getProjects], groupProjects);

export const getProjectsOptions = createSelector([getAccessibleProjects], groupProjects);

/**
 * Both a zero and a missing lock count as unlocked.
 */
export const getUnlockedTaskListProjectsOptions = createSelector(
  [getAccessibleProjects],
  (projects) => groupProjects(projects.filter(({ locked_task_list }) => !locked_task_list)),
);

export const getNonTentativeUnlockedTaskListProjectsOptions = createSelector(
  [getAccessibleProjects],
  (projects) =>
    groupProjects(
      projects.filter(({ locked_task_list, tentative }) => !locked_task_list && !tentative),
    ),
);

export const getNonTentativeProjectsOptions = createSelector([getAccessibleProjects], (projects) =>
  groupProjects(projects.filter(({ tentative }) => !tentative)),
);

export const getPMLoggableNonTentativeProjectsOptions = createSelector(
  [getPMLoggableProjects],
  (projects) => groupProjects(projects.filter(({ tentative }) => !tentative)),
);
