import {
  createInsightsEntry,
  type InsightsEntry,
} from '@/common/dunavo/Data/insights/createInsightsEntry';
import type { ReduxState } from '@/common/state/reduxState';

type ByPerson = Readonly<Record<number, InsightsEntry | undefined>>;

type TimeRangeInsights = {
  loadState: string;
  insights?: { byPerson?: ByPerson; byProject?: Readonly<Record<number, ByPerson | undefined>> };
};

/** Absent from the store of a host that works out no figures. */
const getTimeRange = (state: ReduxState): TimeRangeInsights | undefined =>
  (state as ReduxState & { timeRange?: TimeRangeInsights }).timeRange;

/** False until the first figures have been worked out. */
export const selectHasInsights = (state: ReduxState): boolean =>
  (getTimeRange(state)?.loadState ?? 'INITIAL') !== 'INITIAL';

export const selectPersonInsight = (state: ReduxState, personId: number) =>
  getTimeRange(state)?.insights?.byPerson?.[personId];

export const selectProjectPersonInsight = (
  state: ReduxState,
  projectId: number,
  personId: number,
) => getTimeRange(state)?.insights?.byProject?.[projectId]?.[personId];

/** The hours on one project beside the person's whole capacity, which projects don't know. */
export const joinInsights = (
  onProject: InsightsEntry | undefined,
  { capacity, overtime, totalCapacity }: Partial<InsightsEntry> = {},
): InsightsEntry => ({
  ...(onProject ?? createInsightsEntry()),
  capacity: capacity || 0,
  overtime: overtime || 0,
  totalCapacity: totalCapacity || 0,
});
