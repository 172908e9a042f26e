/*
 * Draws a project's name, client, budget and team, with a menu for those who may edit it. A click
 * anywhere on the card opens the project, so the controls inside it must stop their own clicks
 * first. On a shared link the card has no click handler. The density follows from the height of an
 * hour and decides how the name, budget and team are laid out.
 */
import { memo, type RefObject } from 'react';
import { useNavigate } from 'react-router';
import type { ProjectRow } from '@/common/dunavo/Data/useScheduleRows/ScheduleRow';
import { logFailure } from '@/common/lib/logFailure';
import { searchService } from '@/common/search/service/SearchService';
import { getUser } from '@/common/selectors/currentUser/getUser';
import { useAppSelectorStrict, useAppStoreStrict } from '@/common/store';
import { selectProjectBudget } from '@/common/store/budgets/budgets.selectors';
import { type EnrichedProject, ProjectStatus } from '@/libs/types/project';
import { prevent } from '@/libs/web/events';
import { IconProjectDraft } from '@/ui/icons/essentials/IconProjectDraft';
import { getDensity } from '../../Window/projectRowGeometry';
import type { SideCellProps } from '../../Window/renderers';
import { stripe } from './card.css';
import { getProjectBudgetSimpleText } from './getProjectBudgetSimpleText';
import { getProjectMenu } from './getProjectMenu';
import { MenuButton } from './MenuButton';
import { ProjectCardTeam } from './ProjectCardTeam';
import * as styles from './projectCard.css';
import { selectIsSharedLink } from './viewer';

export { getProjectBudgetSimpleText } from './getProjectBudgetSimpleText';

type ProjectCardProps = Pick<
  SideCellProps,
  'actions' | 'hourHeight' | 'rowHeight' | 'logTimeView'
> & {
  project: EnrichedProject;
  row: ProjectRow;
};

/** The head of a project's row. A press opens the project. */
export const ProjectCard = memo((props: ProjectCardProps) => {
  const { project, row, actions, hourHeight, rowHeight, logTimeView } = props;
  // The default keeps the stripe's startsWith from failing on a project without a color. A color
  // may come with or without #: both 'ff0000' and '#ff0000' end up as '#ff0000'.
  const { project_id, project_name, color = '', client_id, client_name, budget_type } = project;
  const store = useAppStoreStrict();
  const navigate = useNavigate();
  const isSharedLink = useAppSelectorStrict(selectIsSharedLink);
  const budgetUsage = useAppSelectorStrict((state) => selectProjectBudget(state, project_id));
  // Any saved order for this project counts, even an empty one; only a missing entry means the
  // people aren't sorted by hand.
  const isCustomSorted = useAppSelectorStrict(
    (state) => getUser(state).prefs.projview_people_order?.[project_id] !== undefined,
  );
  const density = getDensity(hourHeight);

  // The menu appears only after the search service has answered, so it opens a moment after the
  // press. The ref is passed on whole and read later, by whoever places the menu.
  const openMenu = async (anchor: RefObject<SVGSVGElement | null>) => {
    try {
      // Whether the project has tasks is asked at each opening, against the state of that moment,
      // and not kept up to date while the card is merely shown.
      const hasWork = await searchService.getSelectorValue(store.getState(), 'isProjectWithTasks', [
        project_id,
      ]);
      const menu = getProjectMenu(project, actions, {
        hasWork,
        isCustomSorted,
        openPage: navigate,
      });
      actions.showSidebarMenu(anchor, menu);
    } catch (error) {
      // A failed lookup leaves the menu closed. Catching it here matters because the button
      // doesn't wait for the promise, and the rejection would go unhandled.
      logFailure('Failed to open the menu of a project', error);
    }
  };

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the menu opens the project too
    // biome-ignore lint/a11y/useKeyWithClickEvents: as above
    <div
      className={styles.projectCard}
      style={{ height: rowHeight }}
      data-interactive={!isSharedLink}
      onClick={isSharedLink ? undefined : () => actions.showProjectModal(project)}
    >
      <span
        className={stripe}
        style={{ background: color.startsWith('#') ? color : `#${color}` }}
      />
      <div className={styles.nameLine}>
        <span className={styles.projectName({ density })}>{project_name}</span>
        {project.canEdit && <MenuButton onOpen={openMenu} />}
      </div>
      {client_id ? <div className={styles.clientName}>{client_name}</div> : null}
      {project.canSeeBudget &&
        Number(budget_type) > 0 &&
        getProjectBudgetSimpleText(project, budgetUsage, logTimeView, density)}
      <ProjectCardTeam
        visiblePeople={row.numActivePeople}
        totalPeople={row.numTotalPeople}
        isCollapsed={row.isCollapsed ?? false}
        isCompact={density === 'compact'}
        isSharedLink={isSharedLink}
        rowHeight={rowHeight}
        onAdd={(event) => {
          // Without this the click would also reach the card, which opens the project without
          // going to the team tab.
          prevent(event);
          actions.showProjectModal(project, 'team');
        }}
        onToggle={(event) => {
          // Keeps folding the team from opening the project as well.
          prevent(event);
          actions.toggleCollapsedProject(project_id);
        }}
      />
      {project.status === ProjectStatus.Draft && (
        <IconProjectDraft size={20} className={styles.draftMark} />
      )}
    </div>
  );
});

export default ProjectCard;
