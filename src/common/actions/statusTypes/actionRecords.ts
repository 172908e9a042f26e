import type { StatusType } from '@/libs/types/statusType';
import type * as types from './actionTypes';

export type StatusTypesAction =
  | { type: typeof types.STATUS_TYPES_LOAD_START }
  | { type: typeof types.STATUS_TYPES_LOAD_FINISH; statusTypes: Record<string, StatusType> }
  | { type: typeof types.STATUS_TYPES_LOAD_FAILED }
  | { type: typeof types.STATUS_TYPE_UPDATED; statusType?: StatusType; isLiveUpdate?: boolean };
