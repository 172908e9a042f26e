import { shallowEqual } from 'fast-equals';

/** Options of a selector whose list or record stays the one it was while it holds the same. */
export const SAME_WHILE_EQUAL = { memoizeOptions: { resultEqualityCheck: shallowEqual } };
