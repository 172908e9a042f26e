/*
 * Describes the change of a record as a live update for connected pages. `changeUpdate` takes the
 * record before and after, works out the action, and wraps an activity entry in a notification.
 * Both states pass through `toRow`, which renames fields to the change log's columns, while the
 * ids of people and projects are read from the record as it was given.
 */
import type { ActivityRecord } from '@/libs/types/activityRecord';
import type { LiveUpdateWithNotification } from '@/libs/types/liveUpdate';

/** The kinds of record whose changes are pushed, by their names in live updates. */
export type Entity =
  | 'client'
  | 'company'
  | 'department'
  | 'holidays'
  | 'logged_time'
  | 'milestones'
  | 'oneoff_days'
  | 'people'
  | 'phase'
  | 'project'
  | 'status'
  | 'status_type_co'
  | 'task'
  | 'timeoff'
  | 'timeoff_type';

type Fields = Record<string, unknown>;

// The change log keeps rows under their older column names, not under those of the API.
const COLUMNS: Partial<Record<Entity, Record<string, string>>> = {
  client: { name: 'client_name' },
  department: { name: 'department_name' },
  holidays: { name: 'holiday_name' },
  milestones: { name: 'milestone_name' },
  people: { email: 'email_1', name: 'first_name', notes: 'people_desc' },
  phase: { budget_total: 'budget', name: 'phase_name' },
  project: {
    all_pms_schedule: 'common',
    budget_total: 'budget',
    name: 'project_name',
    notes: 'project_desc',
    project_manager: 'creator_id',
  },
  task: {
    created_by: 'creator_id',
    name: 'task_name',
    notes: 'task_notes',
    repeat_end_date: 'repeat_end',
  },
};

const toRow = (entity: Entity, record: object): Fields => {
  const columns = COLUMNS[entity] ?? {};
  const row: Fields = Object.fromEntries(
    Object.entries(record).map(([field, value]) => [columns[field] ?? field, value]),
  );
  // Work hours go into the log as JSON text: null becomes 'null', and an absent field stays absent
  // except for people, who get 'null' below.
  if ('work_days_hours' in row) row.work_days_hours = JSON.stringify(row.work_days_hours);
  if (entity !== 'people') return row;
  // Tags are cut down to their names, so [{ name: 'Design' }] becomes ['Design'], and anything but
  // an array becomes [].
  return {
    ...row,
    work_days_hours: row.work_days_hours ?? 'null',
    tags: Array.isArray(row.tags) ? row.tags.map(({ name }: { name: string }) => name) : [],
  };
};

export type Change = {
  entity: Entity;
  id: string | number;
  /** Absent for a new record. */
  before?: object | undefined;
  /** Absent for a deleted record. */
  after?: object | undefined;
};

/**
 * `after` is looked at first: with both states it is an update, with `after` alone a create, and
 * without `after` a delete.
 */
const actionOf = ({ before, after }: Change) => (after ? (before ? 'update' : 'create') : 'delete');

type Actor = { account_id: number; name: string };

const makeActivity = (change: Change, actor: Actor): ActivityRecord => {
  const { entity, id, before, after } = change;
  // A deleted record has no `after`, so its ids come from `before`. Object() turns undefined into
  // {}, which keeps the destructuring from throwing when both are absent.
  const { people_id, people_ids, project_id }: Fields = Object(after ?? before);
  return {
    _id: crypto.randomUUID(),
    item_type: entity,
    item_id: id,
    activity_type: actionOf(change),
    before_data: before ? toRow(entity, before) : null,
    after_data: after ? toRow(entity, after) : null,
    actioned_by: { account_id: actor.account_id, name: actor.name, avatar: null },
    actioned_timestamp: Date.now(),
    people_id: typeof people_id === 'number' ? people_id : null,
    people_ids: Array.isArray(people_ids) ? people_ids : null,
    project_id: typeof project_id === 'number' ? project_id : null,
  };
};

/** The live update that tells of a change. */
export const changeUpdate = (change: Change, actor: Actor) =>
  ({
    notification: {
      type: change.entity,
      action: actionOf(change),
      af_item: makeActivity(change, actor),
    },
  }) satisfies LiveUpdateWithNotification;
