import type { DaySpan } from '@/libs/types/daySpan';
import type { ScheduleChange } from '../../../../types/change';
import type { CellHelpers } from '../../../../types/engine';
import type { ScheduleEntity } from '../../../../types/entities';

/** A change that an edit causes in another record, and that isn't carried out yet. */
export type AssociatedChange = {
  change: ScheduleChange;
  /** New values for the record itself. */
  moved?: Pick<ScheduleEntity, (typeof MOVED_FIELDS)[number]>;
  /** What a time off leaves of the record, which itself stays as it is until that is saved. */
  shortened?: Partial<DaySpan>;
};

/** All that moving a linked task changes. */
export const MOVED_FIELDS = ['start_date', 'end_date', 'length', 'parent_task_id'] as const;

export type AssociatedChangeHelpers = Pick<
  CellHelpers,
  | 'applyChanges'
  | 'unapplyChanges'
  | 'getAssociatedChanges'
  | 'getAssociatedChangesForEntity'
  | 'getFullDayTimeoffAssociatedChanges'
  | 'getLinkedTaskAssociatedChanges'
>;

/** The helpers that associated changes are worked out with. */
export type Operations = Omit<CellHelpers, keyof AssociatedChangeHelpers>;
