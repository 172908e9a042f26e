import { findSavedEntries } from '@/common/actions/loggedTimes/findSavedEntries';
import { formatForRequest } from '@/common/actions/loggedTimes/formatForRequest';
import { getFullLoggedTimesList } from '@/common/selectors/loggedTimes';
import { getLoggedTimeHasTimers } from '@/common/selectors/timer';
import type { ReduxState } from '@/common/state/reduxState';
import type { UnsentWork } from './TaskFormValues';

/** Whether the work has got its entry and timer since the press. */
export const isWorkStarted = (
  state: ReduxState,
  { hours: _, seen, ...work }: UnsentWork,
): boolean => {
  const isNew = (id: string) => !seen.includes(id) && getLoggedTimeHasTimers(state, id);
  const entries = getFullLoggedTimesList(state);
  return findSavedEntries([formatForRequest(work)], entries, [], isNew) !== undefined;
};
