/*
 * Pure yes-or-no checks on a single activity record, each asking only for the fields it reads, so
 * a partial record will do.
 */
import type { ActivityRecord } from '@/libs/types/activityRecord';

type RecordPart<Field extends keyof ActivityRecord> = Pick<ActivityRecord, Field>;

/**
 * The keys count by presence, not by value: `before_data` of { parent_task_id: null } makes a
 * task's update a linked one. The truth check has to come first, since `in` throws on null.
 */
const isLinkedTaskUpdate = ({
  item_type,
  activity_type,
  before_data,
}: RecordPart<'item_type' | 'activity_type' | 'before_data'>) =>
  item_type === 'task' &&
  activity_type === 'update' &&
  !!before_data &&
  ('root_task_id' in before_data || 'parent_task_id' in before_data);

/** Whether the record belongs to a batch; the updates of linked tasks stand for themselves. */
export const isBatch = (
  record: RecordPart<'batch_id' | 'item_type' | 'activity_type' | 'before_data'>,
): boolean => !!record.batch_id && !isLinkedTaskUpdate(record);

/**
 * A caller's own list replaces the two defaults rather than adding to them.
 */
export const isBulkOp = (
  record: RecordPart<'activity_type'>,
  ops: string[] = ['bulk_update', 'bulk_delete'],
): boolean => ops.includes(record.activity_type);

export const isImport = (record: RecordPart<'activity_mode'>): boolean =>
  record.activity_mode === 'import';

export const isSplitInsertReplace = ({ activity_mode }: RecordPart<'activity_mode'>): boolean =>
  activity_mode === 'split' || activity_mode === 'insert' || activity_mode === 'replace';
