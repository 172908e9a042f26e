import type { View } from '@/libs/types/view';
import type * as types from './actionTypes';

export type ViewsAction =
  | {
      type:
        | typeof types.VIEWS_LOAD_START
        | typeof types.VIEWS_LOAD_FAILED
        | typeof types.VIEW_SHARED
        | typeof types.VIEW_UNAPPLY;
    }
  | { type: typeof types.VIEWS_LOAD_FINISH; views: View[] }
  | {
      type:
        | typeof types.VIEW_CREATED
        | typeof types.VIEW_APPLIED
        | typeof types.INITIAL_VIEW_LOADED;
      view: View;
    }
  /** `undoPayload` is the view before the change, where it is known. */
  | { type: typeof types.VIEW_UPDATED; view: View; undoPayload: View | null }
  | { type: typeof types.VIEW_DELETED; id: number; undoPayload: View | null };
