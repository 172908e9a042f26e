export {
  TIME_RANGE_SETTINGS_CACHE_KEY,
  TIME_RANGE_SETTINGS_DEFAULT_VALUE,
  useTimeRangeSettings,
} from '@/common/dunavo/util/useTimeRangeSettings';
export { convertNumberToLocaleString } from './convertNumberToLocaleString';
export { getIsProjectsView, getRelevantInsightType } from './getRelevantInsightType';
export { getUtilization } from './getUtilization';
export { InsightBadge } from './InsightBadge';
export { InsightForLogTeam } from './InsightForLogTeam';
export { InsightForLogTeamTooltipContent } from './InsightForLogTeamTooltipContent';
export { InsightForProjectPlan } from './InsightForProjectPlan';
export { InsightForProjectPlanTooltipContent } from './InsightForProjectPlanTooltipContent';
export { InsightForSchedule } from './InsightForSchedule';
export { InsightForScheduleTooltipContent } from './InsightForScheduleTooltipContent';
