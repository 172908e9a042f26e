/**
 * Names the account actions; the `accounts/` prefix keeps them apart from actions of other slices.
 */
export const ACCOUNTS_UPDATE = 'accounts/UPDATE';
export const ACCOUNTS_DELETE = 'accounts/DELETE';
export const ACCOUNTS_LOAD_START = 'accounts/LOAD_START';
export const ACCOUNTS_LOAD_FAILED = 'accounts/LOAD_FAILED';
export const ACCOUNTS_LOAD_FINISH = 'accounts/LOAD_FINISH';
