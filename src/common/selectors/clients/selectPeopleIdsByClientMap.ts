import { createSelector } from 'reselect';
import { getProjects } from '../projects/projects';

/** Everybody on the projects of each client. */
export const selectPeopleIdsByClientMap = createSelector([getProjects], (projects) => {
  const peopleByClient = new Map<number, Set<number>>();
  for (const { client_id, all_people_ids } of projects) {
    if (!client_id) continue;
    const people = peopleByClient.get(client_id) ?? new Set();
    for (const id of all_people_ids) people.add(id);
    peopleByClient.set(client_id, people);
  }
  return peopleByClient;
});
