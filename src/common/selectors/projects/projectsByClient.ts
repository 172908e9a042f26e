import { createSelector } from 'reselect';
import type { Project } from '@/libs/types/project';
import { stringCompare } from '@/libs/utils/stringCompare';
import { groupBy } from '../../lib/records/groupBy';
import { getClientsMap } from '../clients/clientsSlice';
import { NO_CLIENT } from './projects';
import { getProjectsRawList } from './projectsSlice';

/** By name, upper-case letters first; the projects without a client stand among the others. */
export const getProjectsByClient = createSelector(
  [getProjectsRawList, getClientsMap],
  (projects, clients) => {
    const groups = groupBy(projects, ({ client_id }) => {
      const client = client_id ? clients[client_id] : undefined;
      return client?.client_name ?? NO_CLIENT;
    });
    return Object.entries(groups)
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
    groupBy(projects, ({ client_id }) => (client_id && clients[client_id] ? client_id : 0)),
);
