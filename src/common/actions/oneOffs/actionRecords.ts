import type { OneOff } from '@/libs/types/oneOff';
import type {
  ONEOFF_CREATED,
  ONEOFF_DELETED,
  ONEOFFS_LOAD_FAILED,
  ONEOFFS_LOAD_FINISH,
  ONEOFFS_LOAD_START,
} from './actionTypes';

export type OneOffsLoadFinishAction = {
  type: typeof ONEOFFS_LOAD_FINISH;
  oneOffs: Record<string, OneOff>;
  /** Both forget all other days. */
  rebuild?: boolean;
  shouldRefresh?: boolean;
};

export type OneOffCreatedAction = {
  type: typeof ONEOFF_CREATED;
  oneOff: OneOff;
  isLiveUpdate?: boolean;
};

export type OneOffDeletedAction = {
  type: typeof ONEOFF_DELETED;
  oneOff: Pick<OneOff, 'oneoff_id'>;
  isLiveUpdate?: boolean;
};

export type OneOffsAction =
  | { type: typeof ONEOFFS_LOAD_START }
  | OneOffsLoadFinishAction
  | { type: typeof ONEOFFS_LOAD_FAILED }
  | OneOffCreatedAction
  | OneOffDeletedAction;
