/*
 * Derives what search knows of projects, phases, owners, clients and project tags. At the centre
 * is `selectProjectAllPeople`, which joins each project's team with the people of its phases; the
 * selectors for projects, owners, clients and people with projects read it instead of going
 * through the phases again. Since they are memoized on their inputs, a new list of projects or
 * phases renews them, while the tags depend on their own selector alone.
 */
import { createSelector } from 'reselect';
import { fastDictionary } from '../../lib/fast-object-spread';
import { getOrCreateSet } from '../../lib/getOrCreateSet';
import { normalize } from '../../search/helpers/normalize';
import type {
  ClientSearchToken,
  PhaseSearchToken,
  ProjectOwnerSearchToken,
  ProjectSearchToken,
  ProjectTagToken,
  SetsById,
} from '../../search/types';
import { getClients } from '../../selectors/clients/clientsSlice';
import { getAccounts } from '../../selectors/people/peopleSlice';
import { getPhases } from '../../selectors/phases/phases';
import { getProjectsRawList } from '../../selectors/projects/projectsSlice';
import { getProjectsTagsSearchTokens } from '../../selectors/tags/tagsInUse';
import { groupByName, sortTokens, unite } from './groupByName';

/**
 * Stands in for projects and clients without an entry. It is shared, hence the read-only type: an
 * id added to it would show up everywhere.
 */
const NOBODY: ReadonlySet<number> = new Set();

/**
 * Goes by the phases alone, so a `project_id` that has no project record gets an entry too.
 */
export const selectProjectPhaseIds = createSelector([getPhases], (phases): SetsById<number> => {
  const ids = fastDictionary<Set<number>>();
  for (const { phase_id, project_id } of phases) getOrCreateSet(ids, project_id).add(phase_id);
  return ids;
});

/** The team of each project and of its phases. */
export const selectProjectAllPeople = createSelector(
  [getProjectsRawList, getPhases],
  (projects, phases): SetsById<number> => {
    const people = fastDictionary<Set<number>>();
    // Teams come first, as the phases below only add to existing entries. The new `Set` is a copy,
    // so adding to it leaves the record's `people_ids` untouched.
    for (const { project_id, people_ids } of projects) people[project_id] = new Set(people_ids);
    for (const { project_id, people_ids } of phases) {
      // Empty ids such as 0 are skipped, and `?.` drops phases whose project is not in the list. A
      // project with team [1] and a phase with [2, 0] ends up with {1, 2}.
      for (const id of people_ids) if (id) people[project_id]?.add(id);
    }
    return people;
  },
);

export const selectProjectTokens = createSelector(
  [getProjectsRawList, selectProjectAllPeople],
  (projects, allPeople): ProjectSearchToken[] => [
    ...sortTokens(
      groupByName(projects, ({ project_name }) => project_name || null).map(
        ({ items, ...name }) => ({
          ...name,
          type: 'project',
          ids: items.map(({ project_id }) => project_id),
          allPeopleIds: [...unite(items, ({ project_id }) => allPeople[project_id] ?? NOBODY)],
          isActive: items.some(({ active }) => active),
        }),
      ),
    ),
    { val: 'None', normalizedVal: 'none', type: 'project', ids: [], allPeopleIds: [] },
  ],
);

export const selectPhaseTokens = createSelector([getPhases], (phases) =>
  sortTokens(
    groupByName(phases, ({ phase_name }) => phase_name || null).map(
      ({ items, ...name }): PhaseSearchToken => ({
        ...name,
        type: 'phase',
        ids: items.map(({ phase_id }) => phase_id),
        allPeopleIds: [...unite(items, ({ people_ids }) => people_ids)],
      }),
    ),
  ),
);

/**
 * An owner's name is that of the account in `project_manager`. Without such an account it is
 * `undefined`, which `groupByName` leaves out.
 */
export const selectProjectOwnerTokens = createSelector(
  [getProjectsRawList, getAccounts, selectProjectAllPeople],
  (projects, accounts, allPeople) =>
    sortTokens(
      groupByName(projects, ({ project_manager }) => accounts[project_manager]?.name).map(
        ({ items, ...name }): ProjectOwnerSearchToken => ({
          ...name,
          type: 'projectOwner',
          accountIds: [...unite(items, ({ project_manager }) => [project_manager])],
          allPeopleIds: [...unite(items, ({ project_id }) => allPeople[project_id] ?? NOBODY)],
        }),
      ),
    ),
);

/**
 * Flattens the sets of the projects into one; somebody on several projects is in it once.
 */
export const selectPeopleWithProjects = createSelector(
  [selectProjectAllPeople],
  (allPeople): ReadonlySet<number> => unite(Object.values(allPeople), (people) => people),
);

export const selectClientTokens = createSelector(
  [getClients, getProjectsRawList, selectProjectAllPeople],
  (clients, projects, allPeople) => {
    // Collected in one pass over the projects, instead of searching them again for each client. If
    // client 2 has projects with {1, 2} and {2, 3}, its set becomes {1, 2, 3}.
    const people = fastDictionary<Set<number>>();
    for (const { client_id, project_id } of projects) {
      // Projects without a client would otherwise gather under a key that belongs to nobody.
      if (!client_id) continue;
      const clientPeople = getOrCreateSet(people, client_id);
      for (const id of allPeople[project_id] ?? NOBODY) clientPeople.add(id);
    }
    // Clients are not grouped by name: two of the same name keep separate tokens, each with its
    // own `id`. One without projects gets an empty `peopleIds`.
    return sortTokens(
      clients.map(
        ({ client_id, client_name }): ClientSearchToken => ({
          val: client_name,
          normalizedVal: normalize(client_name),
          type: 'client',
          id: client_id,
          peopleIds: [...(people[client_id] ?? NOBODY)],
        }),
      ),
    );
  },
);

export const selectProjectTagTokens = createSelector([getProjectsTagsSearchTokens], (tags) =>
  sortTokens(
    tags.map(
      ({ val, normalizedVal, projectIds }): ProjectTagToken => ({
        val,
        normalizedVal,
        type: 'projectTag',
        projectIds,
      }),
    ),
  ),
);
