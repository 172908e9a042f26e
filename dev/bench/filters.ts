/*
 * Measures two sides of the search: how long a new filter takes to reach the people, projects and
 * tasks, and how long the thread is held while the search context is derived again. The filter
 * entries work on the shared large store and replace its filters each time. The rebuild gets a
 * store of its own, which starts from the large store's state and runs the deriving middleware.
 */
import { SEARCH_SET_FILTERS } from '@/common/actions/search/actionTypes';
import type { TaskUpdateAction } from '@/common/actions/tasks/actionRecords';
import { UPDATE_TASK } from '@/common/actions/tasks/actionTypes';
import { matchFilteredEntity } from '@/common/search/helpers/matchFilteredEntity';
import { getSearchDerivedContext } from '@/common/search/selectors/derivedContext';
import { getFilteredEntities } from '@/common/search/selectors/filteredEntities';
import { getSearchFilteredPeople } from '@/common/search/selectors/people';
import { getSearchFilteredProjects } from '@/common/search/selectors/projects';
import { deriveContextMiddleware } from '@/common/search/service/deriveContextMiddleware';
import type { ReduxState } from '@/common/state/reduxState';
import { createReduxStore } from '@/common/store/createReduxStore';
import { sharedReducers } from '@/common/store/sharedReducers';
import type { FilterToken } from '@/libs/types/searchTokens';
import { company, largeStore, pick } from './largeStore';
import type { Speed } from './speed';

/** The time of one frame. */
const FRAME = 16;
const shownTasks = Object.keys(company.tasks).slice(0, 500);
const projects = Object.values(company.projects);
const tasks = Object.values(company.tasks);
const clients = Object.values(company.clients);

const setFilters = (filters: readonly FilterToken[]) =>
  largeStore.dispatch({ type: SEARCH_SET_FILTERS, filters });

/** From a key press to all that the schedule shows. */
const filteringBy = (what: string, getFilter: (round: number) => FilterToken): Speed => ({
  what: `filtering people, projects and the tasks on screen by ${what}`,
  atMost: FRAME,
  act: (round) => {
    // The dispatch replaces the filters of the round before. The reads below share the one state
    // taken after it, so they answer for the same filter.
    setFilters([getFilter(round)]);
    const state = largeStore.getState();
    const found = getFilteredEntities(state);
    return [
      getSearchFilteredPeople(state),
      getSearchFilteredProjects(state),
      shownTasks.filter((id) => matchFilteredEntity(found, 'task', id)),
    ];
  },
});

/** Unlike a time-out, it never waits longer than for the work under way. */
const waitForTurn = () =>
  new Promise((resolve) => {
    // A message arrives as a task of its own, once the current one is over. A resolved promise
    // would not do, because its callback runs before other tasks get their turn.
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = resolve;
    port2.postMessage(undefined);
  });

/** The longest time without a turn for anything else, while the context is made anew. */
const watchRebuild = async (round: number) => {
  // Takes away what the filtering entries left behind, before the state is handed to the new
  // store.
  setFilters([]);
  const store = createReduxStore<ReduxState>(sharedReducers, largeStore.getState(), [
    deriveContextMiddleware(0),
  ]);
  // The loop below compares by identity: it ends when the selector returns another object than
  // this one, so the change has to lead to a new context.
  const stale = getSearchDerivedContext(store.getState());
  // The round in the name makes the text new, so the context on hand no longer fits the task.
  const item = { ...pick(tasks, round), name: `Another name ${round}` };
  await store.dispatch<TaskUpdateAction>({ type: UPDATE_TASK, item, isLiveUpdate: true });
  let longest = 0;
  while (getSearchDerivedContext(store.getState()) === stale) {
    const start = performance.now();
    await waitForTurn();
    // Turns of 3, 20 and 5 ms leave 20: a key press that came at the worst moment would have
    // waited that long, however short the other turns were.
    longest = Math.max(longest, performance.now() - start);
  }
  return longest;
};

/**
 * The filters take their values from the round, so that successive rounds ask for something else
 * and a remembered result does not answer for the work.
 */
export const filters: Speed[] = [
  filteringBy('a rare part of a name', (round) => ({ type: 'contains', val: String(100 + round) })),
  filteringBy('one letter', (round) => ({ type: 'contains', val: 'aeiou'[round % 5] ?? '' })),
  filteringBy('a project', (round) => ({
    type: 'project',
    val: pick(projects, round).project_name,
  })),
  filteringBy('all clients but one', (round) => ({
    type: 'client',
    val: pick(clients, round).client_name,
    operator: '-',
  })),
  {
    what: 'longest wait of a key press while the search context is rebuilt',
    atMost: FRAME,
    isFigure: true,
    act: watchRebuild,
  },
];
