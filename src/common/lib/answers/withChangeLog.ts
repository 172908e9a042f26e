import type { ReduxState } from '../../state/reduxState';
import { getChanges } from '../records/getChanges';
import { createChangeLog } from './createChangeLog';
import { getSliceRecords } from './keepNews';

/** The reducer of a slice that is loaded whole, with a change log that late answers go by. */
export const withChangeLog = <Slice extends keyof ReduxState, Handled extends object>(
  slice: Slice,
  reduce: (state: ReduxState[Slice] | undefined, action: Handled) => ReduxState[Slice],
): typeof reduce => {
  const { follow } = createChangeLog(slice, {
    getId: ({ id }: { id: string }) => id,
    getStored: () => undefined,
  });
  return (before, action) => {
    const after = reduce(before, action);
    if (!before || after === before) return after;
    const changes = getChanges(getSliceRecords(before, slice), getSliceRecords(after, slice));
    return follow(
      before,
      after,
      action,
      [...changes.keys()].map((id) => ({ id })),
    );
  };
};
