import { createContext, type Dispatch, type RefObject, type SetStateAction } from 'react';
import type { DatesManager } from '@/libs/dates/DatesManager';
import { useSafeContext } from '@/libs/hooks/useSafeContext';
import type { DisabledTimeRange, TimeRange } from '@/libs/timeRange/storedTimeRange';
import type { DateText } from '@/libs/types/dateText';
import type { LockPeriodDates } from '../selectors/lockLoggedTime';
import type { ScheduleViewType } from '../state/appInfo';
import type { RowMetas } from './Data/rowMetas/RowMetas';
import type { CellsWrapper } from './types/reducer';
import type { useTimeRangeSettings } from './util/useTimeRangeSettings';

type Setter<Value> = Dispatch<SetStateAction<Value>>;

/** How one schedule screen shows its rows. Columns are weeks, sizes pixels; "suv" is the view of a single person. */
export type ScheduleView = {
  /** The elements are missing until a screen attaches them. */
  scrollWrapperRef: RefObject<HTMLElement | null>;
  boundaryRef: RefObject<HTMLElement | null>;
  cornerRef: RefObject<HTMLElement | null>;

  /** The first column of the grid, and how many there are. */
  baseColOffset: number;
  setBaseColOffset: Setter<number>;
  numCols: number;
  setNumCols: Setter<number>;

  leftHiddenDays: number;
  rightHiddenDays: number;
  /** Visible days of a week. */
  numDays: number;
  mondayStart: boolean;
  setMondayStart: Setter<boolean>;
  dates: DatesManager;
  currentWeek: number;
  today: DateText;

  dayWidth: number;
  setDayWidth: Setter<number>;
  hourHeight: number;
  setHourHeight: Setter<number>;
  hasVerticalScrollbar: boolean;
  /** These two are 0 but in the view of the user's own logged time. */
  scrollbarSize: number;
  availableWidth: number;
  /** How many week columns share one row height; 0 leaves it to the cells. */
  numVisibleWeeks: number;

  /** Whether the grid may load what comes into sight. */
  fetchDataEnabled: boolean;
  setFetchDataEnabled: Setter<boolean>;
  viewType: ScheduleViewType;
  setViewType: (viewType: ScheduleViewType) => void;
  printMode: boolean;
  timeIncrementUnit: null;

  singleUserView: boolean;
  setSingleUserView: Setter<boolean>;
  suvWeek: number;
  /** Takes no updater; nor does `setSuvPersonId`. */
  setSuvWeek: (week: number) => void;
  suvPersonId: number | null;
  setSuvPersonId: (personId: number | null) => void;
  /** The shown day; null unless the view shows single days. */
  suvSingleDay: DateText | null;
  /** Also shows the day's week. */
  setSuvSingleDay: (day: DateText | null) => void;
  setSuvHeight: Setter<number>;

  timeRange: DisabledTimeRange | TimeRange;
  setTimeRange: Setter<DisabledTimeRange | TimeRange>;
  lockPeriodDates: LockPeriodDates;
  setLockPeriodDates: Setter<LockPeriodDates>;

  hasTimeTracking: boolean;
  isSharedLink: boolean;
  isTimer: boolean;
  /** Whether logged time is shown: the user's own (`logMyTimeView`), or by choice (`logTimeViewType`). */
  logTimeView: boolean;
  logMyTimeView: boolean;
  logTimeViewType: boolean;
  setLogTimeViewType: (isLogTimeView: boolean) => void;
} & ReturnType<typeof useTimeRangeSettings>;

export type ScheduleContextValue = ScheduleView & {
  rowMetas: RowMetas;
  /** Its cells change in place; the context's value is then another one. */
  cellsWrapper: CellsWrapper;
};

export const ScheduleContext = createContext<ScheduleContextValue | null>(null);

export const useScheduleContext = (): ScheduleContextValue =>
  useSafeContext(ScheduleContext, 'ScheduleContext');
