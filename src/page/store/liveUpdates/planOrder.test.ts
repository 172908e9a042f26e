import {
  createMilestone,
  ensureMilestonesLoaded,
  updateMilestone,
} from '@/common/actions/milestones/milestones';
import { ensurePhasesLoaded } from '@/common/actions/phases/loadPhases';
import {
  createPhase,
  deletePhase,
  shiftPhaseTimeline,
  updatePhase,
} from '@/common/actions/phases/phases';
import { ensureProjectsLoaded } from '@/common/actions/projects/loadProjects';
import { deleteProjectV2, shiftProject, updateProject } from '@/common/actions/projects/projects';
import { fetchTasksWithDates } from '@/common/actions/tasks/loadTasks';
import { getFullTasksList } from '@/common/selectors/tasks';
import type { TestStore } from '@/common/store/testing/createTestStore';
import { testInAnyOrder } from '@/common/store/testing/testInAnyOrder';
import type { Milestone } from '@/libs/types/milestone';
import type { Phase } from '@/libs/types/phase';
import { applyLiveUpdate, createSharedPageStore } from './testing/sharedPage';

const V3 = '/svc/api3/v3';

const loadAll = ({ dispatch }: TestStore, forceLoad = false) =>
  Promise.all([
    dispatch(ensureProjectsLoaded({ forceLoad, includeArchived: true })),
    dispatch(ensurePhasesLoaded({ forceLoad, includeArchived: true })),
    // A load that fails forgets them all.
    dispatch(ensureMilestonesLoaded()),
    dispatch(fetchTasksWithDates('2000-01-01', '2100-01-01', true)),
  ]);

testInAnyOrder('own edits, echoes and changes of others lead to one plan in any order', {
  prepare: ({ milestones }) => {
    // No live update tells which ones go with a phase.
    for (const milestone of milestones) milestone.phase_id = 0;
  },
  load: (store) => loadAll(store),
  getRows: ({ getState }) => {
    const { projects, phases, milestones } = getState();
    return {
      projects: Object.values(projects.projects).map((project) => {
        const { project_id, project_name, active, start_date, people_ids } = project;
        return { project_id, project_name, active, start_date, people_ids };
      }),
      phases: Object.values(phases.phases).map((phase) => {
        const { phase_id, phase_name, start_date, end_date, people_ids } = phase;
        return { phase_id, phase_name, start_date, end_date, people_ids };
      }),
      milestones: Object.values(milestones.milestones).map(({ milestone_id, name, date }) => ({
        milestone_id,
        name,
        date,
      })),
      tasks: getFullTasksList(getState()).map(({ task_id, start_date, end_date }) => ({
        task_id,
        start_date,
        end_date,
      })),
    };
  },
  applyUpdate: applyLiveUpdate,
  createStore: createSharedPageStore,

  getEdits: (store, company, { below, pick }) => {
    const { dispatch, getState } = store;
    const day = () => `2024-03-1${below(9)}`;
    const change = () => pick([{ name: `Name ${below(9)}` }, { start_date: day() }]) ?? {};
    const anyProject = () => pick(Object.values(getState().projects.projects))?.project_id ?? 0;
    const ofPhase = (edit: (phase: Phase) => unknown) => () => {
      const phase = pick(Object.values(getState().phases.phases));
      return phase && edit(phase);
    };
    const ofMilestone = (edit: (milestone: Milestone) => unknown) => () => {
      const milestone = pick(Object.values(getState().milestones.milestones));
      return milestone && edit(milestone);
    };
    const move = ofPhase((phase) => dispatch(shiftPhaseTimeline({ ...phase, start_date: day() })));
    const path = (rows: readonly object[], kind: string, id: string) =>
      `${V3}/${kind}/${Reflect.get(pick(rows) ?? {}, id)}`;
    return {
      own: [
        () => loadAll(store, below(2) === 0),
        () => dispatch(updateProject(anyProject(), change())),
        () => dispatch(shiftProject(anyProject(), day())),
        () => dispatch(deleteProjectV2(anyProject())),
        move,
        move,
        ofPhase((phase) => dispatch(updatePhase({ ...phase, phase_name: `Name ${below(9)}` }))),
        ofPhase((phase) => dispatch(createPhase({ ...phase, phase_id: undefined }))),
        ofPhase(({ phase_id }) => dispatch(deletePhase(phase_id))),
        ofMilestone((milestone) => dispatch(updateMilestone({ ...milestone, date: day() }))),
        ofMilestone((milestone) =>
          dispatch(createMilestone({ ...milestone, id: undefined, milestone_id: undefined })),
        ),
      ],
      foreign: [
        () => ['POST', `${V3}/projects`, { name: 'New' }],
        () => ['PATCH', path(company.projects, 'projects', 'project_id'), change()],
        () => ['PATCH', path(company.projects, 'projects', 'project_id'), { active: below(2) }],
        () => [
          'PATCH',
          path(company.projects, 'projects', 'project_id'),
          { project_team: { add: [{ people_id: 1 + below(9) }] } },
        ],
        () => ['DELETE', path(company.projects, 'projects', 'project_id')],
        () => ['PATCH', path(company.phases, 'phases', 'phase_id'), change()],
        () => ['DELETE', path(company.phases, 'phases', 'phase_id')],
        () => ['PUT', path(company.tasks, 'tasks', 'task_id'), { start_date: day() }],
        () => ['DELETE', path(company.tasks, 'tasks', 'task_id')],
      ],
    };
  },
});
