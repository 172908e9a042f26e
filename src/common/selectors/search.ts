/*
 * Derives from tasks and logged time who works on what, and whether the user is limited to their
 * own schedule. The memoised selectors walk the lists once per change and gather sets by project,
 * phase or person; the small functions at the end look one id up in those sets. Person ids are
 * texts in the sets by project and phase but numbers in the set of all people with tasks, so a
 * lookup must use the matching type.
 */
import { createSelector } from 'reselect';
import type { SetsById } from '@/libs/types/searchTokens';
import { fastDictionary } from '../lib/fast-object-spread';
import { getOrCreateSet } from '../lib/records/getOrCreateSet';
import { getAccountCanOnlyViewThemself } from '../lib/rights/roles';
import type { ReduxState } from '../state/reduxState';
import { getCurrentUserRaw, selectCurrentUserAccount } from './currentUser/currentUserSlice';
import { createSelectorInTurns, inTurns, type Turns } from './lib/createSelectorInTurns';
import { getLoggedTimesListRaw } from './loggedTimes';
import { getTasksList } from './tasks/getTasksList';

export { selectIsSearchContextLoaded } from './searchSlice';

type TasksPart = Pick<ReduxState, 'tasks'>;
type Id = number | string | null | undefined;

/** Stands for the name of tasks without one. */
export const NO_TASK_NAME = 'No task used';

/**
 * One shared set for every lookup that finds nothing, so repeated calls return the same reference.
 * The readonly type keeps callers from adding to it.
 */
const NOBODY: ReadonlySet<string> = new Set();

/** Whether the user sees only their own schedule, by choice or by right. */
export const getMeFilter = createSelector(
  [selectCurrentUserAccount, getCurrentUserRaw],
  (account, { people_id, prefs }): boolean => {
    // Without a person there is no own schedule to narrow to, so this comes before the preference:
    // me_filter 1 without a people_id still gives false.
    if (!people_id) return false;
    return Boolean(prefs?.me_filter || (account && getAccountCanOnlyViewThemself(account)));
  },
);

/** The people of each project's tasks, their ids as texts. */
export const getProjectTaskedPeople = createSelector([getTasksList], (tasks): SetsById<string> => {
  // A set is made when its first person is added. A project whose tasks have no people therefore
  // has no key here, though it does count as a project with tasks.
  const people = fastDictionary<Set<string>>();
  for (const { project_id, people_ids } of tasks) {
    for (const id of people_ids) getOrCreateSet(people, project_id).add(String(id));
  }
  return people;
});

/** The people of each phase's tasks, their ids as texts. */
export const getPhaseTaskedPeople = createSelector([getTasksList], (tasks): SetsById<string> => {
  const people = fastDictionary<Set<string>>();
  for (const { phase_id, people_ids } of tasks) {
    // A phase_id of 0 means no phase. Without the check, the people of all such tasks would be
    // gathered under the key 0.
    if (phase_id) for (const id of people_ids) getOrCreateSet(people, phase_id).add(String(id));
  }
  return people;
});

/**
 * Groups task ids by project, with an entry even for tasks that have no people. Like the other
 * generators here, it passes its list to inTurns and returns the result at the end.
 */
export const getProjectsTasksIds = createSelectorInTurns([getTasksList], function* (tasks): Turns<
  SetsById<string>
> {
  const ids = fastDictionary<Set<string>>();
  yield* inTurns(tasks, ({ project_id, task_id }) => {
    getOrCreateSet(ids, project_id).add(task_id);
  });
  return ids;
});

/** The projects with tasks or logged time. */
export const getProjectsWithTasks = createSelectorInTurns(
  [getTasksList, getLoggedTimesListRaw],
  function* (tasks, loggedTimes): Turns<ReadonlySet<number>> {
    const projects = new Set<number>();
    yield* inTurns(tasks, ({ project_id }) => {
      projects.add(project_id);
    });
    yield* inTurns(loggedTimes, (entry) => {
      // Not every logged record has a project_id. Without both checks, undefined could end up in
      // the set as if it were a project.
      if ('project_id' in entry && entry.project_id !== undefined) projects.add(entry.project_id);
    });
    return projects;
  },
);

/** The names of each person's tasks and of what they logged. */
export const getPeopleTasks = createSelectorInTurns(
  [getTasksList, getLoggedTimesListRaw],
  function* (tasks, loggedTimes): Turns<SetsById<string>> {
    const names = fastDictionary<Set<string>>();
    yield* inTurns(tasks, ({ name, people_ids }) => {
      // An empty name counts as none, so a person with tasks named '' and 'Build' gets 'No task
      // used' and 'Build'.
      for (const id of people_ids) getOrCreateSet(names, id).add(name || NO_TASK_NAME);
    });
    yield* inTurns(loggedTimes, (entry) => {
      if (!('people_id' in entry) || entry.people_id === undefined) return;
      // Unlike a task, logged time without a name adds nothing, not even the placeholder.
      if (entry.task_name) getOrCreateSet(names, entry.people_id).add(entry.task_name);
    });
    return names;
  },
);

/** The people with tasks or logged time. */
export const getPeopleWithTasks = createSelector(
  [getTasksList, getLoggedTimesListRaw],
  (tasks, loggedTimes): ReadonlySet<number> => {
    const people = new Set<number>();
    for (const { people_ids } of tasks) for (const id of people_ids) people.add(id);
    for (const entry of loggedTimes) {
      if ('people_id' in entry && entry.people_id !== undefined) people.add(entry.people_id);
    }
    return people;
  },
);

/**
 * Number() lets 7 and '7' reach the same set. A missing id, 0 and an id without a set all end at
 * the shared empty set, so callers never have to handle undefined.
 */
const getSetOf = (sets: SetsById<string>, id: Id) => (id && sets[Number(id)]) || NOBODY;

export const isProjectWithTasks = (
  state: Pick<ReduxState, 'loggedTimes' | 'tasks'>,
  projectId: number,
): boolean => getProjectsWithTasks(state).has(projectId);

export const getTaskedPeopleByProjectId = (state: TasksPart, projectId: Id): ReadonlySet<string> =>
  getSetOf(getProjectTaskedPeople(state), projectId);

export const isPersonTaskedInTheProject = (
  state: TasksPart,
  projectId: Id,
  personId: number | string,
): boolean => getTaskedPeopleByProjectId(state, projectId).has(String(personId));

export const getTaskedPeopleByPhaseId = (state: TasksPart, phaseId: Id): ReadonlySet<string> =>
  getSetOf(getPhaseTaskedPeople(state), phaseId);

export const isPersonTaskedInThePhase = (
  state: TasksPart,
  phaseId: Id,
  personId: number | string,
): boolean => getTaskedPeopleByPhaseId(state, phaseId).has(String(personId));
