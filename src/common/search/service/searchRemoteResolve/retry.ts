/** Milliseconds by which each further attempt waits longer. */
export const RETRY_BASE_TIMEOUT = 500;
