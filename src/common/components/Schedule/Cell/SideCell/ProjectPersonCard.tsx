/*
 * Draws the head of a person's row beneath a project. The outer component looks the project up by
 * the row's projectId and renders nothing without it, so the inner one can run its hooks on a
 * project that is sure to exist. The inner one works out colour, muting, menu and insight, and
 * leaves the drawing to PersonHead.
 */
import { memo } from 'react';
import { Rights } from '@/common/lib/acl/rights';
import { useSearchSelectorWithParams } from '@/common/search/service/useSearchSelectorWithParams';
import { getUser } from '@/common/selectors/currentUser/getUser';
import { getProjectById } from '@/common/selectors/projects/projectsSlice';
import { useAppSelectorStrict, useAppStoreStrict } from '@/common/store';
import type { Project } from '@/libs/types/project';
import { InsightForProjectPlan } from '../../insights/InsightForProjectPlan';
import type { SidebarMenuEntry } from '../../types/RowHeadActions';
import type { PersonCardProps } from './PersonCardProps';
import { PersonHead } from './PersonHead';
import {
  joinInsights,
  selectHasInsights,
  selectPersonInsight,
  selectProjectPersonInsight,
} from './timeRangeInsights';
import { selectIsMember } from './viewer';

type ProjectInsightProps = Pick<PersonCardProps, 'timeRangeSettings'> & {
  projectId: number;
  personId: number;
};

/**
 * A component of its own, so that the two insight selectors run only while an insight is really
 * drawn.
 */
const ProjectInsight = ({ projectId, personId, timeRangeSettings }: ProjectInsightProps) => {
  const own = useAppSelectorStrict((state) => selectPersonInsight(state, personId));
  const onProject = useAppSelectorStrict((state) =>
    selectProjectPersonInsight(state, projectId, personId),
  );
  return (
    <InsightForProjectPlan
      insight={joinInsights(onProject, own)}
      displayMetric={
        timeRangeSettings.insightsPreferredUnit === 'percentage' ? 'utilization' : 'allocation'
      }
      isForSingleProject
    />
  );
};

type ProjectPersonCardProps = PersonCardProps & { isTimer?: boolean };

const CardInProject = ({
  project,
  isTimer = false,
  ...props
}: ProjectPersonCardProps & { project: Project }) => {
  const { person, row, actions, timeRangeSettings } = props;
  const { project_id: projectId, color } = project;
  const store = useAppStoreStrict();
  const hasInsights = useAppSelectorStrict(selectHasInsights);
  // Selects the finished answer rather than the user, so a change to the user that leaves the
  // right as it was yields the same value.
  const canUpdateProject = useAppSelectorStrict((state) =>
    Rights.canUpdateProject(getUser(state), { project }),
  );
  const isTasked = useSearchSelectorWithParams(
    'isPersonTaskedInTheProject',
    [projectId, row.peopleId],
    true,
  );

  // Membership is read from the store when the menu is asked for, so the card needs no
  // subscription to it. A member gets the profile entry alone; others can also switch the person
  // or remove them from this one project, passed as a list of one.
  const getMenu = (): SidebarMenuEntry[] => {
    const menu = [{ title: 'View profile', action: () => actions.showPersonModal(person) }];
    if (selectIsMember(store.getState())) return menu;
    return [
      ...menu,
      { title: 'Switch person', action: () => actions.showSwitchPersonModal({ person, project }) },
      { title: 'Remove from project', action: () => actions.removeFromProjects(person, [project]) },
    ];
  };

  // The spread comes first, so that the values set here win over props of the same name. Either
  // right, to edit the person or to update the project, is enough for a menu.
  return (
    <PersonHead
      {...props}
      isMuted={!isTasked}
      color={color}
      hasMenu={person.canEdit || canUpdateProject}
      getMenu={getMenu}
      insight={
        hasInsights &&
        !isTimer && (
          <ProjectInsight
            projectId={projectId}
            timeRangeSettings={timeRangeSettings}
            personId={person.people_id}
          />
        )
      }
    />
  );
};

/** The head of a person's row under a project; nothing once the project is gone. */
const ProjectPersonCard = memo((props: ProjectPersonCardProps) => {
  const project = useAppSelectorStrict((state) => getProjectById(state, props.row.projectId));
  return project ? <CardInProject {...props} project={project} /> : null;
});

export default ProjectPersonCard;
