import type { Holiday, HolidayV1 } from '@/libs/types/holiday';
import { RepeatState } from '@/libs/types/repeatState';
import type { RawStatus, Status } from '@/libs/types/status';
import type { PriorityInfo, RawTask, Task } from '@/libs/types/task';
import type { RawTimeoff, Timeoff } from '@/libs/types/timeoff';
import { removeOnlyEmoji } from './emoji';

type Id = string | number;

const toTextId = (id: Id | null | undefined) => (id ? String(id) : (id as '' | null | undefined));

const toClockTime = (time: string | null | undefined) => (time ?? '').slice(0, 5);

// Live updates write the id of a repetition as the record's id, "_" and a number.
const toBaseId = (id: Id) => String(id).split('_', 1).join();

export const formatTaskId = ({ task_id }: { task_id: Id }): string => toBaseId(task_id);

export const formatTimeoffId = ({ timeoff_id }: { timeoff_id: Id }): string => toBaseId(timeoff_id);

export const formatTaskPriority = ({
  priority,
  priority_info,
  people_id,
  people_ids,
}: Pick<RawTask, 'priority' | 'priority_info' | 'people_id' | 'people_ids'>): PriorityInfo => {
  const onlyPerson = people_id || (people_ids?.length === 1 && people_ids[0]);
  return priority && onlyPerson ? { [onlyPerson]: priority } : (priority_info ?? {});
};

/** The store's form of a task that came from the service. */
export const formatTask = (raw: RawTask, formattedId?: string): Task => {
  const task: Task & Record<string, unknown> = {
    action: raw.action,
    billable: raw.billable ? 1 : 0,
    created_by: raw.created_by,
    created: raw.created,
    end_date: raw.end_date,
    ext_calendar_event_id: toTextId(raw.ext_calendar_event_id),
    ext_calendar_event_name: raw.ext_calendar_event_name,
    ext_calendar_id: toTextId(raw.ext_calendar_id),
    ext_calendar_recur_id: toTextId(raw.ext_calendar_recur_id),
    hours: raw.hours,
    integration_status: Number(raw.integration_status ?? 0),
    modified_by: raw.modified_by,
    modified: raw.modified,
    name: removeOnlyEmoji(raw.name || raw.task_name || ''),
    notes_meta: raw.notes_meta ?? null,
    notes: raw.notes || raw.task_notes || '',
    parent_task_id: toTextId(raw.parent_task_id),
    root_task_id: toTextId(raw.root_task_id),
    people_ids: raw.people_id ? [raw.people_id] : (raw.people_ids?.sort() ?? []),
    phase_id: Number(raw.phase_id ?? 0),
    priority_info: formatTaskPriority(raw),
    project_id: raw.project_id,
    repeat_end_date: raw.repeat_end || raw.repeat_end_date || null,
    repeat_state: Number(raw.repeat_state ?? RepeatState.None),
    start_date: raw.start_date,
    start_time: toClockTime(raw.start_time),
    status: raw.status,
    task_id: formattedId ?? String(raw.task_id),
    task_meta_id: raw.task_meta_id,
    data_type: 'full',
    allocation_type: raw.allocation_type,
    instanceCount: 0,
  };
  // A start formats thousands of tasks; a list of each one's fields would take most of that time.
  for (const key in raw) {
    if (!(key in task) && key !== 'people_id' && key !== 'priority') {
      task[key] = raw[key as keyof RawTask];
    }
  }
  return task;
};

/** The store's form of a time off that came from the service. */
export const formatTimeoff = (raw: RawTimeoff, formattedId?: Id): Timeoff => ({
  ...raw,
  end_date: raw.end_date ?? raw.start_date,
  people_ids: raw.people_ids ?? [],
  data_type: 'full',
  timeoff_id: formattedId ? Number(formattedId) : raw.timeoff_id,
  hours: raw.full_day || raw.hours == null ? null : Number(raw.hours),
  start_time: toClockTime(raw.start_time),
  repeat_end_date: 'repeat_end' in raw ? raw.repeat_end : raw.repeat_end_date,
});

/** Moves an older `repeat_end` to its present name; a status without one comes back itself. */
export const formatStatus = (raw: RawStatus): Status => {
  if (!raw.repeat_end) return raw;
  const { repeat_end, ...status } = raw;
  return { ...status, repeat_end_date: repeat_end };
};

type MapHolidayV1ToV3 = {
  (holiday: HolidayV1): Holiday;
  (holiday: HolidayV1 | null | undefined): Holiday | null;
};

export const mapHolidayV1ToV3 = ((holiday: HolidayV1 | null | undefined) =>
  holiday
    ? {
        holiday_id: Number(holiday.holiday_id),
        name: holiday.holiday_name,
        date: holiday.date,
        end_date: holiday.end_date,
      }
    : null) as MapHolidayV1ToV3;

/** Leaves out what is empty: 0, null and the empty text. */
export const toNumberList = (values: readonly (Id | null | undefined)[] | null | undefined) =>
  (values ?? []).filter(Boolean).map(Number);
