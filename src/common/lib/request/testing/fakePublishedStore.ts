import { type Action, applyMiddleware, legacy_createStore } from 'redux';
import { thunk } from 'redux-thunk';
import type { JwtAction } from '../../../actions/jwt/actionCreators';
import { CLEAR_JWT } from '../../../actions/jwt/actionTypes';
import reduceJwt from '../../../reducers/jwt';
import type { JwtState } from '../../../state/jwt';
import { publishStore } from '../../pageStore/publishedStore';
import type { TokenStoreState } from '../tokens/types';

const SIGNED_OUT = { accessToken: null, refreshToken: null, currentCompanyId: null, expiry: 0 };

/** Publishes a store of the slices that the request layer reads; `actions` records its actions. */
export const fakePublishedStore = (
  jwt: Partial<JwtState> = {},
  currentUser: TokenStoreState['currentUser'] = {},
) => {
  const actions: JwtAction[] = [];
  const initial: TokenStoreState = { jwt: { ...SIGNED_OUT, ...jwt }, currentUser };
  const reduce = (state: TokenStoreState = initial, action: Action): TokenStoreState => {
    const known = action as JwtAction;
    if (!action.type.startsWith('@@redux')) actions.push(known);
    return {
      jwt: reduceJwt(state.jwt, known),
      currentUser: action.type === CLEAR_JWT ? {} : state.currentUser,
    };
  };
  const store = legacy_createStore(reduce, applyMiddleware(thunk));
  publishStore<TokenStoreState>(store);
  return { actions, dispatch: store.dispatch, getState: store.getState };
};
