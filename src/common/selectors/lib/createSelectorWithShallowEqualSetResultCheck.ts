import { createSelectorCreator, weakMapMemoize } from 'reselect';

export const isShallowEqualSet = <Member>(a: ReadonlySet<Member>, b: ReadonlySet<Member>) => {
  if (a.size !== b.size) return false;
  for (const member of a) if (!b.has(member)) return false;
  return true;
};

/** As `createSelector`; a new set with the members of the one before gives way to that one. */
export const createSelectorWithShallowEqualSetResultCheck = createSelectorCreator({
  memoize: weakMapMemoize,
  memoizeOptions: {
    resultEqualityCheck: (a: unknown, b: unknown) =>
      a instanceof Set && b instanceof Set && isShallowEqualSet(a, b),
  },
});
