/** All in hours. */
export type InsightsEntry = {
  /** Not scheduled yet. */
  capacity: number;
  /** Scheduled. */
  h: number;
  logged: number;
  overtime: number;
  totalCapacity: number;
};

export const createInsightsEntry = (): InsightsEntry => ({
  capacity: 0,
  h: 0,
  logged: 0,
  overtime: 0,
  totalCapacity: 0,
});
