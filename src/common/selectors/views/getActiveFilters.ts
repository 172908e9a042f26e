import { createSelector } from 'reselect';
import type { FilterToken } from '@/libs/types/searchTokens';
import type { ReduxState } from '../../state/reduxState';
import { NO_TASK_NAME } from '../search';
import { getCurrentViewFilters } from './views';

/** Filters saved long ago call tasks without a name so. */
const OLD_NO_TASK_NAME = 'Unnamed';

/** Those of the applied view, then those of the search bar. */
export const getActiveFilters = createSelector(
  [getCurrentViewFilters, (state: Pick<ReduxState, 'search'>) => state.search.filters],
  (viewFilters, searchFilters): readonly FilterToken[] =>
    [...viewFilters, ...searchFilters].map(({ type, val, operator }) => ({
      type,
      val: type === 'task' && val === OLD_NO_TASK_NAME ? NO_TASK_NAME : val,
      operator,
    })),
);
