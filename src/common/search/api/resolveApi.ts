import { search } from '../../api3/search';
import { PERSON_RELATED_TYPES } from '../helpers/constants';
import { isOr } from '../helpers/operators';
import { convertFilterTokenToSearchResolveQuery } from './convertFilterTokenToSearchResolveQuery';
import { convertResolveResultsToSearchResults } from './convertResolveResultsToSearchResults';
import {
  type ConvertedFilter,
  groupFiltersByLogicalOperator,
} from './groupFiltersByLogicalOperator';
import type { SearchResolveOutput, SearchResolveParams } from './types';

/** Lets the service find what passes the filters, and keep an eye on it from then on. */
export const resolveApi = async ({
  filters,
  context,
  user,
}: SearchResolveParams): Promise<SearchResolveOutput> => {
  // Who looks at their own things only has no use for filters by people.
  const isMe = filters.some(({ type }) => type === 'me');
  const asked = isMe ? filters.filter(({ type }) => !PERSON_RELATED_TYPES.includes(type)) : filters;
  const converted = await Promise.all(
    asked.map(
      async (filter): Promise<ConvertedFilter> => ({
        logicalOperator: isOr(filter.operator) ? 'or' : 'and',
        filters: await convertFilterTokenToSearchResolveQuery(filter, user),
      }),
    ),
  );
  const query = groupFiltersByLogicalOperator(converted);
  const { contextId, result } = await search.resolve({ query, context });
  return { contextId, result: convertResolveResultsToSearchResults(result) };
};
