import type { DatesManager } from '@/libs/dates/DatesManager';
import type { DateText } from '@/libs/types/dateText';
import type { DaySpan } from '@/libs/types/daySpan';
import type { RowMetas } from '../Data/rowMetas/RowMetas';
import type { BiMap } from '../util/BiMap';
import type { Cell, CellItem, CellKey, DayMarker, RowId } from './cell';
import type { AssociationOptions, RecordChange, ScheduleChange } from './change';
import type { DataType, EntityId, EntityMaps, ScheduleEntity } from './entities';
import type { HelperData } from './helperData';
import type { BulkLoad, SingleLoad } from './load';
import type { LockedUntil } from './rowMeta';

/** Record ids with the cells that the records stand in. */
export type Bimaps = Record<DataType | 'timer', BiMap<EntityId, CellKey>>;

/** The height in hours of each row, by row id and first week column of a block. */
export type HeightTable = Record<RowId, Record<number, { maxHeight: number } | undefined>>;

/** Vertical slots of a project's milestones and phases, by sort key. */
export type ProjectRowSortData = Record<string, number>;

/** What one rebuild hands to every builder that it runs. */
export type BuildOptions = {
  /** Marks the cells stale instead of building them. */
  lazyProcessing?: boolean;
  dataTypesAffected?: Partial<Record<DataType, boolean>>;
  /** Orders the pieces of a split as the record stood before. */
  useSplitSort?: boolean;
  /** By task id: the last person cell of the rebuild that holds the task. */
  lastAffectedCellKeyByTaskId?: Readonly<Record<string, CellKey>>;
};

/** Builds the cells of a store, as the view stands at that moment. */
export type CellBuilder = {
  /** Week columns that share one row height. */
  numVisibleWeeks: number;
  /** Marks the cells of the tasks that have waited for somebody to look at the key's row. */
  linkTasks(key: CellKey): void;
  /** Whether team holidays give the row a cell in a week for which it has no record. */
  hasHolidays(key: CellKey): boolean;
  /** The next read builds the cell anew. */
  mark(cells: CellStore, key: CellKey, options?: BuildOptions): void;
  /** Fills the new cell. */
  build(cells: CellStore, key: CellKey, cell: Cell, options: BuildOptions): void;
  /** Builds the marked cells now, and works out each row height once. */
  buildMarked(cells: CellStore, keys: Iterable<CellKey>): void;
};

/**
 * The cells of one engine, each under its key; to read one that is stale builds it first. The store
 * is changed in place: readers follow its stamps.
 */
export interface CellStore {
  [key: CellKey]: Cell | undefined;
  /** All seven record kinds have been loaded once. */
  _allLoaded: boolean;
  _heights: HeightTable;
  _heightsUpdatedAt: number;
  _helperData: HelperData;
  _helpers: StoreHelpers;
  _lastUpdatedAt: number;
  /** The last build that touched tasks, time off or logged time. */
  _lastUpdatedInsightsSourceAt?: number;
  _loadedTypes: Partial<Record<DataType, boolean>>;
  /** By project id; missing entries are made when they are needed. */
  _projectRowSortData: Record<string, ProjectRowSortData | undefined>;
  _fetchedRanges?: readonly number[];
  _builder?: CellBuilder;
  /** The next read runs `rebuild` first. Who only asks for the work days gets the given ones. */
  _markAsStale(key: CellKey, rebuild: () => void, workDays?: readonly DayMarker[]): void;
  /** The same for many cells, at less cost: each is marked when it is first asked for. */
  _markOnceRead(keys: Iterable<CellKey>, options: BuildOptions): void;
  _subscribeToHeightsUpdate(listener: (stamp: number) => void): () => void;
  _emitHeightsUpdate(stamp: number): void;
  /** Without `revalidate`, the cell as it was built last. */
  _getCell(key: CellKey, revalidate?: boolean): Cell | undefined;
  /** Every key that was written or marked, in the order of their first time. */
  _getCellKeys(): ReadonlySet<CellKey>;
  /** Those that a stale cell will have. Cells that were serialised have no such operation. */
  _getWorkDays?(key: CellKey): readonly DayMarker[] | undefined;
}

type Person = Pick<ScheduleEntity, 'people_id' | 'people_ids'>;
type PeopleSpan = Person & DaySpan;

/** What the engine knows of a scheduled record's place in the calendar. */
export interface CellHelpers {
  loadData(cells: CellStore, action: SingleLoad): void;
  loadBulkData(cells: CellStore, action: BulkLoad): void;
  isWorkDay(cells: CellStore, rowId: RowId, day: DateText, ignoreTimeoff?: ScheduleEntity): boolean;
  /** Whether an extra work day, or logged time, makes the day a work day. */
  isOneOffDay(
    oneOffIds: readonly EntityId[],
    loggedTimeIds: readonly EntityId[],
    day: DateText,
  ): boolean;
  isEntityFullDayTimeoff(entity: ScheduleEntity): boolean;
  isFullDayTimeoff(cells: CellStore, rowId: RowId, day: DateText): boolean;
  calcEntityStartDate(cells: CellStore, rowId: RowId, entity: ScheduleEntity): DateText;
  calcEntityEndDate(cells: CellStore, rowId: RowId, entity: ScheduleEntity): DateText;
  /** In work days. */
  calcEntityLength(cells: CellStore, rowId: RowId, entity: ScheduleEntity): number;
  calcEntityTotalHours(
    cells: CellStore,
    task: ScheduleEntity,
  ): { totalHours: number; hoursByPerson: Record<number, number> };
  firstWorkDay(
    cells: CellStore,
    rowId: RowId,
    colIdx: number,
    ignoreTimeoff?: ScheduleEntity,
  ): DateText;
  /** The nearest work day, the start included; fails beyond the person's employment. */
  findWorkDay(
    cells: CellStore,
    rowId: RowId,
    start: DateText,
    direction: 'L' | 'R',
    ignoreTimeoff?: ScheduleEntity,
    logTimeView?: boolean,
    entity?: ScheduleEntity,
    lockPeriodDates?: LockedUntil,
  ): DateText;
  getApplicableCellKeys(entity: ScheduleEntity | null | undefined): CellKey[];
  calcHeight(cells: CellStore, rowId: RowId, boundaryCol: number): void;
  buildCells(cells: CellStore, keys: Iterable<CellKey>, options?: BuildOptions): void;
  /** Fills the new cell that stands under the key. */
  buildCell(cells: CellStore, key: CellKey, options: BuildOptions): Cell;
  cellBuilder: CellBuilder;
  /** Items that share a day with the item, itself included, from top to bottom. */
  getOverlappingItems(cell: Cell | undefined, item: CellItem): CellItem[];
  getPriority(rowId: RowId, entity: ScheduleEntity): number;
  setPriority(rowId: RowId, entity: ScheduleEntity, priority: number): void;
  /** Both give the keys of the cells to rebuild. */
  unapplyChanges(changes: readonly ScheduleChange[]): CellKey[];
  applyChanges(
    cells: CellStore,
    cellKeys: readonly CellKey[],
    entity: ScheduleEntity,
    pendingChanges: ScheduleChange[],
    options?: AssociationOptions,
  ): CellKey[];
  /** Of all people on all days, days off left out; infinite when there is no work day. */
  getMinWorkHoursInRange(entity: PeopleSpan): number;
  /** How many days of work the hours per day come to. */
  getTotalDaysInRange(
    range: PeopleSpan & { hours_pd: number; ignoreTimeoff?: ScheduleEntity; cells?: CellStore },
  ): number;
  hasVaryingWorkHoursInRange(entity: PeopleSpan): boolean;
  /** Both ends count. */
  countNonWorks(
    cells: CellStore,
    rowId: RowId,
    start: DateText,
    end: DateText,
    ignoreTimeoff?: ScheduleEntity,
  ): number;
  overlapsFullDayTimeoff(cells: CellStore, entity: ScheduleEntity): boolean;
  overlapsEntity(cells: CellStore, entity: ScheduleEntity): boolean;
  intersectsRepeatingEntity(cells: CellStore, entity: ScheduleEntity): boolean;
  intersectsMultiAssignEntity(cells: CellStore, entity: ScheduleEntity): boolean;
  /** The end doesn't count. */
  countWorkDays(
    cells: CellStore,
    rowId: RowId,
    start: DateText,
    end: DateText,
    ignoreTimeoff?: ScheduleEntity,
  ): number;
  /** The start never counts; fails beyond the person's employment. */
  findNthWorkDay(
    cells: CellStore,
    rowId: RowId,
    start: DateText,
    delta: number,
    ignoreTimeoff?: ScheduleEntity,
  ): DateText;
  /** The record itself, then a copy for each repetition; the same list until they change. */
  getAllInstances<Entity extends ScheduleEntity>(entity: Entity): Entity[];
  createRepeatInstances(entity: ScheduleEntity): void;
  getRepeatInstances(entity: ScheduleEntity): DaySpan[];
  /** What the edit of the record would change in others. */
  getAssociatedChangesForEntity(
    cells: CellStore,
    entity: ScheduleEntity,
    options?: AssociationOptions,
  ): ScheduleChange[];
  /** Whether the cell's builder measures the task's length where it isn't known. */
  shouldComputeTaskLength(
    cellKey: CellKey,
    task: Pick<ScheduleEntity, 'task_id'>,
    options: BuildOptions,
  ): boolean;
  /**
   * These three change the other records at once, but not yet their cells; `unapplyChanges` takes it
   * back.
   */
  getAssociatedChanges(
    cells: CellStore,
    cellKeys: readonly CellKey[],
    entity: ScheduleEntity,
    options?: AssociationOptions,
  ): ScheduleChange[];
  getLinkedTaskAssociatedChanges(
    cells: CellStore,
    task: ScheduleEntity,
    dayDelta: number,
  ): ScheduleChange[];
  getFullDayTimeoffAssociatedChanges(
    cells: CellStore,
    cellKeys: readonly CellKey[],
    timeoff: ScheduleEntity,
    options?: AssociationOptions,
  ): ScheduleChange[];
}

/** The helpers that take the same arguments on the store. */
export type SharedHelpers = Pick<
  CellHelpers,
  | 'isWorkDay'
  | 'isEntityFullDayTimeoff'
  | 'isFullDayTimeoff'
  | 'calcEntityLength'
  | 'calcEntityStartDate'
  | 'calcEntityEndDate'
  | 'calcEntityTotalHours'
  | 'getMinWorkHoursInRange'
  | 'getTotalDaysInRange'
  | 'hasVaryingWorkHoursInRange'
  | 'overlapsFullDayTimeoff'
  | 'overlapsEntity'
  | 'getAssociatedChangesForEntity'
  | 'createRepeatInstances'
  | 'getRepeatInstances'
  | 'getAllInstances'
  | 'countWorkDays'
>;

/** What forms and the schedule's host do with the cells, past the reducer. */
export type StoreHelpers = SharedHelpers & {
  loadChanges(changes: readonly RecordChange[]): void;
  /** Extra work days that count before they are saved. */
  loadTentativeChanges(changes: readonly RecordChange[]): void;
  undoTentativeChanges(): void;
  /** Hands them over for saving, as soon as one is needed. */
  getTentativeChanges(
    isNeeded?: (change: RecordChange) => boolean,
  ): readonly RecordChange[] | undefined;
  intersectsRepeatingEntity(change: RecordChange): boolean;
  intersectsMultiAssignEntity(change: RecordChange): boolean;
  /** Adds to the list of the one change that it is given. */
  addAssociatedChanges(changes: ScheduleChange[], options?: AssociationOptions): void;
  isOneOffDay(cellKey: CellKey, day: DateText): boolean;
  getCurrentSelection(): ScheduleEntity | undefined;
  getLinkParent(item: CellItem): CellItem | undefined;
  getLinkSourceItem(item: CellItem): CellItem | undefined;
  getLinkTargetItem(item: CellItem): CellItem | undefined;
  processChunk(cellKeys: readonly CellKey[]): void;
};

/** What one engine is made of, and the view that it serves. */
export type EngineProps = {
  dates: DatesManager;
  maps: EntityMaps;
  bimaps: Bimaps;
  rowMetas: RowMetas;
  /** Days hidden at the start and at the end of every week. */
  leftHiddenDays: number;
  rightHiddenDays: number;
  /** Week columns that share one row height. */
  numVisibleWeeks: number;
  /** Pixels per hour. */
  hourHeight: number;
  singleUserView: boolean;
  suvSingleDay: DateText | null;
  logTimeView: boolean;
  timeIncrementUnit: number | null;
  lockPeriodDates?: LockedUntil;
  hasTimeTracking: boolean;
};

/** What the builders use of the helpers. */
export type BuilderFunctions = Pick<
  CellHelpers,
  | 'calcEntityLength'
  | 'getAllInstances'
  | 'getPriority'
  | 'isWorkDay'
  | 'getApplicableCellKeys'
  | 'isOneOffDay'
  | 'shouldComputeTaskLength'
> & {
  /** Day numbers of the cell's first and last visible day. `w` is 0 or less out of sight. */
  getHorizontalDimensions(
    entity: Pick<ScheduleEntity, 'start_date' | 'end_date'>,
    firstCellDay: number,
    lastCellDay: number,
  ): { x: number; w: number };
  /** Whether two items of a cell share a visible day. */
  overlaps(a: Pick<CellItem, 'x' | 'w'>, b: Pick<CellItem, 'x' | 'w'>): boolean;
  /** The calendar without regard to extra work days and time off. */
  isLoggedTimeWorkDay(cells: CellStore, rowId: RowId, day: DateText): boolean;
};
