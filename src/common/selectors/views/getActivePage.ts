/*
 * Turns the location's pathname into a page name: the known routes have fixed names, except that a
 * report is named by the schedule's view type. Any other pathname counts as the schedule itself.
 */
import type { ReduxState } from '../../state/reduxState';
import { selectIsLogTimeViewType, selectScheduleViewType } from '../appInfo/scheduleView';
import { getLocationPathname, type LocationPart } from '../location';

/** The page in view, by the name that saved views have for it. */
export const getActivePage = (state: Partial<ReduxState> & LocationPart): string => {
  const isProjectView = selectScheduleViewType(state) === 'projects';
  switch (getLocationPathname(state)) {
    case '/log-time':
      return 'log-my-time';
    case '/people':
      return 'manage-people';
    case '/projects':
      return 'manage-projects';
    case '/report':
      return isProjectView ? 'projects-report' : 'people-report';
    default:
      // Asked before the view type, so a projects view with log time on still gives 'log-time'.
      if (selectIsLogTimeViewType(state)) return 'log-time';
      return isProjectView ? 'project-plan' : 'schedule-people';
  }
};
