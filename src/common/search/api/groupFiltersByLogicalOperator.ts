import type {
  SearchResolveAndGroup,
  SearchResolveCondition,
  SearchResolveGroup,
} from '@/libs/types/remoteSearch';

export type ConvertedFilter = {
  /** How the filter joins those before it. */
  logicalOperator: 'and' | 'or';
  /** Null when it asks nothing. */
  filters: SearchResolveCondition[] | null;
};

/** Each "or" begins a group of its own, and what follows belongs to it. */
export const groupFiltersByLogicalOperator = (
  converted: readonly ConvertedFilter[],
): SearchResolveGroup => {
  const groups: SearchResolveAndGroup[] = [];
  let current: SearchResolveAndGroup = { filters: [], logicalOperator: 'and' };
  for (const { logicalOperator, filters } of converted) {
    if (!filters) continue;
    if (logicalOperator === 'or' && current.filters.length > 0) {
      groups.push(current);
      current = { filters: [], logicalOperator: 'and' };
    }
    current.filters.push(...filters);
  }
  if (groups.length === 0) return current;
  return { filters: [...groups, current], logicalOperator: 'or' };
};
