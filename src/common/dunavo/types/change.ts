import type { DateText } from '@/libs/types/dateText';
import type { DataType, EntityId, ScheduleEntity } from './entities';

/** One change of one record, on its way to the service. */
export type RecordChange = {
  type: DataType;
  /** A temporary id for a record that isn't stored yet. */
  id: EntityId;
  /** The record after the change, as a rule the very one that the entity map holds. */
  entity: ScheduleEntity;
  /** A copy of the record before the edit. */
  originalEntity?: ScheduleEntity;
  /** Which occurrence of a repeating record was dragged. */
  instanceCount?: number;
  isCreate?: boolean;
  /** The record is the second piece of a split. */
  isSplit?: boolean;
  /** Shared by the two changes of one split. */
  undoBatchId?: string;
  trigger?: 'DRAG_ENTITY_STOP';
  /** The record lies wholly under a time off that was placed over it. */
  isRemove?: boolean;
  /** Whether the user may edit the record that a time off was placed over. */
  hasRights?: boolean;
  /** The time off whose placement caused the change. */
  parentAssociation?: ScheduleEntity;
  /** What a time off that was placed over the record leaves of it. */
  start_date?: DateText;
  end_date?: DateText;
  /** A moved task that kept its dates; such a change is never queued. */
  ignore?: boolean;
  /** Taking changes back leaves this one alone. */
  ignoreUnapply?: boolean;
};

/** Tells the host to refuse the whole edit. */
export type RefusedChange = { type: 'error'; error: Error };

export type ScheduleChange = RecordChange | RefusedChange;

export type AssociationOptions = {
  /** Work days by which the record moved, negative to the left. */
  dayDelta?: number;
  /** Leaves the affected records as they are. */
  noMutations?: boolean;
  /** The records that the edit moves by itself. */
  edited?: ReadonlySet<ScheduleEntity>;
  /** The record before the edit: what a time off covered then is no news. */
  former?: ScheduleEntity | undefined;
};
