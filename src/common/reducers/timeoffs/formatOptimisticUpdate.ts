/*
 * Builds a full time off record from what the user has just edited, so that it can be shown at
 * once. Listed fields are copied as they are, while the id, people, start time and hours are set
 * after them and so win over the copies.
 */
import type { Timeoff } from '@/libs/types/timeoff';
import type { EditedTimeoff } from '../../actions/timeoffs/actionRecords';
import { formatTimeoffId } from '../../lib/formatters';

/**
 * An edited field that is neither listed here nor set in the result below is dropped. `satisfies`
 * makes the compiler reject a name that `EditedTimeoff` lacks.
 */
const OPTIMISTIC_FIELDS = [
  'created',
  'created_by',
  'full_day',
  'modified',
  'modified_by',
  'priority_info',
  'people_ids',
  'repeat_state',
  'timeoff_id',
  'timeoff_notes',
  'notes_meta',
  'timeoff_tasks',
  'timeoff_type_id',
  'timeoff_type_name',
  'start_date',
  'end_date',
  'repeat_end_date',
  'status',
  'status_request',
  'status_creator_id',
  'status_note',
] as const satisfies readonly (keyof EditedTimeoff)[];

/**
 * A full day has no hours. Otherwise `hours_pd` goes first, but 0 or an empty text there falls
 * through to `hours`: `hours_pd` 0 with `hours` '4' gives 4.
 */
const getEditedHours = ({ full_day, hours, hours_pd }: EditedTimeoff): number | null => {
  const chosen = hours_pd || hours;
  return full_day || chosen == null ? null : Number(chosen);
};

/** The store's form of a local edit until the service's record arrives. */
export const formatTimeoffFieldsFromOptimisticUpdate = (edited: EditedTimeoff): Timeoff => {
  // A field absent from the edit stays absent, rather than being present as undefined.
  const copied = OPTIMISTIC_FIELDS.filter((field) => field in edited);
  const fields = Object.fromEntries(copied.map((field) => [field, edited[field]]));
  const id = formatTimeoffId(edited);
  return {
    ...(fields as Pick<EditedTimeoff, (typeof OPTIMISTIC_FIELDS)[number]>),
    // A repetition is stored as the time off that it repeats.
    timeoff_id: id === String(edited.timeoff_id) ? edited.timeoff_id : Number(id),
    data_type: 'full',
    people_ids: edited.people_ids ?? [],
    start_time: edited.start_time || '',
    hours: getEditedHours(edited),
  };
};
