import { asDateText } from '@/libs/dates/asDateText';
import type { GivenDate } from '@/libs/types/dateText';
import { RepeatState } from '@/libs/types/repeatState';
import type { Status } from '@/libs/types/status';
import type { StatusRequest } from '../../api3/statuses';

/** A status as the schedule and the editors hold it. */
export type StatusToSave = Partial<Omit<Status, 'start_date' | 'end_date' | 'repeat_end_date'>> & {
  start_date: GivenDate;
  end_date: GivenDate;
  repeat_end_date?: GivenDate | null;
  /** Counts in place of `status_name`. */
  name?: string;
  /** Holds the one person where `people_id` is missing. */
  people_ids?: number[];
};

export const getPeopleIdFromStatus = ({
  people_id,
  people_ids,
}: Pick<StatusToSave, 'people_id' | 'people_ids'>): number | undefined =>
  people_id || people_ids?.[0];

export const getApiModel = (status: StatusToSave): StatusRequest => {
  const end_date = asDateText(status.end_date);
  const repeat_end = status.repeat_end_date ? asDateText(status.repeat_end_date) : null;
  const endsAtOnce = repeat_end !== null && repeat_end <= end_date;
  return {
    start_date: asDateText(status.start_date),
    end_date,
    status_name: status.name || status.status_name,
    status_type_id: status.status_type_id,
    repeat_state: endsAtOnce ? RepeatState.None : status.repeat_state,
    people_id: getPeopleIdFromStatus(status),
    repeat_end: endsAtOnce ? null : repeat_end,
    ...(status.status_id && { status_id: status.status_id }),
  };
};
