/*
 * Normalises the repeat fields of a record, returning the same object if it truly repeats and a
 * changed copy otherwise.
 */
import { asDateText } from '@/libs/dates/asDateText';
import type { GivenDate } from '@/libs/types/dateText';
import { RepeatState } from '@/libs/types/repeatState';

type Repeatable = {
  end_date: GivenDate;
  repeat_state?: RepeatState | null;
  repeat_end_date?: GivenDate | null;
};

/** A record whose repetitions would end with its own days doesn't repeat. */
export const cleanUpRepeatState = <Entity extends Repeatable>(record: Entity): Entity => {
  const { end_date, repeat_state, repeat_end_date } = record;
  // An end on the same day counts too: days and repetitions both ending 2024-05-10 mean no repeat.
  // Without a repeat end date the record goes on repeating.
  const endsAtOnce = repeat_end_date && asDateText(repeat_end_date) <= asDateText(end_date);
  if (repeat_state && !endsAtOnce) return record;
  return { ...record, repeat_state: RepeatState.None, repeat_end_date: null };
};
