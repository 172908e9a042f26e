/*
 * Reads the applied view's id, null without a slice or id.
 */
import type { ViewsPart } from './viewsSlice';

export const getCurrentViewId = ({ views }: ViewsPart): number | null =>
  views?.appliedViewId ?? null;
