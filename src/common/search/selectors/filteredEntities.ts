/*
 * Provides the ids of the tasks, time off and logged time that pass the active filters, drawn from
 * one of three sources. With the feature flag on, the stored search results are used, or all full
 * records while there are none. With it off, stored results still take precedence, and without
 * them the filters run here over the records in the store. All sources give the same shape of
 * three sets of text ids, so readers needn't know which one answered.
 */
import { createSelector } from 'reselect';
import { getRecords } from '../../lib/records/recordMap';
import { isFullTask } from '../../reducers/tasks/taskRecords';
import { isFullTimeoff } from '../../reducers/timeoffs/timeoffRecords';
import { createSelectorWithShallowEqualSetResultCheck } from '../../selectors/lib/createSelectorWithShallowEqualSetResultCheck';
import {
  getFullLoggedTimesList,
  getLoggedTimesRawMap,
  isFullLoggedTime,
} from '../../selectors/loggedTimes';
import { getTasksMapRaw } from '../../selectors/tasks/getTasksList';
import { getFullTasksList } from '../../selectors/tasks/tasks';
import { getFullTimeoffsList, getTimeoffsMapRaw } from '../../selectors/timeoffs';
import { getActiveFilters } from '../../selectors/views/getActiveFilters';
import { getSearchResults } from '../../store/searchResults/searchResults.selectors';
import { createFilterTest, type Filter, forLoggedTimes, forTasks, forTimeoffs } from '../core';
import { FilteredIds } from '../core/FilteredIds';
import type { FilterContext, FilterEntities } from '../core/types';
import type { FilteredEntities } from '../helpers/matchFilteredEntity';
import { isSearchBeyondLimitsOn } from '../isSearchBeyondLimitsOn';
import {
  type SearchedState,
  selectLoggedTimesContext,
  selectScheduledContext,
} from './filterContexts';

/**
 * Without filters, or before results have arrived, every full task passes, so nothing disappears
 * while a search is pending.
 */
const selectTaskIdsFromSearchResolve = createSelectorWithShallowEqualSetResultCheck(
  [getActiveFilters, getSearchResults, getFullTasksList],
  (filters, results, tasks): ReadonlySet<string> =>
    results && filters.length > 0 ? results.tasks : new Set(tasks.map(({ task_id }) => task_id)),
);

const selectTimeoffIdsFromSearchResolve = createSelectorWithShallowEqualSetResultCheck(
  [getActiveFilters, getSearchResults, getFullTimeoffsList],
  (filters, results, timeoffs): ReadonlySet<string> =>
    results && filters.length > 0
      ? results.timeoffs
      : new Set(timeoffs.map(({ timeoff_id }) => String(timeoff_id))),
);

const selectLoggedTimesIdsFromSearchResolve = createSelectorWithShallowEqualSetResultCheck(
  [getActiveFilters, getSearchResults, getFullLoggedTimesList],
  (filters, results, loggedTimes): ReadonlySet<string> =>
    results && filters.length > 0
      ? results.loggedTimes
      : new Set(loggedTimes.map(({ logged_time_id }) => logged_time_id)),
);

/**
 * The three parameters have the same type, so the compiler wouldn't notice a swap: selectors that
 * feed this function must list their inputs in this order.
 */
const toFilteredEntities = (
  task: ReadonlySet<string>,
  timeoff: ReadonlySet<string>,
  loggedTime: ReadonlySet<string>,
): FilteredEntities => ({ task, timeoff, loggedTime });

const selectFilteredEntitiesFromSearchResolve = createSelector(
  [
    selectTaskIdsFromSearchResolve,
    selectTimeoffIdsFromSearchResolve,
    selectLoggedTimesIdsFromSearchResolve,
  ],
  toFilteredEntities,
);

/**
 * Null means that there are no results and lets the caller fall back to its own filtering. Results
 * with empty sets are an answer too: nothing passes.
 */
const selectFilteredEntitiesFromSearchWorkerResults = createSelector(
  [getSearchResults],
  (results) =>
    results ? toFilteredEntities(results.tasks, results.timeoffs, results.loggedTimes) : null,
);

/** The ids of the records of one kind that pass, leaving out what only the search knows of. */
const createIdsSelector = <Kind extends 'tasks' | 'timeoffs' | 'loggedTimes', Stored>(
  kind: Kind,
  selectContext: (state: SearchedState) => FilterContext,
  selectRecords: (state: SearchedState) => Readonly<Record<string, Stored>>,
  isFull: (record: Stored | undefined) => record is Stored & FilterEntities[Kind],
  findAll: Filter<FilterEntities[Kind], string>,
) =>
  createSelector(
    [selectContext, selectRecords, getActiveFilters],
    (context, records, filters): ReadonlySet<string> => {
      // The test is prepared once for a context and its filters, then reused for each id that is
      // asked for.
      const isMatch = createFilterTest(kind, context, filters);
      // The set gets two routes to the same answer: a test for one id, and a function that finds
      // all of them. Both must use the same records, filters and check for full records, or a
      // lookup and a listing would disagree.
      return new FilteredIds(
        (id) => {
          // The record may be undefined for an id that isn't in the store; isFull accepts that,
          // and such an id doesn't pass.
          const record = records[id];
          return isFull(record) && isMatch(record);
        },
        () => findAll(context, getRecords(records).filter(isFull), filters),
      );
    },
  );

/**
 * Each kind has a selector of its own, so a change to the time off map alone doesn't rebuild the
 * set of tasks.
 */
const selectFilteredEntitiesFromSearchCore = createSelector(
  [
    createIdsSelector('tasks', selectScheduledContext, getTasksMapRaw, isFullTask, forTasks),
    createIdsSelector(
      'timeoffs',
      selectScheduledContext,
      getTimeoffsMapRaw,
      isFullTimeoff,
      forTimeoffs,
    ),
    createIdsSelector(
      'loggedTimes',
      selectLoggedTimesContext,
      getLoggedTimesRawMap,
      isFullLoggedTime,
      forLoggedTimes,
    ),
  ],
  toFilteredEntities,
);

/** The ids of the tasks, time off and logged time that pass the filters, to be read only. */
export const getFilteredEntities = (state: SearchedState): FilteredEntities => {
  // The flag lives outside the state, so it is read on each call; inside a memoized selector a
  // change of it could go unnoticed.
  if (isSearchBeyondLimitsOn()) return selectFilteredEntitiesFromSearchResolve(state);
  return (
    selectFilteredEntitiesFromSearchWorkerResults(state) ??
    selectFilteredEntitiesFromSearchCore(state)
  );
};
