import type { OneOff } from '@/libs/types/oneOff';
import type * as types from './actionTypes';

export type OneOffsLoadFinishAction = {
  type: typeof types.ONEOFFS_LOAD_FINISH;
  oneOffs: Record<string, OneOff>;
  /** Both forget all other days. */
  rebuild?: boolean;
  shouldRefresh?: boolean;
};

export type OneOffCreatedAction = {
  type: typeof types.ONEOFF_CREATED;
  oneOff: OneOff;
  isLiveUpdate?: boolean;
};

export type OneOffDeletedAction = {
  type: typeof types.ONEOFF_DELETED;
  oneOff: Pick<OneOff, 'oneoff_id'>;
  isLiveUpdate?: boolean;
};

export type OneOffsAction =
  | { type: typeof types.ONEOFFS_LOAD_START }
  | OneOffsLoadFinishAction
  | { type: typeof types.ONEOFFS_LOAD_FAILED }
  | OneOffCreatedAction
  | OneOffDeletedAction;
