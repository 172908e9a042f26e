/*
 * Fills PersonHead for an ordinary person's row: it supplies the menu and picks the insight, while
 * the head does the drawing. The insight depends on whether time is being logged, and the entries
 * of the menu on the viewer's role and the active filters.
 */
import { memo } from 'react';
import { getSearchFilteredProjects } from '@/common/search/selectors/projects';
import { getActiveFilters } from '@/common/selectors/views/getActiveFilters';
import { useAppSelectorStrict, useAppStoreStrict } from '@/common/store';
import { getRelevantInsightType } from '../../insights/getRelevantInsightType';
import { InsightForSchedule } from '../../insights/InsightForSchedule';
import type { SidebarMenuEntry } from '../../types/RowHeadActions';
import { LogTeamInsight } from './LogTeamInsight';
import type { PersonCardProps } from './PersonCardProps';
import { PersonHead } from './PersonHead';
import { selectHasInsights, selectPersonInsight } from './timeRangeInsights';
import { selectIsMember } from './viewer';

export { getPersonStatusToday } from './getPersonStatusToday';
export { usePersonTagsWithColor } from './usePersonTagsWithColor';

type ScheduleInsightProps = Pick<PersonCardProps, 'timeRangeSettings'> & { personId: number };

/**
 * A component of its own, so its subscription to the person's insight exists only while this kind
 * is shown.
 */
const ScheduleInsight = ({ personId, timeRangeSettings }: ScheduleInsightProps) => (
  <InsightForSchedule
    insight={useAppSelectorStrict((state) => selectPersonInsight(state, personId))}
    displayMetric={
      timeRangeSettings.insightsPreferredUnit === 'percentage' ? 'utilization' : 'capacity'
    }
  />
);

/** The head of a person's row. */
const PersonCard = memo((props: PersonCardProps) => {
  const { person, actions, logTimeView, timeRangeSettings } = props;
  const store = useAppStoreStrict();
  const hasInsights = useAppSelectorStrict(selectHasInsights);

  // Runs when the menu is opened. Reading the store directly keeps the entries current without
  // drawing the card again for each change of the filters.
  const getMenu = (): SidebarMenuEntry[] => {
    const state = store.getState();
    const isMember = selectIsMember(state);
    const menu = [{ title: 'View profile', action: () => actions.showPersonModal(person) }];
    // Members get the profile and nothing else; the entries below are for the other roles.
    if (isMember) return menu;
    menu.unshift({ title: 'Allocate time', action: () => actions.showAddTaskModal(person) });
    // Removal is offered only while a project filter is active, since the filtered projects are
    // the ones the person is removed from.
    if (getActiveFilters(state).some(({ type }) => type === 'project')) {
      menu.push({
        title: 'Remove from project',
        // The projects are read again at the press, not taken from the state seen on opening.
        action: () =>
          actions.removeFromProjects(person, getSearchFilteredProjects(store.getState())),
      });
    }
    return menu;
  };

  const isLogTeam = getRelevantInsightType('people', logTimeView) === 'logTeam';
  const personId = person.people_id;
  const insight = isLogTeam ? (
    <LogTeamInsight personId={personId} />
  ) : (
    <ScheduleInsight personId={personId} timeRangeSettings={timeRangeSettings} />
  );
  // Until there are insights this passes false, and the head leaves out the whole area.
  return (
    <PersonHead
      {...props}
      hasMenu={person.canEdit}
      getMenu={getMenu}
      insight={hasInsights && insight}
    />
  );
});

export default PersonCard;
