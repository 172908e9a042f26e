/**
 * Stages of a load; a failed one stays distinct from one never begun.
 */
export type LoadState = 'UNLOADED' | 'LOADING' | 'LOADED' | 'LOAD_FAILED';
