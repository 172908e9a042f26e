import type { View } from '@/libs/types/view';
import type { ReduxState } from '../../state/reduxState';

export type ViewsSlice = {
  views?: readonly View[];
  /** Nothing while no view is applied. */
  appliedViewId?: number | null;
  loadState?: 'INITIAL' | 'LOADING' | 'LOADED' | 'LOAD_FAILED';
};

/** Only a store whose screens offer saved views has the slice. */
export type ViewsPart = Partial<ReduxState> & { views?: ViewsSlice };

const NO_VIEWS: readonly View[] = [];

export const getStoredViews = ({ views }: ViewsPart): readonly View[] => views?.views ?? NO_VIEWS;
