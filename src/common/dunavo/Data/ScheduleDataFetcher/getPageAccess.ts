/*
 * Derives the request fields that depend on the page, not on the range: ScheduleDataFetcher
 * spreads them into each payload. The web platform uses the page's own origin, others the
 * configured API host.
 */
import { config } from '@/libs/config/config';
import { ViravAzePlatform } from '@/libs/types/environment';
import type { RangeRequest } from '../../../api3/scheduleRanges/scheduleRanges';
import type { ReduxState } from '../../../state/reduxState';

type PageAccess = Pick<RangeRequest, 'sharedLink' | 'isNativeTimerApp' | 'origin'>;

/** How this page reaches the service. */
export const getPageAccess = ({ currentUser }: Pick<ReduxState, 'currentUser'>): PageAccess => ({
  sharedLink: currentUser.shared_link_view,
  isNativeTimerApp: config.isNativeTimerApp,
  origin: config.platform === ViravAzePlatform.Web ? window.location.origin : config.api.hostname,
});
