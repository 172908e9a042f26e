import type { DateText } from '@/libs/types/dateText';

export type CyclesProps = {
  /** The first and last day of the band; empty for no day. */
  startDate: DateText | '';
  endDate: DateText | '';
  /** In pixels from the grid's left edge. */
  offset: number;
  /** Where titles stop while the grid scrolls. */
  leftStickyBoundary?: number;
};

/** Will show the cycles of the outside issue tracker above the weeks; draws nothing yet. */
export const Cycles = (_props: CyclesProps) => null;
