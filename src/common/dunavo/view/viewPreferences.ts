import type { MergedUser } from '@/libs/types/currentUser';
import { userCanOnlyViewThemself } from '../../lib/rights/roles';
import { getRightLeftHiddenDaysCount } from '../../selectors/currentUser/getRightLeftHiddenDaysCount';

/** Pixels per day, by how much of the calendar the grid shows. */
export const DAY_WIDTH = { MONTH: 27, WEEK: 90, DAY: 245 };
/** No day of a person's own time gets narrower. */
export const MIN_OWN_DAY_WIDTH = 140;

const DAY_WIDTHS = [DAY_WIDTH.DAY, DAY_WIDTH.WEEK, DAY_WIDTH.MONTH];
const COMFORTABLE_HOUR_HEIGHT = 16;
const SPACIOUS_HOUR_HEIGHT = 56;
const HOUR_HEIGHTS = [COMFORTABLE_HOUR_HEIGHT, 8, SPACIOUS_HOUR_HEIGHT];

const getDayWidth = (skedView: unknown, isTimer: boolean): number => {
  if (skedView == null) return DAY_WIDTH.WEEK;
  if (isTimer) return Math.max(MIN_OWN_DAY_WIDTH, Math.floor(window.innerWidth));
  return DAY_WIDTHS[Number(skedView)] ?? DAY_WIDTH.WEEK;
};

const getHourHeight = (skedZoom: unknown, isTimer: boolean): number => {
  if (skedZoom == null) return COMFORTABLE_HOUR_HEIGHT;
  if (isTimer) return SPACIOUS_HOUR_HEIGHT;
  return HOUR_HEIGHTS[Number(skedZoom)] ?? COMFORTABLE_HOUR_HEIGHT;
};

/** How the user wants to see the schedule. */
export const getPrefs = (user: MergedUser, isTimer: boolean) => {
  const { sked_view, sked_zoom, sked_view_type, me_filter } = user.prefs;
  const mondayStart = user.start_work_week === 1;
  return {
    mondayStart,
    ...getRightLeftHiddenDaysCount(user, mondayStart),
    dayWidth: getDayWidth(sked_view, isTimer),
    hourHeight: getHourHeight(sked_zoom, isTimer),
    viewType: sked_view_type || ('people' as const),
    /** Guests have no row of their own. */
    meFilter: Boolean(me_filter && user.people_id),
    forceSingleUserView: userCanOnlyViewThemself(user),
  };
};
