import type { ActivityActor, ActivityRecord } from '@/libs/types/activityRecord';
import type { TitleArgs } from './formatItem/titleArgs';
import type { HistoryChange } from './formatItemHistory/historyChange';

type Id = string | number;

export type NamesById = Record<Id, string | null | undefined>;

/** Names of the caller's records, by id. */
export type ActivityDictionaries = {
  dictAccountIdToName: NamesById;
  dictClientIdToClientName: NamesById;
  dictProjectIdToProjectName: NamesById;
  dictPhaseIdToPhaseName: NamesById;
  dictPeopleIdToName: NamesById;
  dictTimeoffTypeIdToTimeoffTypeName: NamesById;
  dictDepartmentIdToDepartmentName: NamesById;
  dictStatusTypeIdToStatusTypeName: NamesById;
};

export type ActivityFormatOptions = {
  /** For amounts; "en-US" by default. */
  locale?: string;
  /** A currency's code; without one, amounts are plain numbers. */
  currency?: string | null;
  /** Set by the grouping for the main feed. */
  skipIgnoredHistoryItems?: boolean;
};

/** What the texts depend on of the signed-in user. */
export type ActivityUser = {
  start_work_week?: number | string | null;
  timeoff_approvals?: boolean | number | null;
  budget_rights?: boolean | number | null;
};

/** A cleaned record, and what formatting and grouping write on it. */
export type ActivityItem = Omit<ActivityRecord, 'actioned_by' | 'people_id' | 'people_ids'> & {
  /** The same as `_id`. */
  activity_id: string;
  /** With its "#". */
  color: string | null;
  actioned_by: ActivityActor;
  people_id?: Id | (Id | null)[] | null;
  /** A status may name nobody: the list then holds null. */
  people_ids?: (Id | null)[] | null;
  person_name?: string;
  people_name?: string;
  people_name_array?: string[];
  baseTitleArgs?: TitleArgs;
  /** Shown when the entry is expanded. */
  history?: ActivityItem[];
  /** Of a batch's entry: the `item_id` of the batch's first record. */
  rootItemId?: ActivityRecord['item_id'];
};

/** A batch's record within the history of the batch's entry. */
type BatchHistoryItem = ActivityItem & {
  /** The entry's `batch_id`. */
  sharedId: ActivityRecord['batch_id'];
  shouldRenderItemTitle: true;
};

/** One entry of a feed: the lead record of an entity's or a batch's changes. */
export type ActivityFeedEntry = ActivityItem & {
  baseTitleArgs: TitleArgs;
  history: ActivityItem[];
  /** One list for each record of the history with something to show. */
  displayHistory: HistoryChange[][] | BatchHistoryItem[][];
};
