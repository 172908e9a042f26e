/*
 * Checks that inactive and unknown projects drop out of what the search finds, and that phases
 * follow their project. The search selector is mocked, while projects and phases come from a test
 * store.
 */
import { expect, test, vi } from 'vitest';
import type { Phase } from '@/libs/types/phase';
import type { Project } from '@/libs/types/project';
import { createTestStore } from '../../store/testing/createTestStore';
import {
  getProjectFilteredPhasesMap,
  getSearchFilteredActiveProjectsIds,
} from './filteredProjects';

/**
 * Vitest moves vi.mock above the imports, so the object its factory returns has to be hoisted as
 * well.
 */
const search = vi.hoisted(() => ({ getSearchFilteredProjectsIds: vi.fn() }));
vi.mock('./projects', () => search);

test('of what the search finds, the active projects and all their phases count', () => {
  const projects = {
    1: { project_id: 1, active: true } as Project,
    2: { project_id: 2, active: 0 } as Project,
    3: { project_id: 3, active: true } as Project,
  };
  const phases = {
    5: { phase_id: 5, project_id: 1, active: false } as Phase,
    6: { phase_id: 6, project_id: 2 } as Phase,
    7: { phase_id: 7, project_id: 3 } as Phase,
  };
  const stored = createTestStore({ projects: { projects }, phases: { phases } }).getState();
  // Project 2 is inactive, 99 has no record and 3 is active but not found, which leaves 1. Phase 5
  // stays although it is inactive itself.
  search.getSearchFilteredProjectsIds.mockReturnValue(new Set([2, 99, 1]));
  expect([...getSearchFilteredActiveProjectsIds(stored)]).toEqual([1]);
  expect(Object.keys(getProjectFilteredPhasesMap(stored))).toEqual(['5']);
});
