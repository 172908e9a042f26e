import type { DateText } from './dateText';
import type { RepeatState } from './repeatState';

export type Status = {
  status_id: number;
  status_type_id: number;
  /** When empty, the type's name is shown. */
  status_name?: string | null;
  people_id: number;
  start_date: DateText;
  end_date: DateText;
  repeat_state?: RepeatState;
  repeat_end_date?: DateText | null;
  /** The unsaved status that this one takes the place of. */
  replacesTempId?: string | number;
};

/** A status as the service sends it. */
export type RawStatus = Omit<Status, 'replacesTempId'> & {
  repeat_end?: DateText | null;
};
