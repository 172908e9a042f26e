import type { ComponentType, RefObject } from 'react';
import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import type { CellItem, CellItemOf } from '@/common/dunavo/types/cell';
import type { CellStore } from '@/common/dunavo/types/engine';
import type {
  RowLockedDay,
  RowMeta,
  RowNonWorkDay,
  RowOvertime,
} from '@/common/dunavo/types/rowMeta';
import type { ScheduleViewType } from '@/common/state/appInfo';
import type { DatesManager } from '@/libs/dates/DatesManager';
import type { DateText } from '@/libs/types/dateText';
import type { ScheduleActions } from '../../types/ScheduleActions';
import type { CellRecords } from './useCellRecords';

/** What stands in a cell: its own items, and the marks of its row's days. */
export type DrawnItem = CellItem | RowNonWorkDay | RowOvertime | RowLockedDay;

/** What all items of one cell share. `Actions` and `Records` are those of the view that draws it. */
export type CellProps<
  Actions extends ScheduleActions = ScheduleActions,
  Records extends CellRecords = CellRecords,
> = {
  actions: Actions;
  dayWidth: number;
  hourHeight?: number;
  /** The cells of the header have neither a row nor records. */
  row?: ScheduleRow;
  reduxData?: Records;
  /** None for projects. */
  rowMeta?: RowMeta;
  /** Of all rows; only in the header. */
  totalHeight?: number;
  itemsInited?: boolean;
  /** Draws logged time in place of the grid's own item. */
  customLoggedTimeItem?: ComponentType<LoggedTimeItemProps<Actions, Records>>;
  linkedArrowTargetRef?: RefObject<SVGSVGElement | null>;
};

/** What the drawing of one item depends on besides. */
export type ViewProps = {
  viewType?: ScheduleViewType;
  /** The shown day where the view shows one day alone. */
  suvSingleDay?: DateText | null;
  cells?: CellStore;
  /** The cell's outer element. */
  wrapperRef?: RefObject<HTMLElement | null>;
  scrollWrapperRef?: RefObject<HTMLElement | null>;
  /** The element that tooltips stay inside. */
  boundaryRef?: RefObject<HTMLElement | null>;
  printMode?: boolean;
  singleUserView?: boolean;
  logMyTimeView?: boolean;
  /** The timer's day view draws the item. */
  isTimer?: boolean;
  /** Place of the item in its cell. */
  itemIdx?: number;
  /** Of a locked day: an item that begins on it is being made longer or shorter. */
  isEntityResizing?: boolean;
  /** Of overtime: it is there only because an item on its day is being resized. */
  isForced?: boolean;
  dates?: DatesManager;
};

type ItemProps<Item> = { item: Item; dayWidth: number; actions: ScheduleActions };
type WithHours = { hourHeight: number };
type WithRecords = { reduxData: CellRecords };

export type LoggedTimeItemProps<
  Actions extends ScheduleActions = ScheduleActions,
  Records extends CellRecords = CellRecords,
> = ItemProps<CellItemOf<'loggedTime'>> &
  WithHours & { actions: Actions; reduxData: Records; row: ScheduleRow } & Pick<
    CellProps,
    'itemsInited'
  > &
  Pick<ViewProps, 'boundaryRef' | 'suvSingleDay' | 'logMyTimeView' | 'isTimer' | 'itemIdx'>;

export type PlaceholderItemProps = ItemProps<CellItem> &
  WithHours & { fullDay: boolean } & Pick<CellProps, 'reduxData' | 'linkedArrowTargetRef' | 'row'> &
  Pick<ViewProps, 'suvSingleDay' | 'cells' | 'wrapperRef'>;

type BarRefs = Pick<ViewProps, 'boundaryRef' | 'wrapperRef' | 'scrollWrapperRef'>;

export type MilestoneItemProps = ItemProps<CellItemOf<'milestone'>> &
  WithHours &
  WithRecords &
  BarRefs;

export type PhaseItemProps = ItemProps<CellItemOf<'phase'>> & WithHours & BarRefs;

export type StatusItemProps = ItemProps<CellItemOf<'status'>> & {
  user: CellRecords['user'];
} & Pick<ViewProps, 'boundaryRef'>;

export type TimeRangeItemProps = ItemProps<CellItemOf<'timeRange'>> &
  Pick<CellProps, 'totalHeight'> &
  Pick<ViewProps, 'wrapperRef' | 'scrollWrapperRef' | 'singleUserView' | 'dates'>;
