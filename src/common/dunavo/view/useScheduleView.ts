/*
 * Puts together the view record that a schedule screen draws from. The preferences come first,
 * since the week start and the hidden days decide the dates, on which the shown week and the
 * columns depend. The store's view type then helps decide whether a single user is shown, and the
 * layout is worked out from these results. Through the refs and setters in the record, the screen
 * hands back its elements, its height and its leave to fetch data.
 */
import { type SetStateAction, useCallback, useLayoutEffect, useRef, useState } from 'react';
import { config } from '@/libs/config/config';
import { useToday } from '@/libs/hooks/useToday';
import { getInitialTimeRange } from '@/libs/timeRange/storedTimeRange';
import type { MergedUser } from '@/libs/types/currentUser';
import { ViravAzePlatform } from '@/libs/types/environment';
import { usePrintContext } from '../../contexts/PrintContext';
import type { LockPeriodDates } from '../../selectors/lockLoggedTime';
import { useDates } from '../Data/useDates';
import type { ScheduleView } from '../ScheduleContext';
import { useSameRecord } from '../util/useSameRecord';
import { useTimeRangeSettings } from '../util/useTimeRangeSettings';
import { getViewLayout } from './getViewLayout';
import { useColumnWindow } from './useColumnWindow';
import { useShownPerson } from './useShownPerson';
import { useShownWeek } from './useShownWeek';
import { useStoreViewType } from './useStoreViewType';
import { useViewPreferences } from './useViewPreferences';
import { useWindowSizes } from './useWindowSizes';

/** The widest window that shows a user without other people single days. */
const MAX_SINGLE_DAY_WIDTH = 740;

const TIMELINE_PATHS = ['/', '/log-time'];
/** Any day can be shown by itself, also one that weeks leave out. */
const WHOLE_WEEK = { leftHiddenDays: 0, rightHiddenDays: 0 };
const NOT_LOCKED: LockPeriodDates = { latest: null, next: null };

export type ScheduleViewProps = {
  user: MergedUser;
  /** The router's. */
  location?: { pathname: string };
  /** Shows the user's own logged time whatever the path. */
  isLogTimeView?: boolean;
  /** Shows one day at a time whatever the window's width. */
  singleDayView?: boolean;
  isSidebarOpen?: boolean;
  isSharedLink?: boolean;
  /** Where the lock stands at first. */
  lockPeriodDates?: LockPeriodDates;
};

/** The view state of one schedule screen, and the hour height that the user has chosen for it. */
export const useScheduleView = ({
  user,
  location: { pathname } = { pathname: '' },
  isLogTimeView = false,
  singleDayView = false,
  isSidebarOpen = false,
  isSharedLink = false,
  lockPeriodDates: initialLockPeriodDates = NOT_LOCKED,
}: ScheduleViewProps) => {
  const isTimer = config.platform === ViravAzePlatform.Desktop;
  const isTimeline = TIMELINE_PATHS.includes(pathname);
  // The flag can turn this on where isTimeline is false; the store's view type then stays as it
  // is.
  const logMyTimeView = isLogTimeView || pathname === '/log-time';

  const scrollWrapperRef = useRef<HTMLElement>(null);
  const boundaryRef = useRef<HTMLElement>(null);
  const cornerRef = useRef<HTMLElement>(null);

  // The plain day-width setter is kept out of the rest, so that the view gets the wrapped one
  // below, which also stops fetching.
  const { prefs, setDayWidth: changeDayWidth, ...preferences } = useViewPreferences(user, isTimer);
  const { forceSingleUserView } = prefs;
  const { mondayStart } = preferences;

  const { windowWidth, scrollWrapperHeight } = useWindowSizes(scrollWrapperRef);
  const [suvHeight, setSuvHeight] = useState(0);
  // A user who sees only themself gets single days at 740 pixels but not at 741; for others only
  // singleDayView counts.
  const isSingleDay = singleDayView || (forceSingleUserView && windowWidth <= MAX_SINGLE_DAY_WIDTH);
  const { leftHiddenDays, rightHiddenDays } = isSingleDay ? WHOLE_WEEK : prefs;
  const dates = useDates(mondayStart, leftHiddenDays, rightHiddenDays);
  const today = useToday();
  const shownWeek = useShownWeek({ dates, companyId: user.cid, isSingleDay });
  const shownPerson = useShownPerson(user);

  const columns = useColumnWindow(dates);
  const storeView = useStoreViewType({
    isTimeline,
    logMyTimeView,
    preferredViewType: prefs.viewType,
  });
  const [isSingleUserChosen, chooseSingleUser] = useState(isTimer);
  // The user's own time wins over the choice, so setSingleUserView(false) does not leave this view
  // there. The me filter counts only while the view type is people.
  const singleUserView =
    isSingleUserChosen ||
    logMyTimeView ||
    (storeView.viewType === 'people' && (prefs.meFilter || forceSingleUserView));

  // Off until the screen turns it on through the view, and off again after each change that the
  // code below guards.
  const [fetchDataEnabled, setFetchDataEnabled] = useState(false);
  // Before the effects of the screen, which may allow it.
  useLayoutEffect(() => {
    if (!isTimeline) setFetchDataEnabled(false);
  }, [isTimeline]);
  const setSingleUserView = useCallback((next: SetStateAction<boolean>) => {
    // Fetching goes off before the switch, so that no render has the new choice with fetching
    // still allowed.
    setFetchDataEnabled(false);
    chooseSingleUser(next);
  }, []);
  const setDayWidth = useCallback(
    (next: SetStateAction<number>) => {
      setFetchDataEnabled(false);
      changeDayWidth(next);
    },
    [changeDayWidth],
  );

  // Worked out on the first render only; a later change of mondayStart leaves the range alone.
  const [timeRange, setTimeRange] = useState(() => getInitialTimeRange(user, mondayStart));
  const [lockPeriodDates, setLockPeriodDates] = useState(initialLockPeriodDates);
  const timeRangeSettings = useTimeRangeSettings();
  const { isPrinting } = usePrintContext();

  // One hidden day at each end gives 5; single days give 7, as WHOLE_WEEK hides none.
  const numDays = 7 - leftHiddenDays - rightHiddenDays;
  // Single-day mode follows the day that is held, not the flag: useShownWeek sets or clears the
  // day in a layout effect, so the two differ for one render after the flag changes.
  const layout = getViewLayout({
    ...columns,
    ...preferences,
    numDays,
    viewType: storeView.viewType,
    suvWeek: shownWeek.suvWeek,
    isTimer,
    isSingleDay: shownWeek.suvSingleDay !== null,
    singleUserView,
    logMyTimeView,
    isSidebarOpen,
    windowWidth,
    scrollWrapperHeight,
    suvHeight,
  });

  const view = useSameRecord<ScheduleView>({
    scrollWrapperRef,
    boundaryRef,
    cornerRef,
    ...columns,
    ...preferences,
    ...shownWeek,
    ...shownPerson,
    ...storeView,
    ...timeRangeSettings,
    ...layout,
    leftHiddenDays,
    rightHiddenDays,
    numDays,
    dates,
    currentWeek: dates.toDescriptor(today)[0],
    today,
    setDayWidth,
    numVisibleWeeks: 0,
    fetchDataEnabled,
    setFetchDataEnabled,
    printMode: isPrinting,
    timeIncrementUnit: null,
    singleUserView,
    setSingleUserView,
    setSuvHeight,
    timeRange,
    setTimeRange,
    lockPeriodDates,
    setLockPeriodDates,
    hasTimeTracking: Number(user.time_tracking) > 0,
    isSharedLink,
    isTimer,
    logTimeView: logMyTimeView || storeView.logTimeViewType,
    logMyTimeView,
  });
  // The layout is spread after the preferences, so an hourHeight in it would replace the chosen
  // one in the view; the chosen one is therefore returned separately.
  return { view, preferredHourHeight: preferences.hourHeight };
};
