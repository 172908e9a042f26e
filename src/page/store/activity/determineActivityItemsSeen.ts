import type { ActivityFeedItem, SeenActivities } from '@/page/state/activity';

type Arguments = {
  items?: readonly ActivityFeedItem[];
  /** Without it the items keep the marks that they came with. */
  allSeenItems: SeenActivities | undefined;
  currentUserAccountId: number | string | undefined;
};

/** Marks what the user hasn't seen; their own changes they have. */
const determineActivityItemsSeen = ({
  items = [],
  allSeenItems,
  currentUserAccountId,
}: Arguments) => {
  if (!allSeenItems) return { items, allSeen: true };
  const marked = items.map((item): ActivityFeedItem => {
    const isOwn = String(item.actioned_by.account_id) === String(currentUserAccountId);
    const seenLocalStorage = isOwn || Boolean(allSeenItems[item.activity_id]);
    return { ...item, seenLocalStorage, unseen: !seenLocalStorage };
  });
  return { items: marked, allSeen: true };
};

export default determineActivityItemsSeen;
