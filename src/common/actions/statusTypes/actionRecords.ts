import type { StatusType } from '@/libs/types/statusType';
import type {
  STATUS_TYPE_UPDATED,
  STATUS_TYPES_LOAD_FAILED,
  STATUS_TYPES_LOAD_FINISH,
  STATUS_TYPES_LOAD_START,
} from './actionTypes';

export type StatusTypesAction =
  | { type: typeof STATUS_TYPES_LOAD_START }
  | { type: typeof STATUS_TYPES_LOAD_FINISH; statusTypes: Record<string, StatusType> }
  | { type: typeof STATUS_TYPES_LOAD_FAILED }
  | { type: typeof STATUS_TYPE_UPDATED; statusType?: StatusType; isLiveUpdate?: boolean };
