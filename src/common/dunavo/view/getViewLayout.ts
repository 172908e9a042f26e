import type { ScheduleViewType } from '../../state/appInfo';
import { getScrollbarSize } from '../util/getScrollbarSize';
import { MIN_OWN_DAY_WIDTH } from './viewPreferences';

const SINGLE_USER_HOUR_HEIGHT = 64;
const SIDE_PANEL_WIDTH = 400;
/** What the view of a single person has above its rows. */
const HEADER_HEIGHT = 55;
const OWN_WEEK_PADDING = 61;

type Screen = {
  baseColOffset: number;
  numCols: number;
  numDays: number;
  dayWidth: number;
  hourHeight: number;
  viewType: ScheduleViewType;
  suvWeek: number;
  isTimer: boolean;
  isSingleDay: boolean;
  singleUserView: boolean;
  logMyTimeView: boolean;
  isSidebarOpen: boolean;
  windowWidth: number;
  scrollWrapperHeight: number;
  suvHeight: number;
};

/** Sizes and columns of the view. That of a person's own time is one week as wide as the window. */
export const getViewLayout = (screen: Screen) => {
  const { viewType, singleUserView, suvWeek, numDays } = screen;
  const isScrolled = screen.scrollWrapperHeight <= screen.suvHeight + HEADER_HEIGHT;
  const isSingleUser = singleUserView && (screen.isTimer || viewType === 'people');

  const layout = {
    baseColOffset: screen.baseColOffset,
    numCols: screen.numCols,
    dayWidth: screen.dayWidth,
    hourHeight: isSingleUser ? SINGLE_USER_HOUR_HEIGHT : screen.hourHeight,
    viewType,
    hasVerticalScrollbar: !isSingleUser || isScrolled,
    scrollbarSize: 0,
    availableWidth: 0,
  };
  if (!screen.logMyTimeView) return layout;

  const scrollbarSize = getScrollbarSize();
  const availableWidth =
    screen.windowWidth -
    (isScrolled ? scrollbarSize - 2 : -1) -
    (screen.isSidebarOpen ? SIDE_PANEL_WIDTH : 0);
  const dayWidth = Math.floor((availableWidth - OWN_WEEK_PADDING) / numDays);
  return {
    ...layout,
    baseColOffset: suvWeek,
    numCols: 1,
    dayWidth: screen.isSingleDay ? availableWidth : Math.max(MIN_OWN_DAY_WIDTH, dayWidth),
    viewType: 'people' as const,
    hasVerticalScrollbar: isScrolled,
    scrollbarSize,
    availableWidth,
  };
};
