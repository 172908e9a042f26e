/*
 * Gathers the people of each client's projects into one set, so somebody on two of them counts
 * once.
 */
import { createSelector } from 'reselect';
import { getOrCreate } from '@/libs/utils/getOrCreate';
import { getProjects } from '../projects/projects';

/** Everybody on the projects of each client. */
export const selectPeopleIdsByClientMap = createSelector([getProjects], (projects) => {
  const peopleByClient = new Map<number, Set<number>>();
  for (const { client_id, all_people_ids } of projects) {
    // Projects without a client add nothing, and a client without projects gets no entry.
    if (!client_id) continue;
    const people = getOrCreate(peopleByClient, client_id, () => new Set());
    for (const id of all_people_ids) people.add(id);
  }
  return peopleByClient;
});
