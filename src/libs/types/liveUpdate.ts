import type { ActivityRecord } from './activityRecord';
import type { RawLoggedTime } from './loggedTime';
import type { Milestone } from './milestone';
import type { NotificationRecord } from './notificationRecord';
import type { DateSpan, Project } from './project';
import type { ScheduleChangeResponse } from './scheduleChangeResponse';
import type { RawTask } from './task';
import type { RawTaskMeta } from './taskMeta';
import type { Timer } from './timer';

type Id = number | string;

/** Who caused the pushed change. */
type Author = {
  /** The live-update session of the page that sent the call; empty when it had none. */
  author_uuid?: string;
  admin?: { account_id?: Id };
  /** Set when the change came from outside the service. */
  external_source?: unknown;
};

type OneOrMore<Item> = Item | Item[];

/** Changes of one timer or several. */
export type TimerEvent =
  | { type: 'start' | 'stop'; payload: OneOrMore<Timer & RawLoggedTime> }
  | { type: 'create' | 'edit' | 'delete'; payload: OneOrMore<Timer> }
  /** The service's own doing. Only the id is sure to come. */
  | {
      type: 'flag-long-running' | 'delete-by-association';
      payload: OneOrMore<Pick<Timer, '_id'> & Partial<Timer>>;
    };

/** What another service than the main one tells. */
export type LiveUpdateWithSource = Author & { source: string; event?: TimerEvent };

type BulkResult =
  | (Milestone & { milestone_name?: string | null })[]
  | { department_id: Id; department_name: string }[]
  | { client_id: Id; client_name: string }[];

type ChangedItem =
  | RawTaskMeta
  | { tasks: RawTask[] }
  | { delete: { extCalendarId: Id; extRecurIds?: Id[]; extEventIds?: Id[] } };

/** A change of records, or of the user's notices. */
export type LiveNotification = {
  /** The kind of record, in any case of letters. */
  type?: string;
  /** "update" when absent. */
  action?: string;
  /** A list for several changes that were made at once, the newest first. */
  af_item?: ActivityRecord | ActivityRecord[];
  nf_item?: NotificationRecord;
  nf_ids_seen?: Id[];
  /** Of a change of the schedule, or of several records at once. */
  result?: ScheduleChangeResponse | BulkResult;
  item?: ChangedItem;
  /** Of task names. */
  ids?: Id[];
  project_ids?: Id[];
  projects?: (Pick<Project, 'project_id'> & DateSpan)[];
  holidays?: { count?: number };
};

export type LiveUpdateWithNotification = Author & { notification: LiveNotification };

export type GenericLiveUpdate = LiveUpdateWithSource | LiveUpdateWithNotification;

/** One message of the live-update channel, in either direction. */
export type LiveUpdateFrame<Data = unknown> = { event: string; uuid?: string; data: Data };
