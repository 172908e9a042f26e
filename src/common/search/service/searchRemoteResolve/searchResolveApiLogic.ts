/*
 * Wraps the resolve request as a promise actor; null passes the input type but rejects before any
 * request.
 */
import { fromPromise } from 'xstate';
import { resolveApi } from '../../api/resolveApi';
import type { SearchResolveOutput, SearchResolveParams } from '../../api/types';

export const searchResolveApiLogic = fromPromise<SearchResolveOutput, SearchResolveParams | null>(
  async ({ input }) => {
    if (!input) throw new Error("Shouldn't enter with a null value");
    return resolveApi(input);
  },
);
