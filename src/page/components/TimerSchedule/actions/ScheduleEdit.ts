import type { RecordChange, RefusedChange } from '@/common/dunavo/types/change';
import type { EntityId } from '@/common/dunavo/types/entities';

/** One change of an edit, with what its maker and the saving note on it. */
export type RecordEdit = Omit<RecordChange, 'id'> & {
  /** A new record gets a temporary one when it is sent. */
  id?: EntityId;
  /** The person in whose row the record was clicked. */
  clickedOnPersonId?: string;

  /** Runs just before the change is sent. */
  optimisticUpdate?: (change: RecordEdit) => void;
  nothingWasChanged?: (change: RecordEdit) => void;
  /** Runs when the user has read of the failure, if this was the only change. */
  onError?: () => void;

  /** The edit of a series, or of a split time off, that loses to this new record what is in it. */
  cutFrom?: RecordEdit;
  /** The only change of its edit, which makes a new record. */
  isDuplication?: boolean;
  /** Of a series. */
  changedFields?: string[];
  isOnlyTaskStatusUpdate?: boolean;
  /** What cutting the series made of such a change, itself included. */
  updates?: RecordEdit[];
  opts?: { isResize: true };
};

export type ScheduleEdit = RecordEdit | RefusedChange;

export const isRecordEdit = (change: ScheduleEdit): change is RecordEdit => change.type !== 'error';

/** Rejects once the edit has been taken back and the user told. */
export type PersistChanges = (changes: ScheduleEdit[]) => Promise<unknown>;
