import type { RawStatus } from '@/libs/types/status';
import type { StatusChangeResponse } from '../../api3/statuses';
import type * as types from './actionTypes';

export type StatusesLoadFinishAction = {
  type: typeof types.STATUSES_LOAD_FINISH;
  /** Not a list where statuses weren't asked for. */
  statuses?: RawStatus[] | Record<string, never>;
  /** Both forget all other statuses. */
  rebuild?: boolean;
  shouldRefresh?: boolean;
};

export type StatusUpdatedAction = {
  type: typeof types.STATUS_UPDATED;
  response?: StatusChangeResponse;
  item?: { temporaryId?: string };
  id?: number | string;
  isLiveUpdate?: boolean;
};

export type StatusDeletedAction = {
  type: typeof types.STATUS_DELETED;
  id: number | string;
  isLiveUpdate?: boolean;
};

export type StatusesAction =
  | { type: typeof types.STATUSES_LOAD_START }
  | StatusesLoadFinishAction
  | { type: typeof types.STATUSES_LOAD_FAILED }
  | StatusUpdatedAction
  | StatusDeletedAction;
