import type { Action } from 'redux';
import type { ReduxState } from '../../state/reduxState';
import { getChanges } from '../records/getChanges';
import { createChangeLog } from './createChangeLog';
import { getSliceRecords } from './keepNews';

/**
 * The reducer of a slice that is loaded whole, with a change log that late answers go by. What a list
 * says is no news to them: it shortens notes, and may be from before the change.
 */
export const withChangeLog = <Slice extends keyof ReduxState, Handled extends Action>(
  slice: Slice,
  reduce: (state: ReduxState[Slice] | undefined, action: Handled) => ReduxState[Slice],
  loaded: Handled['type'],
): typeof reduce => {
  const { follow } = createChangeLog(slice, {
    getId: ({ id }: { id: string }) => id,
    getStored: () => undefined,
  });
  return (before, action) => {
    const after = reduce(before, action);
    if (!before || after === before) return after;
    if (action.type === loaded) return follow(before, after, action, []);
    const changes = getChanges(getSliceRecords(before, slice), getSliceRecords(after, slice));
    return follow(
      before,
      after,
      action,
      [...changes.keys()].map((id) => ({ id })),
    );
  };
};
