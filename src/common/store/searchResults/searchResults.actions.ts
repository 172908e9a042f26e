import type { Action } from 'redux';
import type { FoundIds } from './searchResults.selectors';

const createAction = <Payload = void>(type: string) => {
  const create = (payload: Payload) => ({ type, payload });
  const match = (action: Action): action is ReturnType<typeof create> => action.type === type;
  return Object.assign(create, { type, match });
};

export const searchResultsUpdateAction = createAction<FoundIds>('SEARCH_RESULTS_UPDATE');

export const searchResolveStartAction = createAction('SEARCH_START');
