import { createSelector } from 'reselect';
import type { Project } from '@/libs/types/project';
import { stringCompare } from '../../lib/sort';
import { getClientsMap } from '../clients/clientsSlice';
import { NO_CLIENT } from './projects';
import { getProjectsRawList } from './projectsSlice';

const groupBy = <Key>(projects: readonly Project[], getKey: (project: Project) => Key) => {
  const groups = new Map<Key, Project[]>();
  for (const project of projects) {
    const key = getKey(project);
    const group = groups.get(key);
    if (group) group.push(project);
    else groups.set(key, [project]);
  }
  return groups;
};

/** By name, upper-case letters first; the projects without a client stand among the others. */
export const getProjectsByClient = createSelector(
  [getProjectsRawList, getClientsMap],
  (projects, clients) => {
    const groups = groupBy(projects, ({ client_id }) => {
      const client = client_id ? clients[client_id] : undefined;
      return client?.client_name ?? NO_CLIENT;
    });
    return [...groups]
      .map(([name, items]) => ({
        name,
        items: items.sort((a, b) => stringCompare(a.project_name, b.project_name)),
      }))
      .sort((a, b) => stringCompare(a.name, b.name));
  },
);

/** Under 0 stand the projects without a client that is known. */
export const getProjectsByClientId = createSelector(
  [getProjectsRawList, getClientsMap],
  (projects, clients): Record<number, Project[]> =>
    Object.fromEntries(
      groupBy(projects, ({ client_id }) => (client_id && clients[client_id] ? client_id : 0)),
    ),
);
