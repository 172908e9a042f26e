import type { InsightsEntry } from '@/common/dunavo/Data/insights/createInsightsEntry';

type Hours = Pick<InsightsEntry, 'totalCapacity'> & { scheduled: number };

/** In percent, with at most one decimal. */
export const getUtilization = ({ scheduled, totalCapacity }: Hours): number =>
  totalCapacity === 0 ? 0 : Math.round((1000 * scheduled) / totalCapacity) / 10;
