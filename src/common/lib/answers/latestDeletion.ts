import { emptyOnSignOut } from '../request/sessionCaches';

type IsThere = (id: string) => boolean;

/** What the person deleted last, and what they saw then. */
let latest: { ids: readonly string[]; wasThere: IsThere } | undefined;
emptyOnSignOut(() => {
  latest = undefined;
});

export const noteDeletion = (ids: readonly string[], wasThere: IsThere): void => {
  latest = { ids, wasThere };
};

/**
 * Whether records that came late are one too many beside the equal ones that count. Who deletes one of
 * two that they see keeps the other; who deletes the only one wants none.
 */
export const areTooMany = (
  late: readonly string[],
  counted: readonly string[],
  isThere: IsThere,
): boolean => {
  const deletion = latest;
  return deletion && counted.every((id) => deletion.ids.includes(id))
    ? !late.some(deletion.wasThere)
    : counted.every(isThere);
};
