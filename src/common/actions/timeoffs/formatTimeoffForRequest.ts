import { asDateText } from '@/libs/dates/asDateText';
import type { DateText, GivenDate } from '@/libs/types/dateText';
import { RepeatState } from '@/libs/types/repeatState';
import { TimeoffStatuses } from '@/libs/types/timeoffStatus';
import type { TimeoffRequest } from '../../api3/timeoffs';
import { getPrioritiesOfPeople } from '../../lib/scheduled/getPrioritiesOfPeople';
import type { EditedTimeoff } from './actionRecords';

/** A time off as the schedule and the editors hold it. */
export type TimeoffToSave = Omit<
  EditedTimeoff,
  'timeoff_id' | 'start_date' | 'end_date' | 'repeat_end_date'
> & {
  timeoff_id?: EditedTimeoff['timeoff_id'];
  start_date: GivenDate;
  end_date: GivenDate;
  repeat_end_date?: GivenDate | null;
  /** On both parts of a time off that is cut in two. */
  isSplitting?: boolean;
};

const toHours = (hours: TimeoffToSave['hours']) => {
  const number = Number.parseFloat(String(hours));
  return Number.isNaN(number) ? null : number;
};

const getRepetition = ({ repeat_state, repeat_end_date }: TimeoffToSave, endDate: DateText) => {
  const repeat_end = repeat_end_date ? asDateText(repeat_end_date) : null;
  if (repeat_end && repeat_end <= endDate) {
    return { repeat_state: RepeatState.None, repeat_end: undefined };
  }
  return { repeat_state, repeat_end };
};

/** Absent fields are left out on the way. */
export const formatTimeoffForRequest = (timeoff: TimeoffToSave): TimeoffRequest => {
  const { full_day, isSplitting, temporaryId } = timeoff;
  const end_date = asDateText(timeoff.end_date);
  return {
    timeoff_type_id: timeoff.timeoff_type_id,
    start_date: asDateText(timeoff.start_date),
    end_date,
    hours: full_day ? undefined : toHours(timeoff.hours),
    timeoff_notes: timeoff.timeoff_notes || '',
    notes_meta: timeoff.notes_meta ?? null,
    priority: timeoff.priority,
    priority_info: getPrioritiesOfPeople(timeoff),
    ...getRepetition(timeoff, end_date),
    full_day: full_day == null ? null : full_day ? 1 : 0,
    people_ids: timeoff.people_ids,
    start_time: timeoff.start_time,
    status: timeoff.status || TimeoffStatuses.APPROVED,
    status_creator_id: timeoff.status_creator_id,
    status_note: timeoff.status_note,
    // Of a time off that is cut in two only the second part is new to the service.
    status_request: isSplitting && temporaryId ? timeoff.status_request : undefined,
  };
};
