/*
 * Offers the stored time off types as a map, a list and a loaded flag; the list's order rests on
 * objects giving integer keys in ascending order.
 */
import { createSelector } from 'reselect';
import type { TimeoffType } from '@/libs/types/timeoffType';
import type { ReduxState } from '../state/reduxState';

type TimeoffTypesPart = Pick<ReduxState, 'timeoffTypes'>;

export const getTimeoffTypesMap = (state: TimeoffTypesPart) => state.timeoffTypes.timeoffTypes;

/** In ascending id. */
export const getTimeoffTypes = createSelector([getTimeoffTypesMap], (types): TimeoffType[] =>
  Object.values(types),
);

export const getHaveTimeoffTypesBeenLoaded = (state: TimeoffTypesPart) =>
  state.timeoffTypes.loadState === 'LOADED';
