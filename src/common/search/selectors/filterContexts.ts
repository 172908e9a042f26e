/*
 * Builds the contexts in which filters look up related records, with a separate selector for
 * people, projects, scheduled work and logged time. Each one gathers just the maps listed for it,
 * so a new context object appears only when one of those changes. A gate in front returns one
 * constant context while neither the "me" filter nor any other is active, which spares the
 * selectors that depend on it.
 */
import { createSelector, createStructuredSelector } from 'reselect';
import { EMPTY_CONTEXT } from '../../reducers/search/emptyContext';
import { getIsLogTimeView } from '../../selectors/appInfo/scheduleView';
import { getClientsMap } from '../../selectors/clients/clientsSlice';
import { getCurrentUserRaw } from '../../selectors/currentUser/currentUserSlice';
import { getDepartments } from '../../selectors/departments';
import type { LocationPart } from '../../selectors/location';
import { getLoggedTimesListRaw } from '../../selectors/loggedTimes';
import { getAccounts, getPeopleMapRaw } from '../../selectors/people/peopleSlice';
import { getPhasesMapRaw } from '../../selectors/phases/phases';
import { getProjectsMapRaw } from '../../selectors/projects/projectsSlice';
import { getMeFilter } from '../../selectors/search';
import { getTasksMapRaw } from '../../selectors/tasks/getTasksList';
import { getTimeoffsMapRaw } from '../../selectors/timeoffs';
import { getTimeoffTypesMap } from '../../selectors/timeoffTypes';
import { getActiveFilters } from '../../selectors/views/getActiveFilters';
import type { ViewsPart } from '../../selectors/views/viewsSlice';
import type { ReduxState } from '../../state/reduxState';
import type { SearchResultsPart } from '../../store/searchResults/searchResults.selectors';
import { selectTaskGroups } from '../context/workTokens';
import type { FilterContext, FilterUser } from '../core/types';
import { getSearchDerivedContext } from './derivedContext';

/** A store may lack the last three slices. */
export type SearchedState = ReduxState & ViewsPart & SearchResultsPart & LocationPart;

/**
 * Picks three fields instead of passing the whole user, so that other changes to the user or the
 * company preferences don't renew every context.
 */
const selectFilterUser = createSelector(
  [
    (state: ReduxState) => getCurrentUserRaw(state).people_id,
    (state: ReduxState) => getCurrentUserRaw(state).account_id,
    (state: ReduxState) => state.companyPrefs.timeoff_approvals,
  ],
  (people_id, account_id, timeoff_approvals): FilterUser => ({
    people_id,
    account_id,
    timeoff_approvals,
  }),
);

/**
 * Whatever is added here becomes a reason to recompute for all four contexts, so parts needed by
 * only some are added further down.
 */
const COMMON_PARTS = {
  user: selectFilterUser,
  me: getMeFilter,
  search: getSearchDerivedContext,
  accounts: getAccounts,
  departments: getDepartments,
  people: getPeopleMapRaw,
  projects: getProjectsMapRaw,
};

const WORK_PARTS = {
  ...COMMON_PARTS,
  clients: getClientsMap,
  phases: getPhasesMapRaw,
  timeoffTypes: getTimeoffTypesMap,
};

/**
 * A single shared object: a literal created on each call would look like a change to memoized
 * selectors. It has no maps of records, so it suits only the case in which there are no filters to
 * evaluate.
 */
const NOTHING_TO_LOOK_UP: FilterContext = {
  user: { timeoff_approvals: false },
  me: false,
  search: EMPTY_CONTEXT,
};

/** Without filters, a change of other records can't change what passes. */
const whileFiltering =
  (selectContext: (state: SearchedState) => FilterContext) =>
  (state: SearchedState): FilterContext =>
    getMeFilter(state) || getActiveFilters(state).length > 0
      ? selectContext(state)
      : NOTHING_TO_LOOK_UP;

/**
 * People are also looked up through their work, so while a filter is active, a change to time off,
 * task groups or logged times renews this context, and so does switching to or from the log time
 * view.
 */
export const selectPeopleContext = whileFiltering(
  createStructuredSelector({
    ...COMMON_PARTS,
    timeoffs: getTimeoffsMapRaw,
    taskGroups: selectTaskGroups,
    loggedTimes: getLoggedTimesListRaw,
    isLogTimeView: getIsLogTimeView,
  }),
);

export const selectProjectsContext = whileFiltering(
  createStructuredSelector({
    ...COMMON_PARTS,
    clients: getClientsMap,
    phases: getPhasesMapRaw,
    tasks: getTasksMapRaw,
    taskGroups: selectTaskGroups,
  }),
);

/** For tasks and time off. */
export const selectScheduledContext = whileFiltering(createStructuredSelector(WORK_PARTS));

/**
 * Takes the tasks map in addition to the parts for scheduled work, so a changed task renews this
 * context, while that map is no input of the scheduled one.
 */
export const selectLoggedTimesContext = whileFiltering(
  createStructuredSelector({ ...WORK_PARTS, tasks: getTasksMapRaw }),
);
