import type { DateText } from '@/libs/types/dateText';
import type { DataType, EntityByType, EntityId } from './entities';

/** "person-12", "logged_time-12", "project-3" or "top". */
export type RowId = string;

/** Row id, ":" and week column. */
export type CellKey = `${string}:${number}`;

/** `WORK_DAY`, `NON_WORK_DAY`, or the id of the full-day time off that takes the day. */
export type DayMarker = EntityId;

type CommonItemFields = {
  cellKey: CellKey;
  /** Some kinds of markers have none. */
  rowId?: RowId;
  /** Unique within the cell. */
  key: string;
  /** Visible index of the first day. */
  x: number;
  /** In visible days. */
  w: number;
  /** In hours from the cell's top; only with `h`. */
  y?: number;
  /** In hours; missing where the item fills its days. */
  h?: number;
  /** Whether the record's first or last day is in sight. */
  isStart?: boolean;
  isEnd?: boolean;
  isPlaceholder?: boolean;
  /** Place in the stacking order. */
  sortIdx?: number;
  /** Of an item in a log-time row. */
  date?: DateText;
  isInLockPeriod?: boolean;
  /** The drawn element. */
  _boxRef?: unknown;
};

/** Marks an extra work day in a log-time row; it stands for no record. */
export type NoEntity = Record<string, never>;

type LoggedTimeItemFields = {
  /** The item offers a scheduled task for logging. */
  isTaskReference?: boolean;
  canEdit?: boolean;
  /** The item is a logged entry. */
  isTimer?: boolean;
  hasActiveTimer?: boolean;
};

export type CellItemOf<Type extends DataType> = CommonItemFields & {
  type: Type;
  entity: Type extends 'oneOff' ? EntityByType[Type] | NoEntity : EntityByType[Type];
} & (Type extends 'oneOff' ? { entityId?: EntityId } : { entityId: EntityId }) &
  (Type extends 'loggedTime' ? LoggedTimeItemFields : unknown);

/** One record in one week of a row. `type` tells the kind of its `entity`. */
export type CellItem = { [Type in DataType]: CellItemOf<Type> }[DataType];

/** Records that mark a day of the header row. */
export type DayHighlight = EntityByType['holiday' | 'timeoff' | 'milestone'];

/** One row in one week. */
export type Cell = {
  colIdx: number;
  rowId: RowId;
  items: CellItem[];
  /** Week columns of the row that have to be drawn with this one. */
  dependsOnCols: number[];
  /** In hours. */
  height: number;
  /** One for each visible day; empty for project rows and the header. */
  workDays: DayMarker[];
  /** Scheduled hours of each visible day, in person and log-time rows. */
  dayHours?: number[];
  /** Logged hours of each visible day, in log-time rows. */
  loggedHours?: number[];
  /** By visible index, in the header row. */
  highlights?: (DayHighlight[] | undefined)[];
};
