import { emptyOnSignOut } from '../request/sessionCaches';

type IsThere = (id: string) => boolean;

/** More than anybody deletes while a request may still arrive late. */
const KEPT = 20;

/** What the person deleted, and what they saw then. */
let deletions: readonly { ids: readonly string[]; wasThere: IsThere }[] = [];
emptyOnSignOut(() => {
  deletions = [];
});

export const noteDeletion = (ids: readonly string[], wasThere: IsThere): void => {
  deletions = [...deletions, { ids, wasThere }].slice(-KEPT);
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
  const deletion = deletions.findLast(({ ids }) => counted.every((id) => ids.includes(id)));
  return deletion ? !late.some(deletion.wasThere) : counted.every(isThere);
};
