/*
 * Builds the actions that change the search filters, the placeholder and the navigation project.
 * All but `setPlaceholder` are plain creators that read no state and have no effect until their
 * result is dispatched.
 */
import type { FilterToken } from '@/libs/types/searchTokens';
import type { AppThunk } from '../../state/appThunk';
import type {
  SearchAction,
  SearchAddFiltersAction,
  SearchRemoveFilterAction,
  SearchSetFiltersAction,
} from './actionRecords';
import {
  SEARCH_ADD_FILTERS,
  SEARCH_CLEAR_REMOVED_FILTERS,
  SEARCH_REMOVE_ALL_FILTERS,
  SEARCH_REMOVE_FILTER,
  SEARCH_SERVICE_READY,
  SEARCH_SET_FILTERS,
  SEARCH_SET_NAV_PROJECT,
  SEARCH_SET_PLACEHOLDER,
} from './actionTypes';

/** `editingFilterIndex` is the place of a filter that the first new one takes over. */
export const addFilters = (
  filters: FilterToken[],
  {
    usePushState,
    editingFilterIndex,
  }: Pick<SearchAddFiltersAction, 'editingFilterIndex' | 'usePushState'> = {},
): SearchAddFiltersAction => ({
  type: SEARCH_ADD_FILTERS,
  filters,
  editingFilterIndex,
  usePushState,
});

/**
 * Leaves `removedFilters` unset, although the action's type has room for it.
 */
export const setFilters = (
  filters: FilterToken[],
  { usePushState }: Pick<SearchSetFiltersAction, 'usePushState'> = {},
): SearchSetFiltersAction => ({ type: SEARCH_SET_FILTERS, filters, usePushState });

export const removeFilter = (filter: FilterToken): SearchRemoveFilterAction => ({
  type: SEARCH_REMOVE_FILTER,
  filter,
});

/**
 * `as const` keeps the type literal here and below, so the result fits the `SearchAction` union
 * and narrows by `type`.
 */
export const removeAllFilters = () => ({ type: SEARCH_REMOVE_ALL_FILTERS }) as const;

export const clearRemovedFilters = () => ({ type: SEARCH_CLEAR_REMOVED_FILTERS }) as const;

/**
 * Without an argument the action names no project.
 */
export const setNavProject = (navProject?: number) =>
  ({ type: SEARCH_SET_NAV_PROJECT, navProject }) as const;

/**
 * The creator also carries its `type`, so code that matches actions can compare with
 * `searchServiceReady.type` without calling it.
 */
export const searchServiceReady = Object.assign(() => ({ type: SEARCH_SERVICE_READY }) as const, {
  type: SEARCH_SERVICE_READY,
} as const);

export const setPlaceholder =
  (placeholder: string): AppThunk =>
  (dispatch, getState) => {
    // A placeholder that is already shown dispatches nothing, so callers may repeat it freely
    // without causing store updates.
    if (placeholder === getState().search.placeholder) return;
    dispatch<SearchAction>({ type: SEARCH_SET_PLACEHOLDER, placeholder });
  };
