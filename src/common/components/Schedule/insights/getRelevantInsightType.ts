export type InsightType = 'schedule' | 'logTeam' | 'projectPlan';

export const getIsProjectsView = (viewType: string | null | undefined): boolean =>
  viewType === 'projects';

/** What the badges of a view tell about a time range. */
export const getRelevantInsightType = (
  viewType: string | null | undefined,
  isLogTimeView: boolean,
): InsightType => {
  if (isLogTimeView) return 'logTeam';
  return getIsProjectsView(viewType) ? 'projectPlan' : 'schedule';
};
