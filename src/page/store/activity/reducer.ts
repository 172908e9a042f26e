/*
 * Keeps the named activity feeds and the marks of what the user has seen. Each change of a feed
 * goes through `changeCollection`, which lays new fields over the old ones and leaves the other
 * feeds alone. A received batch is stored with a getter for `items`: the items are matched with
 * the seen marks when first read, and the result is memoized. Updating the marks goes over all
 * feeds and works their items out at once if there are marks to apply.
 */
import { weakMapMemoize } from 'reselect';
import type {
  ActivityCollection,
  ActivityCollectionName,
  ActivityState,
} from '@/page/state/activity';
import type { ActivityAction, ActivityReceivedAction, ActivitySeenAction } from './actionRecords';
import {
  ACTIVITY_FETCH_RECEIVED,
  ACTIVITY_FETCHING,
  ACTIVITY_SEEN_UPDATE,
  RESET_ACTIVITY,
  UPDATE_ACTIVITY_PAGE,
} from './actionTypes';
import determineActivityItemsSeen from './determineActivityItemsSeen';

const DEFAULT_STATE: ActivityState = {
  activityCollections: {},
  seen: {},
  visible: true,
  latestActivityTimestamp: null,
};

/** Copies the fields unread: `items` may be worked out when somebody reads it. */
const changeCollection = (
  state: ActivityState,
  name: ActivityCollectionName,
  changes: ActivityCollection,
): ActivityState => {
  const { activityCollections } = state;
  // A spread of the collection would run the `items` getter on every change, while descriptors
  // carry the getter over as it is. The later descriptors win, so `changes` replaces fields of the
  // same name, and a feed that isn't there yet starts empty.
  const changed = Object.defineProperties<ActivityCollection>(
    {},
    {
      ...Object.getOwnPropertyDescriptors(activityCollections[name] ?? {}),
      ...Object.getOwnPropertyDescriptors(changes),
    },
  );
  return { ...state, activityCollections: { ...activityCollections, [name]: changed } };
};

type Receipt = { action: ActivityReceivedAction; seen: ActivityState['seen'] };

/**
 * The memo is keyed weakly by the receipt object. Copies of the getter share one receipt and so
 * one result, which can be collected together with it.
 */
const getItems = weakMapMemoize(
  ({ action: { grouped, currentUserAccountId }, seen }: Receipt) =>
    determineActivityItemsSeen({ items: grouped, allSeenItems: seen, currentUserAccountId }).items,
);

const receive = (state: ActivityState, action: ActivityReceivedAction): ActivityState => {
  const { specialName, hasMore, allFetched } = action;
  // The default stands in for undefined only: a null in the action replaces the stored timestamp.
  const { latestActivityTimestamp = state.latestActivityTimestamp } = action;
  // The getter closes over this small object and not over `state`; otherwise each feed would keep
  // the whole former state alive, and that one the state before it.
  const receipt: Receipt = { action, seen: state.seen };
  const received = changeCollection(state, specialName, {
    isFetching: false,
    hasMore,
    allFetched,
    get items() {
      return getItems(receipt);
    },
    allSeen: true,
    initialFetchComplete: true,
  });
  return { ...received, latestActivityTimestamp };
};

const markSeen = (
  state: ActivityState,
  { seen, currentUserAccountId }: ActivitySeenAction,
): ActivityState => {
  // Each round builds on the feeds marked so far; the items are still read from the untouched
  // `state`.
  let marked = state;
  for (const key of Object.keys(state.activityCollections)) {
    const name = key as ActivityCollectionName;
    const collection = state.activityCollections[name] ?? {};
    // Whoever reads the items has them grouped; without marks to write they may stay unread.
    const changes =
      !seen && 'items' in collection
        ? { allSeen: true }
        : determineActivityItemsSeen({
            items: collection.items,
            allSeenItems: seen,
            currentUserAccountId,
          });
    marked = changeCollection(marked, name, changes);
  }
  return { ...marked, seen };
};

const activity = (state: ActivityState = DEFAULT_STATE, action: ActivityAction): ActivityState => {
  switch (action.type) {
    case ACTIVITY_FETCHING:
      return changeCollection(state, action.specialName, { isFetching: true });
    case ACTIVITY_FETCH_RECEIVED:
      return receive(state, action);
    case RESET_ACTIVITY: {
      const { specialName } = action;
      // `items` is not among these fields, so the present ones stay until the next batch is
      // received.
      return changeCollection(state, specialName, {
        isFetching: false,
        filterer: action.filterer ?? state.activityCollections[specialName]?.filterer,
        allFetched: [],
        page: 1,
        initialFetchComplete: false,
        initialTotal: null,
        halted: false,
      });
    }
    case UPDATE_ACTIVITY_PAGE:
      return changeCollection(state, action.specialName, { page: action.page });
    case ACTIVITY_SEEN_UPDATE:
      return markSeen(state, action);
    default:
      return state;
  }
};

export default activity;
