/*
 * Tells from the path and the stored app info which special view is on; a missing slice counts as
 * nothing set.
 */
import type { AppInfoState } from '../../state/appInfo';

import { getLocationPathname, type LocationPart } from '../location';

/** A store may lack the slice. */
type AppInfoPart = { appInfo?: AppInfoState } | undefined;

export const selectIsLogTimeViewType = (state: AppInfoPart): boolean =>
  Boolean(state?.appInfo?.logTimeView);

export const selectScheduleViewType = (state: AppInfoPart) => state?.appInfo?.viewType;

/** Only the project plan shows draft work. */
export const getIsProjectPlanView = (state: AppInfoPart): boolean =>
  selectScheduleViewType(state) === 'projects';

/**
 * '/log-time' is enough by itself, '/' asks the stored flag, and other paths ignore it.
 */
export const getIsLogTimeView = (state: AppInfoPart & LocationPart): boolean => {
  const path = getLocationPathname(state);
  return path === '/log-time' || (path === '/' && selectIsLogTimeViewType(state));
};
