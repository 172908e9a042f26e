import type { StyledItem } from '../types';

/** Items that are being split or saved are paler. */
export const getItemOpacity = ({ isSplitting, temporaryId }: StyledItem['entity']): number =>
  isSplitting || temporaryId ? 0.75 : 1;
