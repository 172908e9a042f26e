/*
 * One reply lists accounts beside a refresh token; the other nests an access token and its expiry
 * under `token`.
 */
import type { AccountEntry } from './accountEntry';

export type TokenReply = {
  accounts: AccountEntry[];
  refresh_token: string;
};

export type AccessTokenReply = {
  token: {
    access_token: string;
    /** Unix seconds. */
    expiry: number;
  };
};
