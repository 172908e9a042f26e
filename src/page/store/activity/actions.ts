import { weakMapMemoize } from 'reselect';
import {
  cleanActivity,
  groupAndFilterActivity,
  removeDupesByItemKey,
} from '@/common/activity-format';
import { activities } from '@/common/api3/activities';
import { logFailure } from '@/common/lib/logFailure';
import { rememberSession } from '@/common/lib/request/sessionCaches';
import { getUser } from '@/common/selectors/currentUser';
import { ACTIVITY_ITEMS_PER_PAGE as itemsPerPage } from '@/libs/constants/activity';
import type { ActivityRecord } from '@/libs/types/activityRecord';
import type {
  ActivityCollectionName,
  ActivityFeedItem,
  ActivityFilter,
  FetchedActivity,
} from '@/page/state/activity';
import type { TimerAppThunk } from '@/page/state/timerAppState';
import { dropNonRecords } from '../dropNonRecords';
import type { ActivityAction, ActivityHaltAction, ActivityPageAction } from './actionRecords';
import {
  ACTIVITY_FETCH_RECEIVED,
  ACTIVITY_FETCHING,
  ACTIVITY_HALT,
  ACTIVITY_SEEN_UPDATE,
  RESET_ACTIVITY,
  UPDATE_ACTIVITY_PAGE,
} from './actionTypes';
import { getTime, keepLatest } from './keepLatest';
import parseFilterForQuery from './parseFilterForQuery';
import { selectActivityDictionaries } from './selectActivityDictionaries';

export * from './actionTypes';

const LAST_PAGE = 1000;
/** A day of a large company pushes tens of thousands; they make no feed longer than this. */
const MOST_PUSHED = 1000;

type ActivityRequest = {
  specialName: ActivityCollectionName;
  /** In place of the filter that the user's rights ask for. */
  specialFilterer?: ActivityFilter;
  /** Asks for the first page again. */
  latest?: boolean;
  /** Begins the collection anew. */
  toClear?: boolean;
  /** Asks for what happened since the latest item. */
  needsLatest?: boolean;
};

type ActivityBatch = {
  items: readonly (ActivityRecord & { unseen?: boolean })[];
  specialName: ActivityCollectionName;
  specialFilterer?: ActivityFilter;
  page: number;
  needsLatest?: boolean;
};

export const updateActivityPage = ({
  page,
  specialName,
}: Omit<ActivityPageAction, 'type'>): ActivityPageAction => ({
  type: UPDATE_ACTIVITY_PAGE,
  page,
  specialName,
});

/** Seen marks are kept nowhere; the feeds go by those that their items bring. */
export const retrieveActivitySeen =
  (): TimerAppThunk<Promise<void>> => async (dispatch, getState) => {
    const { account_id: currentUserAccountId } = getState().currentUser;
    await dispatch<ActivityAction>({ type: ACTIVITY_SEEN_UPDATE, currentUserAccountId });
  };

export const updateSeenActivities =
  (_items: readonly ActivityFeedItem[]): TimerAppThunk<Promise<void>> =>
  async () => {};

const group = weakMapMemoize(groupAndFilterActivity);

/**
 * Adds a batch to its collection. When a full page has nothing to show, it asks for the next one
 * and returns the promise of that request. The records' own data is changed by the formatting.
 */
export const receivedActivity =
  (batch: ActivityBatch): TimerAppThunk<Promise<unknown> | undefined> =>
  (dispatch, getState) => {
    const { items, specialName, specialFilterer, page, needsLatest } = batch;
    const state = getState();
    const { activityCollections, latestActivityTimestamp } = state.activityData;
    const { isFetching, allFetched: known = [] } = activityCollections[specialName] ?? {};
    const records = dropNonRecords(items, 'an activity');
    const hasMore = items.length >= itemsPerPage;

    const activity: FetchedActivity[] = cleanActivity({
      items: records,
      projectsMap: state.projects.projects,
      phasesMap: state.phases.phases,
      timeOffTypesMap: state.timeoffTypes.timeoffTypes,
      statusTypesMap: state.statusTypes.statusTypes,
    });
    const isPushed = needsLatest && !isFetching;
    if (hasMore && activity.length === 0 && !isPushed) {
      dispatch(updateActivityPage({ page: page + 1, specialName }));
      return dispatch(requestActivity({ specialName, specialFilterer }));
    }

    // Of a record that comes again, the known copy takes the place of the new one.
    const merged = removeDupesByItemKey([...activity, ...known], 'activity_id');
    const allFetched = needsLatest
      ? keepLatest(merged, Math.max(known.length, MOST_PUSHED))
      : merged;
    const grouping = {
      items: allFetched,
      dicts: selectActivityDictionaries(state),
      isModal: specialName === 'modal',
      user: getUser(state),
      options: { locale: 'en-US', currency: state.companyPrefs.currency },
    };
    const latest = records.reduce((time, record) => Math.max(time, getTime(record)), 0);
    dispatch<ActivityAction>({
      type: ACTIVITY_FETCH_RECEIVED,
      activity,
      allFetched,
      hasMore,
      page,
      // Worked out when it's read: pushed batches are many, and few are looked at. Nothing in here
      // may refer to `state`, or each batch would keep the whole store as it was before.
      get grouped() {
        return group(grouping);
      },
      specialName,
      needsLatest,
      currentUserAccountId: state.currentUser.account_id,
      ...(latest > (latestActivityTimestamp ?? 0) && { latestActivityTimestamp: latest }),
    });
    return undefined;
  };

/** Fetches a page of a feed. Failures are logged; beyond the last page nothing is asked for. */
export const requestActivity =
  (
    request: ActivityRequest = { specialName: 'mainActivityFeed' },
  ): TimerAppThunk<Promise<ActivityHaltAction | undefined>> =>
  async (dispatch, getState) => {
    const { specialName, specialFilterer, latest, toClear, needsLatest } = request;
    const isSameSession = rememberSession();
    const state = getState();
    const collection = state.activityData.activityCollections[specialName] ?? {};

    await dispatch(retrieveActivitySeen());
    const page = latest || toClear || needsLatest ? 1 : (collection.page ?? 1);
    const filterer = specialFilterer ?? collection.filterer ?? {};
    dispatch<ActivityAction>(
      toClear
        ? { type: RESET_ACTIVITY, specialName, filterer }
        : { type: ACTIVITY_FETCHING, specialName },
    );
    if (page > LAST_PAGE) return dispatch({ type: ACTIVITY_HALT, specialName });

    const hasFilter = specialFilterer && Object.keys(specialFilterer).length > 0;
    try {
      const items = await activities.getActivities({
        page,
        'per-page': itemsPerPage,
        since: (needsLatest && collection.items?.[0]?.actioned_timestamp) || 0,
        ...(hasFilter ? specialFilterer : parseFilterForQuery(state)),
      });
      // The store would take none of it, and a page with nothing to show would come for ever.
      if (!isSameSession()) return undefined;
      await dispatch(receivedActivity({ items, specialName, specialFilterer, page, needsLatest }));
    } catch (error) {
      logFailure('There was an error while fetching activities', error);
      // The logger prints nothing on users' machines.
      console.error(error);
    }
    return undefined;
  };
