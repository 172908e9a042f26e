import { findSavedEntries } from '@/common/actions/loggedTimes/findSavedEntries';
import { formatForRequest } from '@/common/actions/loggedTimes/formatForRequest';
import { getFullLoggedTimesList } from '@/common/selectors/loggedTimes';
import { getLoggedTimeHasTimers } from '@/common/selectors/timer';
import type { LoggedTimesMap } from '@/common/state/loggedTimes';
import type { ReduxState } from '@/common/state/reduxState';
import type { NewWork } from './TaskFormValues';

/** Whether the work has got its entry and timer since the press, when `seen` was all there was. */
export const isWorkStarted = (
  state: ReduxState,
  { hours: _, ...work }: NewWork,
  seen: LoggedTimesMap,
): boolean => {
  const isNew = (id: string) => !seen[id] && getLoggedTimeHasTimers(state, id);
  const entries = getFullLoggedTimesList(state);
  return findSavedEntries([formatForRequest(work)], entries, [], isNew) !== undefined;
};
