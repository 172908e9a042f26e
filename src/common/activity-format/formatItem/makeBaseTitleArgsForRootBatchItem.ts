/*
 * Titles a batch by its size and kind, as in "3 tasks", with no link or dates.
 */
import type { ActivityItem, ActivityUser } from '../types';
import { formatActivityType } from './formatActivityType';
import { getPostfix } from './getPostfix';
import { refineActionName } from './refineActionName';
import { getTargetLabel } from './targetLabels';
import type { TitleArgs } from './titleArgs';

/** The title of a whole batch. */
export const makeBaseTitleArgsForRootBatchItem = (
  data: ActivityItem,
  user: ActivityUser,
): TitleArgs => {
  const { item_type, actioned_by, batch_size, history = [] } = data;
  // A size of 0 or none falls back on the number of history entries; if that is 0 too, the label
  // stands without a count.
  const count = batch_size || history.length;
  const label = getTargetLabel(item_type, count);
  return {
    actionBy: actioned_by.name,
    actionLabel: refineActionName(formatActivityType(data, user), item_type),
    actionTarget: count > 0 ? `${count} ${label}` : label,
    postFix: getPostfix(data, true),
  };
};
