import type { View } from '@/libs/types/view';
import type {
  INITIAL_VIEW_LOADED,
  VIEW_APPLIED,
  VIEW_CREATED,
  VIEW_DELETED,
  VIEW_SHARED,
  VIEW_UNAPPLY,
  VIEW_UPDATED,
  VIEWS_LOAD_FAILED,
  VIEWS_LOAD_FINISH,
  VIEWS_LOAD_START,
} from './actionTypes';

export type ViewsAction =
  | {
      type:
        | typeof VIEWS_LOAD_START
        | typeof VIEWS_LOAD_FAILED
        | typeof VIEW_SHARED
        | typeof VIEW_UNAPPLY;
    }
  | { type: typeof VIEWS_LOAD_FINISH; views: View[] }
  | { type: typeof VIEW_CREATED | typeof VIEW_APPLIED | typeof INITIAL_VIEW_LOADED; view: View }
  /** `undoPayload` is the view before the change, where it is known. */
  | { type: typeof VIEW_UPDATED; view: View; undoPayload: View | null }
  | { type: typeof VIEW_DELETED; id: number; undoPayload: View | null };
