/*
 * Cuts the list of a closed category by position alone, so the list must be sorted beforehand.
 */
import type { Candidate, FilterableKey } from './types';

type Cut<Item> = {
  key: FilterableKey;
  /** Active ones first. */
  candidates: Item[];
  expandedCategory?: FilterableKey;
  maxPerCategory: number;
};

const countKept = <Item extends Partial<Candidate>>({
  key,
  candidates,
  maxPerCategory,
}: Cut<Item>): number => {
  if (key === 'people' || key === 'projects') {
    const firstArchived = candidates.findIndex(({ isActive }) => !isActive);
    // With 2 active before 5 archived and a limit of 4, only 2 stay. If none is archived (-1) or
    // all are (0), the limit holds.
    return firstArchived > 0 ? Math.min(firstArchived, maxPerCategory) : maxPerCategory;
  }
  if (key === 'departments') {
    // The last department doesn't lose its first sub-department.
    const parentId = candidates[maxPerCategory]?.parent_id;
    // The first entry to be cut is compared with the last one kept. Without the Boolean test, two
    // undefined ids would pass as parent and child.
    const isParentLast = Boolean(parentId) && parentId === candidates[maxPerCategory - 1]?.id;
    return isParentLast ? maxPerCategory + 1 : maxPerCategory;
  }
  return maxPerCategory;
};

/** What a category shows until the user opens it. */
export const truncateCandidates = <Item extends Partial<Candidate>>(cut: Cut<Item>): Item[] => {
  const { key, candidates, expandedCategory, maxPerCategory } = cut;
  const isWhole = candidates.length <= maxPerCategory || key === expandedCategory;
  return isWhole ? candidates : candidates.slice(0, countKept(cut));
};
