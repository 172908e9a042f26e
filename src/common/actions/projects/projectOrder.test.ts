/*
 * Checks that loads and other people's edits leave the store with the same projects and phases,
 * whatever order they arrive in. The test gives `testInAnyOrder` a way to load, the rows to
 * compare, the edits to make and a way to apply the notification of an edit. Such a notification
 * goes through `toAction`, which turns it into the store action for a change or a deletion.
 */
import type { Phase, RawPhase } from '@/libs/types/phase';
import type { Project, RawProject } from '@/libs/types/project';
import type { TestStore } from '../../store/testing/createTestStore';
import { testInAnyOrder } from '../../store/testing/testInAnyOrder';
import type { PhasesAction } from '../phases/actionRecords';
import { PHASES_DELETED, PHASES_UPDATED } from '../phases/actionTypes';
import { ensurePhasesLoaded } from '../phases/loadPhases';
import type { ProjectsAction } from './actionRecords';
import { PROJECTS_DELETED, PROJECTS_UPDATED } from './actionTypes';
import { ensureProjectsLoaded } from './loadProjects';

type Activity<Row> = { before_data: Row; after_data: Row | null };
type Update = {
  notification?:
    | { type: 'project'; af_item: Activity<RawProject> }
    | { type: 'phase'; af_item: Activity<RawPhase> };
};

/**
 * A row without `after_data` was deleted, so its id has to come from `before_data`.
 */
const toAction = (
  { projects, phases }: ReturnType<TestStore['getState']>,
  { type, af_item }: NonNullable<Update['notification']>,
): ProjectsAction | PhasesAction => {
  if (type === 'project') {
    const { before_data, after_data: project } = af_item;
    if (!project) return { type: PROJECTS_DELETED, projectId: before_data.project_id };
    // The previous record is what this store holds now, not the `before_data` of the notification.
    // It is undefined when the project hasn't been loaded yet.
    const prevProject = projects.projects[project.project_id];
    return { type: PROJECTS_UPDATED, project, prevProject };
  }
  const { before_data, after_data: phase } = af_item;
  if (!phase) return { type: PHASES_DELETED, phaseIds: [before_data.phase_id] };
  return { type: PHASES_UPDATED, phases: [phase], prevPhases: [phases.phases[phase.phase_id]] };
};

/**
 * Both loads start together and neither waits for the other, so their answers may come in either
 * order.
 */
const loadAll = ({ dispatch }: TestStore, forceLoad?: boolean) =>
  Promise.all([
    dispatch(ensureProjectsLoaded({ forceLoad, includeArchived: true })),
    dispatch(ensurePhasesLoaded({ forceLoad, includeArchived: true })),
  ]);

/**
 * Only these five fields are compared; a difference in another field of a project goes unnoticed
 * here.
 */
const toProjectRow = ({ project_id, project_name, active, start_date, people_ids }: Project) => ({
  project_id,
  project_name,
  active,
  start_date,
  people_ids,
});

const toPhaseRow = ({ phase_id, phase_name, start_date, people_ids }: Phase) => ({
  phase_id,
  phase_name,
  start_date,
  people_ids,
});

const V3 = '/svc/api3/v3';

testInAnyOrder('loads and changes of others lead to the same projects in any order', {
  load: (store) => loadAll(store),
  // Objects list integer keys in ascending order, so rows that were stored in a different order
  // still compare as equal.
  getRows: ({ getState }) => {
    const { projects, phases } = getState();
    return [
      Object.values(projects.projects).map(toProjectRow),
      Object.values(phases.phases).map(toPhaseRow),
    ];
  },
  applyUpdate: ({ dispatch, getState }, { notification }: Update) => {
    // An update without a notification leaves the store as it is.
    if (notification) dispatch(toAction(getState(), notification));
  },

  getEdits: (store, { projects, phases }, { below, pick }) => {
    const change = () =>
      pick([{ name: `Name ${below(9)}` }, { start_date: `2024-03-1${below(9)}` }]);
    const anyProject = () => `${V3}/projects/${pick(projects)?.project_id}`;
    const anyPhase = () => `${V3}/phases/${pick(phases)?.phase_id}`;
    // `own` holds this store's loads, plain and forced; `foreign` holds requests as method, path
    // and body.
    return {
      own: [() => loadAll(store), () => loadAll(store, true)],
      foreign: [
        () => ['POST', `${V3}/projects`, { name: 'New' }],
        () => ['PATCH', anyProject(), change()],
        () => ['PATCH', anyProject(), { active: below(2) }],
        () => ['PATCH', anyProject(), { project_team: { add: [{ people_id: 1 + below(9) }] } }],
        () => ['DELETE', anyProject()],
        () => ['PATCH', anyPhase(), change()],
        () => ['DELETE', anyPhase()],
      ],
    };
  },
});
