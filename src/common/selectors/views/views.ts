/*
 * Narrows the stored views to those the user may list, then looks views up in that list alone. An
 * applied view outside the list therefore counts as no current view, and its filters aren't used.
 * isViewApplied reads only the id, so it can be true while getCurrentView gives null.
 */
import { createSelector } from 'reselect';
import { AccountType } from '@/libs/constants/accounts';
import type { View, ViewFilter } from '@/libs/types/view';
import { userCanOnlyViewThemself } from '../../lib/rights/roles';
import { isViewPageAccessibleByMembers } from '../../lib/rights/views';
import type { ReduxState } from '../../state/reduxState';
import { getUser } from '../currentUser/getUser';
import { getCurrentViewId } from './getCurrentViewId';
import { getStoredViews, type ViewsPart } from './viewsSlice';

type State = ReduxState & ViewsPart;

/**
 * One shared array, so that having no filters gives the same reference each time and memoized
 * selectors keep their result.
 */
const NO_FILTERS: readonly ViewFilter[] = [];

/** The saved views that the user may list. */
export const getViewsList = createSelector(
  [getStoredViews, getUser],
  (views, user): readonly View[] => {
    // Account types other than Member get the stored array itself, unfiltered.
    if (user.account_type_id !== AccountType.Member) return views;
    return userCanOnlyViewThemself(user)
      ? views.filter(({ personal }) => personal)
      : views.filter(isViewPageAccessibleByMembers);
  },
);

/** Only a view that the user may list. */
export const getViewById = (state: State, id: number): View | null =>
  getViewsList(state).find((view) => view.id === id) ?? null;

export const getViewsLoadState = ({ views }: ViewsPart) => views?.loadState;

export const getViewsIsLoading = (state: ViewsPart): boolean => {
  const loadState = getViewsLoadState(state);
  // Without the slice loadState is undefined, which counts as not loading.
  return loadState === 'INITIAL' || loadState === 'LOADING';
};

export const getViewsIsLoadingFailed = (state: ViewsPart): boolean =>
  getViewsLoadState(state) === 'LOAD_FAILED';

export const isViewApplied = (state: ViewsPart): boolean => Boolean(getCurrentViewId(state));

export const getCurrentView = (state: State): View | null => {
  const id = getCurrentViewId(state);
  // An id of 0 counts as none, as in isViewApplied.
  return id ? getViewById(state, id) : null;
};

export const getCurrentViewFilters = (state: State): readonly ViewFilter[] =>
  getCurrentView(state)?.filters ?? NO_FILTERS;

export const getCurrentViewContainsMeFilter = createSelector([getCurrentViewFilters], (filters) =>
  filters.some(({ type }) => type === 'me'),
);
