export const GET_JWT = 'jwt/GET_JWT';
export const GET_JWT_SUCCESS = 'jwt/GET_JWT_SUCCESS';
export const GET_JWT_FAILURE = 'jwt/GET_JWT_FAILURE';
/** Signing out: every slice of the store starts anew. */
export const CLEAR_JWT = 'jwt/CLEAR_JWT';
