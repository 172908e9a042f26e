/*
 * Derives the search tokens for projects and what hangs on them: phases, owners, clients and
 * project tags. Most carry the ids of the people involved, gathered from the teams of projects and
 * phases. Owners and clients take these from selectProjectAllPeople, whereas project tokens unite
 * them by name on their own. Long lists are grouped and sorted in turns.
 */
import { createSelector } from 'reselect';
import type {
  ClientSearchToken,
  PhaseSearchToken,
  ProjectOwnerSearchToken,
  ProjectSearchToken,
  ProjectTagToken,
  SetsById,
} from '@/libs/types/searchTokens';
import { fastDictionary } from '../../lib/fast-object-spread';
import { normalize } from '../../lib/normalize';
import { getOrCreateSet } from '../../lib/records/getOrCreateSet';
import { getClients } from '../../selectors/clients/clientsSlice';
import {
  createSelectorInTurns,
  inTurns,
  type Turns,
} from '../../selectors/lib/createSelectorInTurns';
import { getAccounts } from '../../selectors/people/peopleSlice';
import { getPhases } from '../../selectors/phases/phases';
import { getProjectsRawList } from '../../selectors/projects/projectsSlice';
import { getProjectsTagsSearchTokens } from '../../selectors/tags/tagsInUse';
import { uniteIds } from '../helpers/uniteIds';
import { NONE } from './fixedTokens';
import { groupByName, sortTokens } from './groupByName';

/**
 * One shared empty set for projects and clients without people, only ever read.
 */
const NOBODY: ReadonlySet<number> = new Set();

export const selectProjectPhaseIds = createSelector([getPhases], (phases): SetsById<number> => {
  const ids = fastDictionary<Set<number>>();
  for (const { phase_id, project_id } of phases) getOrCreateSet(ids, project_id).add(phase_id);
  return ids;
});

/** The team of each project and of its phases. */
export const selectProjectAllPeople = createSelector(
  [getProjectsRawList, getPhases],
  (projects, phases): SetsById<number> => {
    // Projects have to come first, since each gets its set there and phases only add to sets that
    // exist. A phase whose project is not in the list is passed over.
    const people = fastDictionary<Set<number>>();
    for (const { project_id, people_ids } of projects) people[project_id] = new Set(people_ids);
    for (const { project_id, people_ids } of phases) {
      // Ids that are 0 or empty are skipped here.
      for (const id of people_ids) if (id) people[project_id]?.add(id);
    }
    return people;
  },
);

/**
 * Projects of one name become one token, whose team also includes the people of all their phases.
 */
export const selectProjectTokens = createSelectorInTurns(
  [getProjectsRawList, getPhases],
  function* (projects, phases): Turns<ProjectSearchToken[]> {
    const groups = yield* groupByName(projects, ({ project_name }) => project_name || null);
    const teamsByProject = fastDictionary<Set<number>>();
    const groupsWithTeam = groups.map((group) => {
      const team = uniteIds(group.items, ({ people_ids }) => people_ids);
      // All projects of the group point to the same set, so a phase of any of them extends the
      // team of the whole group. With projects 1 and 2 of one name and teams [10] and [11], a
      // phase of project 2 with person 12 gives the token [10, 11, 12].
      for (const { project_id } of group.items) teamsByProject[project_id] = team;
      return { ...group, team };
    });
    // Has to finish before the tokens are made, because they copy the team into an array and would
    // miss whoever is added later.
    yield* inTurns(phases, ({ project_id, people_ids }) => {
      for (const id of people_ids) teamsByProject[project_id]?.add(id);
    });
    const tokens = groupsWithTeam.map(({ val, normalizedVal, items, team }) => ({
      val,
      normalizedVal,
      type: 'project',
      ids: items.map(({ project_id }) => project_id),
      allPeopleIds: [...team],
      isActive: items.some(({ active }) => active),
    }));
    // Appended after sorting to stay last. It has no ids, as it stands for no project at all.
    const none = { ...NONE, type: 'project', ids: [], allPeopleIds: [] };
    return [...(yield* sortTokens(tokens)), none];
  },
);

/**
 * Phases of different projects share a token when their names fold alike, and phases without a
 * name are left out.
 */
export const selectPhaseTokens = createSelectorInTurns([getPhases], function* (phases): Turns<
  PhaseSearchToken[]
> {
  const groups = yield* groupByName(phases, ({ phase_name }) => phase_name || null);
  return yield* sortTokens(
    groups.map(({ val, normalizedVal, items }) => ({
      val,
      normalizedVal,
      type: 'phase',
      ids: items.map(({ phase_id }) => phase_id),
      allPeopleIds: [...uniteIds(items, ({ people_ids }) => people_ids)],
    })),
  );
});

export const selectProjectOwnerTokens = createSelectorInTurns(
  [getProjectsRawList, getAccounts, selectProjectAllPeople],
  function* (projects, accounts, allPeople): Turns<ProjectOwnerSearchToken[]> {
    // Grouped by the owner's name and not by account, so a token may hold several account ids. A
    // project whose manager has no known account yields undefined and is left out.
    const groups = yield* groupByName(
      projects,
      ({ project_manager }) => accounts[project_manager]?.name,
    );
    return yield* sortTokens(
      groups.map(({ val, normalizedVal, items }) => ({
        val,
        normalizedVal,
        type: 'projectOwner',
        accountIds: [...uniteIds(items, ({ project_manager }) => [project_manager])],
        allPeopleIds: [...uniteIds(items, ({ project_id }) => allPeople[project_id])],
      })),
    );
  },
);

/**
 * Everyone who is on the team of at least one project or of one of its phases.
 */
export const selectPeopleWithProjects = createSelector(
  [selectProjectAllPeople],
  (allPeople): ReadonlySet<number> => uniteIds(Object.values(allPeople), (people) => people),
);

/**
 * Unlike projects, clients are not merged by name: each keeps a token with its own id.
 */
export const selectClientTokens = createSelectorInTurns(
  [getClients, getProjectsRawList, selectProjectAllPeople],
  (clients, projects, allPeople) => {
    const people = fastDictionary<Set<number>>();
    for (const { client_id, project_id } of projects) {
      // Projects without a client add nobody to any token.
      if (!client_id) continue;
      const clientPeople = getOrCreateSet(people, client_id);
      // Copied into a set that belongs to the client, as the project's own set is the cached
      // result of another selector and must not change.
      for (const id of allPeople[project_id] ?? NOBODY) clientPeople.add(id);
    }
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

export const selectProjectTagTokens = createSelectorInTurns([getProjectsTagsSearchTokens], (tags) =>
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
