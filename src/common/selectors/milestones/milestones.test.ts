/*
 * Checks the milestone selectors against one small store holding four milestones: one of a project
 * itself, one of a phase, one of a draft project and one of a project the store doesn't have. The
 * project search is mocked, so each test decides which projects are found and only the filtering
 * and grouping of milestones is at stake. The store is built once and never changed; tests that
 * need another state spread it into a new object.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import type { Milestone } from '@/libs/types/milestone';
import { type Project, ProjectStatus } from '@/libs/types/project';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import { getSearchFilteredProjectsIds } from '../../search/selectors/projects';
import type { ReduxState } from '../../state/reduxState';
import { createTestStore } from '../../store/testing/createTestStore';
import {
  getAllMilestonesByProjectId,
  getMilestonesByPhaseId,
  getProjectMilestonesByProjectId,
  selectMilestonesGroupedByProjectId,
  selectProjectFilteredMilestones,
  selectProjectFilteredMilestonesIds,
  selectSearchFilteredMilestonesMap,
} from '.';

vi.mock('../../search/selectors/projects', () => ({ getSearchFilteredProjectsIds: vi.fn() }));

const milestone = (milestone_id: number, project_id: number, phase_id?: number): Milestone => ({
  milestone_id,
  project_id,
  phase_id,
  name: `Milestone ${milestone_id}`,
  date: '2026-01-05',
});

/**
 * Phase 0 means no phase here: this one has to count as the project's own, and asking for phase 0
 * mustn't find it.
 */
const ofProject = milestone(1, 3, 0);
const ofPhase = milestone(2, 3, 12);
const ofDraft = milestone(3, 4);
const ofUnknown = milestone(4, 5);

let state: ReduxState;
beforeAll(() => {
  initializeTestConfig();
  const draft = { project_id: 4, status: ProjectStatus.Draft } as Project;
  state = createTestStore({
    milestones: {
      milestones: { 1: ofProject, 2: ofPhase, 3: ofDraft, 4: ofUnknown },
      loadState: 'LOADED',
    },
    projects: { projects: { 4: draft } },
  }).getState();
});

const findProjects = (...ids: number[]) =>
  vi.mocked(getSearchFilteredProjectsIds).mockReturnValue(new Set(ids));
// The mocked return value outlasts a test, so the default of all three projects is set again
// before each.
beforeEach(() => findProjects(3, 4, 5));

test('the milestones of a project, with and without its phases, and of a phase', () => {
  expect(getAllMilestonesByProjectId(state, 3)).toEqual([ofProject, ofPhase]);
  expect(getProjectMilestonesByProjectId(state, 3)).toEqual([ofProject]);
  expect(getMilestonesByPhaseId(state, 12)).toEqual([ofPhase]);
  // The string '3' finds nothing although project 3 has milestones, because a Map compares its
  // keys without converting them.
  const noMilestones = [0, undefined, 99, '3' as never];
  for (const id of noMilestones) expect(getAllMilestonesByProjectId(state, id)).toEqual([]);
  expect(getMilestonesByPhaseId(state, 0)).toEqual([]);
});

test('milestones of draft projects show only in the project plan', () => {
  expect(selectProjectFilteredMilestones(state)).toEqual([ofProject, ofPhase, ofUnknown]);
  expect(selectSearchFilteredMilestonesMap(state)).toEqual({
    1: ofProject,
    2: ofPhase,
    4: ofUnknown,
  });
  expect(selectMilestonesGroupedByProjectId(state)).toEqual({
    3: [ofProject, ofPhase],
    5: [ofUnknown],
  });
  const inPlan: ReduxState = { ...state, appInfo: { ...state.appInfo, viewType: 'projects' } };
  expect(selectProjectFilteredMilestones(inPlan)).toContain(ofDraft);
});

test('a search that finds the same milestones gives the same results', () => {
  findProjects(3);
  // A new state object for each call keeps a selector memoized on its argument from answering
  // without asking the mock again.
  const ids = selectProjectFilteredMilestonesIds({ ...state });
  const milestones = selectProjectFilteredMilestones({ ...state });
  // Project 9 has no milestones, so the larger set of projects finds the same ones, and both
  // results must keep their identity.
  findProjects(3, 9);
  expect(selectProjectFilteredMilestonesIds({ ...state })).toBe(ids);
  expect(selectProjectFilteredMilestones({ ...state })).toBe(milestones);
  findProjects(5);
  expect(selectProjectFilteredMilestones({ ...state })).toEqual([ofUnknown]);
});
