import type { TimeoffType } from '@/libs/types/timeoffType';
import type { TimeoffTypeDeletedAction, TimeoffTypeSavedAction } from '../timeoffs/actionRecords';
import type {
  TIMEOFF_TYPES_LOAD_FAILED,
  TIMEOFF_TYPES_LOAD_FINISH,
  TIMEOFF_TYPES_LOAD_START,
} from './actionTypes';

export type TimeoffTypesAction =
  | { type: typeof TIMEOFF_TYPES_LOAD_START }
  | { type: typeof TIMEOFF_TYPES_LOAD_FINISH; timeoffTypes: Record<number, TimeoffType> }
  | { type: typeof TIMEOFF_TYPES_LOAD_FAILED }
  | TimeoffTypeSavedAction
  | TimeoffTypeDeletedAction;
