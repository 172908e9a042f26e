/*
 * Selects the phases that a user may pick and adds a "No phase" entry for each project seen whole.
 * The filter must run before the entries are made, because it notes per project whether the user
 * sees all of it, and the entries are read from those notes.
 */
import { createSelector } from 'reselect';
import { AccountType } from '@/libs/types/account';
import type { MergedUser } from '@/libs/types/currentUser';
import type { Phase } from '@/libs/types/phase';
import { type Project, ProjectStatus } from '@/libs/types/project';
import { includesId, isSameId } from '../../lib/acl/ids';
import { getIsProjectPlanView } from '../appInfo/scheduleView';
import { getUser } from '../currentUser/getUser';
import { getProjectsMapRaw } from '../projects/projectsSlice';
import { getPhases } from './phases';

/** A phase, or a project's choice to have none. */
export type AccessiblePhase = Pick<Phase, 'phase_id' | 'phase_name' | 'project_id'> &
  Partial<Phase>;

const toNoPhase = (project_id: number): AccessiblePhase => ({
  phase_id: 0,
  phase_name: 'No phase',
  project_id,
});

const seesAllPhases = ({ account_tid }: MergedUser) =>
  account_tid !== AccountType.Member && account_tid !== AccountType.ProjectManager;

/**
 * A project that isn't in the store counts as not seen whole.
 */
const seesWholeProject = (user: MergedUser, project: Project | undefined) =>
  Boolean(
    project &&
      (isSameId(project.project_manager, user.account_id) ||
        project.common ||
        (user.people_id && project.people_ids.includes(user.people_id))),
  );

/** The phases that the user may pick; whoever sees a whole project may also pick none of its. */
export const _getAccessiblePhases = createSelector(
  [getPhases, getProjectsMapRaw, getUser, getIsProjectPlanView],
  (phases, projects, user, withDrafts): AccessiblePhase[] => {
    const seesAll = seesAllPhases(user);
    const isWholeProjectSeen = new Map<number, boolean>();

    const accessible = phases.filter(({ active, status, project_id, people_ids }) => {
      // Returning before the map is touched matters: a project with nothing but archived phases or
      // hidden drafts is never noted, and so gets no "No phase" entry.
      if (!active || (status === ProjectStatus.Draft && !withDrafts)) return false;
      let isSeen = isWholeProjectSeen.get(project_id);
      if (isSeen === undefined) {
        isSeen = seesAll || seesWholeProject(user, projects[project_id]);
        isWholeProjectSeen.set(project_id, isSeen);
      }
      // Being on a phase opens that phase alone; its project stays noted as false.
      return isSeen || includesId(people_ids, user.people_id);
    });

    const noPhases = [...isWholeProjectSeen].flatMap(([id, isSeen]) =>
      isSeen ? toNoPhase(id) : [],
    );
    return [...accessible, ...noPhases];
  },
);
