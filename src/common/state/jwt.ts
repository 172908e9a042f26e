export type TokenFields = {
  accessToken: string | null;
  refreshToken: string | null;
  /** The company that the tokens belong to. */
  currentCompanyId: number | null;
  /** When the access token expires, in seconds since 1970. */
  expiry: number;
};

export type JwtState = TokenFields & {
  /** How the last renewal stands: absent before the first, null after signing out. */
  loadState?: 'LOADING' | 'LOAD_SUCCESS' | 'LOAD_FAILED' | null;
};
