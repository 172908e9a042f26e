import { getField } from '@/libs/utils/records';
import { stringCompare } from '@/libs/utils/stringCompare';
import { createFeedCollector } from './createFeedCollector';
import { createModalCollector } from './createModalCollector';
import { formatItem } from './formatItem/formatItem';
import { makeBaseTitleArgs } from './formatItem/makeBaseTitleArgs';
import { isUpdate } from './formatItem/sides';
import { parseHistory } from './formatItemHistory/parseHistory';
import type { GroupedItem } from './groupedItem';
import { type GivenDictionaries, normalizeDictionaryNames } from './normalizeDictionaryNames';
import { isBatch } from './predicates';
import { reportMalformedRecord } from './reportMalformedRecord';
import type {
  ActivityDictionaries,
  ActivityFeedEntry,
  ActivityFormatOptions,
  ActivityItem,
  ActivityUser,
} from './types';

type Order = 'asc' | 'desc';

type Arguments = {
  /** Cleaned records, also such as were grouped before. */
  items: readonly ActivityItem[];
  dicts: GivenDictionaries;
  /** For the history of one item, where batches count for nothing. */
  isModal?: boolean;
  user: ActivityUser;
  options: ActivityFormatOptions;
  /** Gives each record an entry of its own unless it belongs to a batch. */
  groupBatchOnly?: boolean;
  order?: Order;
};

/** One record without a time would mix up the order of the others. */
const getTime = ({ actioned_timestamp }: ActivityItem) => Number(actioned_timestamp) || 0;

const compareTimes = (order: Order) => (a: ActivityItem, b: ActivityItem) =>
  (order === 'asc' ? 1 : -1) * (getTime(a) - getTime(b));

/** As the service has it, so that records keep their order when they are grouped again. */
const getSentType = (item: ActivityItem) => (isUpdate(item) ? 'update' : item.activity_type);

/** At the same time, by type: the creation that began a batch leads it. */
const compareTypes = (a: ActivityItem, b: ActivityItem) =>
  stringCompare(getSentType(a), getSentType(b));

/** An update that only switches an item off or on is an action of its own. */
const refineActivityType = ({ activity_type, before_data, after_data }: ActivityItem): string => {
  const before = getField(before_data, 'active') ?? null;
  const after = getField(after_data, 'active') ?? null;
  const isToggled = before !== null && after !== null && Number(before) !== Number(after);
  if (activity_type !== 'update' || !isToggled) return activity_type;
  return Number(before) ? 'archive' : 'unarchive';
};

const toBatchEntry = (
  lead: GroupedItem,
  dicts: ActivityDictionaries,
  user: ActivityUser,
): ActivityFeedEntry => ({
  ...lead,
  baseTitleArgs: makeBaseTitleArgs(lead, dicts, false, true, user),
  displayHistory: lead.history.map((item) => [
    { ...item, sharedId: lead.batch_id, shouldRenderItemTitle: true },
  ]),
});

/**
 * The entries of a feed, each with its title and its readable history. A record that can't be read
 * is logged and left out.
 */
export const groupAndFilterActivity = ({
  items,
  dicts: givenDicts,
  isModal = false,
  user,
  options,
  groupBatchOnly = false,
  order = 'desc',
}: Arguments): ActivityFeedEntry[] => {
  const dicts = normalizeDictionaryNames(givenDicts);
  const { entries, add } = isModal
    ? createModalCollector(user)
    : createFeedCollector(user, groupBatchOnly);

  const byTime = compareTimes(order);
  for (const item of items.toSorted((a, b) => byTime(a, b) || compareTypes(a, b))) {
    try {
      const { history = [] } = item;
      // A record's own title says nothing of what an earlier grouping put below it.
      item.history = [];
      item.activity_type = refineActivityType(item);
      add(Object.assign(formatItem({ item, dicts, user }), { history }));
    } catch (error) {
      reportMalformedRecord(item, error);
    }
  }

  // What arrived late belongs between the records of an earlier grouping.
  for (const { history } of entries) history.sort(byTime);

  if (!isModal && entries.length > 0) options.skipIgnoredHistoryItems = true;
  return entries.map((entry) =>
    !isModal && isBatch(entry)
      ? toBatchEntry(entry, dicts, user)
      : Object.assign(entry, {
          displayHistory: parseHistory({ item: entry, dicts }, user, options),
        }),
  );
};
