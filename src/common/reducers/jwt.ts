/*
 * Holds the access and refresh tokens with the state of their renewal. Tokens stay in place while
 * a renewal runs or fails, and CLEAR_JWT resets them.
 */
import type { JwtAction } from '../actions/jwt/actionCreators';
import { CLEAR_JWT, GET_JWT, GET_JWT_FAILURE, GET_JWT_SUCCESS } from '../actions/jwt/actionTypes';
import type { JwtState } from '../state/jwt';

const DEFAULT_STATE: JwtState = {
  accessToken: null,
  refreshToken: null,
  currentCompanyId: null,
  expiry: 0,
};

const withLoadState = (state: JwtState, loadState: JwtState['loadState']): JwtState =>
  state.loadState === loadState ? state : { ...state, loadState };

const jwt = (state: JwtState = DEFAULT_STATE, action: JwtAction): JwtState => {
  switch (action.type) {
    case GET_JWT:
      return withLoadState(state, 'LOADING');
    case GET_JWT_SUCCESS: {
      // Takes type off, so that it does not end up in the state.
      const { type, ...tokenFields } = action;
      if (tokenFields.accessToken || tokenFields.refreshToken) {
        return { ...state, ...tokenFields, loadState: 'LOAD_SUCCESS' };
      }
      // An answer without tokens still has to end a running renewal.
      return state.loadState === 'LOADING' ? withLoadState(state, 'LOAD_SUCCESS') : state;
    }
    case GET_JWT_FAILURE:
      return withLoadState(state, 'LOAD_FAILED');
    case CLEAR_JWT:
      // After signing out loadState is null, whereas at the start it is not set.
      return { ...DEFAULT_STATE, loadState: null };
    default:
      return state;
  }
};

export default jwt;
