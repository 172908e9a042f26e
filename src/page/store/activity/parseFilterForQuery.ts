import { getAccessRights } from '@/common/selectors/currentUser';
import type { ActivityFilter } from '@/page/state/activity';
import type { TimerAppState } from '@/page/state/timerAppState';

/** What the request of a feed is narrowed to by the user's rights. */
const parseFilterForQuery = (state: TimerAppState): ActivityFilter => {
  const { viewOnlyPeopleId } = getAccessRights(state);
  return viewOnlyPeopleId ? { 'people-ids': viewOnlyPeopleId } : {};
};

export default parseFilterForQuery;
