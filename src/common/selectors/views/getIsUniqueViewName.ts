import { createSelector } from 'reselect';
import type { View } from '@/libs/types/view';
import type { ReduxState } from '../../state/reduxState';
import { getViewsList } from './views';
import type { ViewsPart } from './viewsSlice';

const toNames = (views: readonly View[]): ReadonlySet<string> =>
  new Set(views.map(({ name }) => name.toLowerCase()));

const selectPersonalNames = createSelector([getViewsList], (views) =>
  toNames(views.filter(({ personal }) => personal)),
);

const selectSharedNames = createSelector([getViewsList], (views) =>
  toNames(views.filter(({ personal }) => !personal)),
);

/** Among the views that the user may list; a personal and a shared view may share a name. */
export const getIsUniqueViewName = (
  state: ReduxState & ViewsPart,
  name: string,
  personal: boolean,
): boolean =>
  !(personal ? selectPersonalNames(state) : selectSharedNames(state)).has(name.toLowerCase());
