export { getJWTAccessToken } from '../../lib/request/tokens/getJWTAccessToken';
export { setJWTAccessToken } from '../../lib/request/tokens/setJWTAccessToken';
export { clearJWT, fetchedJWT } from './actionCreators';
export { CLEAR_JWT, GET_JWT, GET_JWT_FAILURE, GET_JWT_SUCCESS } from './actionTypes';
