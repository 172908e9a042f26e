/*
 * Builds the records that set the view; `as const` keeps each `type` a literal, which tells them
 * apart.
 */
import type { ScheduleViewType } from '../../state/appInfo';

import { SET_LOG_TIME_VIEW, SET_VIEW_TYPE } from './actionTypes';

export const setLogTimeViewAction = (isLogTimeView: boolean) =>
  ({ type: SET_LOG_TIME_VIEW, payload: isLogTimeView }) as const;

export const setViewTypeAction = (viewType: ScheduleViewType) =>
  ({ type: SET_VIEW_TYPE, payload: viewType }) as const;
