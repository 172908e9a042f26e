/*
 * True for the context state 'LOADED' alone; any other state gives false.
 */
import type { ReduxState } from '../state/reduxState';

export const selectIsSearchContextLoaded = ({ search }: Pick<ReduxState, 'search'>): boolean =>
  search.contextState === 'LOADED';
