import { delay } from '../promise';
import { emptyOnSignOut } from '../request/sessionCaches';
import { OPEN_LIMIT } from './openChanges';

type IsThere = (id: string) => boolean;

/** More than anybody deletes while a request may still arrive late. */
const KEPT = 20;

/** What the person deleted, and what they saw then. */
let deletions: readonly { ids: readonly string[]; wasThere: IsThere }[] = [];
emptyOnSignOut(() => {
  deletions = [];
});

/** Gives what to call when it fails: once it can't come late any more, it counts as not made. */
export const noteDeletion = (ids: readonly string[], wasThere: IsThere): (() => Promise<void>) => {
  const deletion = { ids, wasThere };
  deletions = [...deletions, deletion].slice(-KEPT);
  return async () => {
    await delay(OPEN_LIMIT);
    deletions = deletions.filter((each) => each !== deletion);
  };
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
