import type { DateText } from './dateText';
import type { Flag } from './flag';
import type { NotesMeta } from './notesMeta';
import type { EnrichedPerson } from './person';
import type { RepeatState } from './repeatState';
import type { PriorityInfo } from './task';
import type { TimeoffStatus } from './timeoffStatus';
import type { TimeoffType } from './timeoffType';

type SharedTimeoff = {
  timeoff_type_id: number;
  timeoff_type_name?: string;
  start_date: DateText;
  end_date: DateText;
  full_day?: Flag | boolean | null;
  timeoff_notes?: string | null;
  notes_meta?: NotesMeta;
  repeat_state?: RepeatState;
  priority?: number | null;
  priority_info?: PriorityInfo | null;
  status?: TimeoffStatus;
  /** The request for approval. */
  status_request?: unknown;
  status_creator_id?: number | null;
  status_note?: string | null;
  timeoff_tasks?: unknown;
  /** On time off that comes from a region's public holidays. */
  region_holiday_id?: number | null;
  created?: string;
  created_by?: number;
  modified?: string;
  modified_by?: number | null;
};

export type Timeoff = SharedTimeoff & {
  /** A text while the time off is unsaved. */
  timeoff_id: number | string;
  people_ids: number[];
  /** "HH:MM", or empty. */
  start_time: string;
  /** Per day; null for full days. */
  hours: number | null;
  repeat_end_date?: DateText | null;
  data_type: 'full';
  /** The temporary id, on an unsaved time off and on the record that confirms it. */
  createdTs?: string;
  /** The record that this one takes the place of. */
  replacesTempId?: string | number;
  previous?: StoredTimeoff;
};

/** What the search knows of a time off. */
export type TimeoffSearchRow = {
  timeoff_id: number;
  timeoff_type_name: string;
  people_ids: number[];
  data_type: 'search';
};

export type StoredTimeoff = Timeoff | TimeoffSearchRow;

/** With what the store knows of its people and its type. */
export type EnrichedTimeoff = Timeoff & {
  isTimeoff: true;
  /** In the order of `people_ids`; nothing for somebody unknown. */
  peopleItems: (EnrichedPerson | undefined)[];
  /** The first of them. */
  people: EnrichedPerson | undefined;
  timeoffType: Partial<TimeoffType> & { oneOffDays: never[] };
};

/** A time off as the service sends it. */
export type RawTimeoff = SharedTimeoff & {
  timeoff_id: number | string;
  people_ids?: number[];
  start_time?: string | null;
  hours?: number | string | null;
  repeat_end?: DateText | null;
  repeat_end_date?: DateText | null;
};
