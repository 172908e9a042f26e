/*
 * Joins the three load stages with the saved and deleted actions, which are declared beside the
 * timeoffs because they are shared from there.
 */
import type { TimeoffType } from '@/libs/types/timeoffType';
import type { TimeoffTypeDeletedAction, TimeoffTypeSavedAction } from '../timeoffs/actionRecords';
import type * as types from './actionTypes';

export type TimeoffTypesAction =
  | { type: typeof types.TIMEOFF_TYPES_LOAD_START }
  | { type: typeof types.TIMEOFF_TYPES_LOAD_FINISH; timeoffTypes: Record<number, TimeoffType> }
  | { type: typeof types.TIMEOFF_TYPES_LOAD_FAILED }
  | TimeoffTypeSavedAction
  | TimeoffTypeDeletedAction;
