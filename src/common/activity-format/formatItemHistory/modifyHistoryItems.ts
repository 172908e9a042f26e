/*
 * Turns one history record into its list of field changes, each with a finished phrase. Both sides
 * are first copied and put into words by processData, and the later steps work on those copies.
 * The fields come from the old side, so one that stands only in the new data is not told. Each
 * field that passes the filter is paired, prettified by getNextPrevData, given a template by
 * getWording and written by makePrettyPhrase, in that order, since each step needs the result
 * before it.
 */
import type { ActivityData } from '@/libs/types/activityRecord';
import { formatActivityType } from '../formatItem/formatActivityType';
import { refineActionName } from '../formatItem/refineActionName';
import { isBulkOp } from '../predicates';
import type {
  ActivityDictionaries,
  ActivityFormatOptions,
  ActivityItem,
  ActivityUser,
} from '../types';
import { fieldWasChanged } from './fieldWasChanged';
import { getHistoryIgnoreKeys, getIgnoreKeys } from './getIgnoreKeys';
import { getKeyLabel } from './getKeyAliases';
import { getNextPrevData } from './getNextPrevData';
import { getPeopleName } from './getPeopleName';
import { getSortedKeysForBulkUpdate } from './getSortedKeysForBulkUpdate';
import type { HistoryChange, NextPrevData } from './historyChange';
import { makePrettyPhrase } from './makePrettyPhrase';
import { processData } from './processData';
import { shouldSkipField } from './shouldSkipField';

type HistoryRecord = {
  hist: ActivityItem;
  dicts: ActivityDictionaries;
  user: ActivityUser;
  /** Whether it is the last one of its entry's history. */
  isLast: boolean;
  options: ActivityFormatOptions;
};

const getTemplate = ({ nextPrettier, prevPrettier }: NextPrevData): HistoryChange['template'] => {
  // Goes by the shown values, not the raw ones, so anything falsy counts as empty: hours 0, then 8
  // is 'adding', and two empty sides get no template.
  if (nextPrettier) return prevPrettier ? 'fromTo' : 'adding';
  return prevPrettier ? 'removing' : undefined;
};

/** How the change of the field is told. */
const getWording = (
  fieldKey: string,
  type: string,
  nextPrevData: NextPrevData,
  { dictPeopleIdToName }: ActivityDictionaries,
): Partial<HistoryChange> => {
  switch (fieldKey) {
    case 'people_ids':
      return {
        prevPeopleName: getPeopleName({ id: nextPrevData.prev, dictPeopleIdToName }),
        nextPeopleName: getPeopleName({ id: nextPrevData.next, dictPeopleIdToName }),
        template: 'personUpdate',
        prettierKey: 'Assignee',
      };
    case 'root_task_id':
    case 'parent_task_id':
      // No label is needed: makePrettyPhrase has fixed phrases for these two and writes nothing
      // for this template.
      return { template: 'usePrettyPhrase' };
    default:
      return { template: getTemplate(nextPrevData), prettierKey: getKeyLabel(type, fieldKey) };
  }
};

/**
 * A budget can't be formatted without its type, so both travel as one object, in the shape that
 * getNextPrevData reads.
 */
const getPair = (fieldKey: string, prev: ActivityData, next: ActivityData) =>
  fieldKey === 'budget'
    ? ([
        { value: prev.budget, budget_type: prev.budget_type },
        { value: next.budget, budget_type: next.budget_type },
      ] as const)
    : ([prev[fieldKey], next[fieldKey]] as const);

/** The shown changes of one history record; false where there are none. */
export const modifyHistoryItems = ({
  hist,
  dicts,
  user,
  isLast,
  options,
}: HistoryRecord): HistoryChange[] | false => {
  const { item_type, activity_type, actioned_by } = hist;
  const isBulk = isBulkOp(hist);
  if (activity_type !== 'update' && !isBulk) return false;

  // shouldSkipField compares status labels, so the codes must be replaced before the filter runs.
  const next = processData({ data: hist.after_data, item_type, dicts, user });
  const prev = processData({ data: hist.before_data, item_type, dicts, user });
  // What a bulk operation replaced isn't known: no status doesn't mean the usual one there.
  if (isBulk && 'status' in prev) prev.status = null;

  const ignored = getIgnoreKeys(item_type, user, options, hist.before_data);
  const ignoredFromHistory = getHistoryIgnoreKeys(item_type, user);
  const displayActivity = refineActionName(formatActivityType(hist, user), item_type);
  // Only the last record of a bulk entry adds the names, so that several records don't repeat the
  // same projects or people.
  const fieldKeys = isBulk
    ? getSortedKeysForBulkUpdate(prev, isLast, activity_type)
    : Object.keys(prev);

  // Ignored names must be listed in lower case, since keys are lowered for the lookup. Mind the
  // order of the sides: fieldWasChanged takes the new one first, shouldSkipField the old one.
  const changes = fieldKeys
    .filter(
      (fieldKey) =>
        !ignored.includes(fieldKey.toLowerCase()) &&
        fieldWasChanged(next[fieldKey], prev[fieldKey], fieldKey) &&
        !shouldSkipField(fieldKey, item_type, prev, next, user),
    )
    .map((fieldKey): HistoryChange => {
      const pair = getPair(fieldKey, prev, next);
      const nextPrevData = getNextPrevData(pair, fieldKey, hist.dictionary, options);
      const wording = getWording(fieldKey, item_type, nextPrevData, dicts);
      return {
        fieldKey,
        nextPrevData,
        type: item_type,
        displayActivity,
        ignoreFromHistory: ignoredFromHistory.includes(fieldKey.toLowerCase()),
        sharedId: hist.activity_id,
        actionedById: actioned_by.account_id,
        actionedByName: actioned_by.name,
        actionedTimestamp: hist.actioned_timestamp,
        activityType: activity_type,
        ...wording,
        prettyPhrase: makePrettyPhrase({ fieldKey, nextPrevData, ...wording }),
      };
    });
  // False instead of an empty list lets parseHistory drop the record.
  return changes.length > 0 && changes;
};
