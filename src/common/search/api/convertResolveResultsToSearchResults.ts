/*
 * Renames the kinds in a resolve result to the store's own and turns each list of ids into a set.
 * Keys without a counterpart in the store are left out.
 */
import type { SearchResolveResult } from '@/libs/types/remoteSearch';
import type { FoundIds } from '../../store/searchResults/searchResults.selectors';
import { RESOLVE_RESULT_TO_SEARCH_RESULT } from './remoteTypes';

type Kind = keyof SearchResolveResult;

/** The store keeps the ids of tasks and time off as text. */
const TEXT_ID_KINDS: ReadonlySet<Kind> = new Set<Kind>(['task', 'timeOff']);

/**
 * Checks own keys only, so an inherited name such as 'toString' doesn't pass for a kind.
 */
const isKind = (key: string): key is Kind => Object.hasOwn(RESOLVE_RESULT_TO_SEARCH_RESULT, key);

export const convertResolveResultsToSearchResults = (result: SearchResolveResult): FoundIds =>
  Object.fromEntries(
    Object.keys(result)
      .filter(isKind)
      .map((kind) => {
        // A kind without a list gives an empty set. Task ids [12] become a set of '12', since a
        // set would not find the text '12' among numbers.
        const ids: readonly (number | string)[] = result[kind] ?? [];
        return [
          RESOLVE_RESULT_TO_SEARCH_RESULT[kind],
          new Set(TEXT_ID_KINDS.has(kind) ? ids.map(String) : ids),
        ];
      }),
  );
