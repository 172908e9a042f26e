import {
  LOGGED_TIME_BULK_CREATED,
  LOGGED_TIME_CREATED,
} from '../../../actions/loggedTimes/actionTypes';
import {
  SEARCH_ADD_FILTERS,
  SEARCH_CLEAR_REMOVED_FILTERS,
  SEARCH_REMOVE_ALL_FILTERS,
  SEARCH_REMOVE_FILTER,
  SEARCH_SET_FILTERS,
} from '../../../actions/search/actionTypes';
import { CREATE_TASK_SUCCESS, SPLIT_TASK } from '../../../actions/tasks/actionTypes';
import { CREATE_TIMEOFF_SUCCESS } from '../../../actions/timeoffs/actionTypes';
import { VIEW_APPLIED, VIEW_UNAPPLY } from '../../../actions/views/actionTypes';
import { searchResolveStartAction } from '../../../store/searchResults/searchResults.actions';

/** After these the filters may be others. */
export const listenedActions: readonly string[] = [
  SEARCH_ADD_FILTERS,
  SEARCH_CLEAR_REMOVED_FILTERS,
  SEARCH_REMOVE_ALL_FILTERS,
  SEARCH_REMOVE_FILTER,
  SEARCH_SET_FILTERS,
  VIEW_APPLIED,
  VIEW_UNAPPLY,
  searchResolveStartAction.type,
];

/**
 * The page shows a new record before the service knows whether it passes the filters. If it
 * doesn't, the results there stay as they are and no update tells it.
 */
export const listenedActionsForResolveRevalidation: readonly string[] = [
  CREATE_TASK_SUCCESS,
  SPLIT_TASK,
  CREATE_TIMEOFF_SUCCESS,
  LOGGED_TIME_BULK_CREATED,
  LOGGED_TIME_CREATED,
];
