/*
 * Drives the holiday reducer with real actions and reads the results through the selectors,
 * starting each test with a fresh store that holds one two-day holiday. The last test adds time
 * off, milestones and a phase to see how they are combined into highlights by day.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { Milestone } from '@/libs/types/milestone';
import type { Phase } from '@/libs/types/phase';
import type { EnrichedProject } from '@/libs/types/project';
import type { RawTimeoff } from '@/libs/types/timeoff';
import { DELETE_HOLIDAY_SUCCESS, HOLIDAYS_LOAD_FINISH } from '../../actions/holidays/actionTypes';
import { PEOPLE_UPDATED } from '../../actions/people/actionTypes';
import { fetchedTimeoffs } from '../../actions/timeoffs/loadTimeoffs';
import { getSearchFilteredProjects } from '../../search/selectors/projects';
import { createTestStore, type TestStore } from '../../store/testing/createTestStore';
import { getHolidaysMap, getHolidaysRawList, getTeamCapacityHighlights } from '.';

// Only the filtered projects are replaced; the rest of the module stays real. The mock returns
// undefined until a test gives it a value.
vi.mock('../../search/selectors/projects', async (importOriginal) => ({
  ...(await importOriginal<object>()),
  getSearchFilteredProjects: vi.fn(),
}));

/**
 * Spans two days, so it must show on both in the highlights but only under the first in
 * getHolidaysMap.
 */
const moving = { holiday_id: 2, name: 'Moving', date: '2026-01-05', end_date: '2026-01-06' };

let store: TestStore;
beforeEach(() => {
  store = createTestStore();
  store.dispatch({ type: HOLIDAYS_LOAD_FINISH, holidays: [moving] });
});

test('somebody new makes every holiday a new record, for the schedule to draw', () => {
  const [before] = getHolidaysRawList(store.getState());
  // The holidays themselves are untouched: their contents stay equal and only the identity of the
  // records changes.
  store.dispatch({ type: PEOPLE_UPDATED, person: { people_id: 9 } });
  const [after] = getHolidaysRawList(store.getState());
  expect(after).toEqual(before);
  expect(after).not.toBe(before);
});

test('a holiday is deleted by its id or by its record', () => {
  const { holidays } = store.getState();
  // An action that names no holiday must leave the very same slice, not merely an equal one.
  store.dispatch({ type: DELETE_HOLIDAY_SUCCESS });
  expect(store.getState().holidays).toBe(holidays);
  store.dispatch({ type: DELETE_HOLIDAY_SUCCESS, payload: { holiday_id: 2 } });
  expect(getHolidaysRawList(store.getState())).toEqual([]);
});

test('each day shows its milestones, then company holidays, then public ones', () => {
  const timeoff = (timeoff_id: number, region_holiday_id?: number): RawTimeoff => ({
    timeoff_id,
    region_holiday_id,
    timeoff_type_id: 3,
    people_ids: [4],
    start_date: '2026-01-06',
    end_date: '2026-01-06',
  });
  // Only the first has a region_holiday_id and so counts as a public holiday; the second must not
  // appear.
  store.dispatch(fetchedTimeoffs([timeoff(1, 900), timeoff(2)]));
  const milestone = (milestone_id: number, project_id: number, phase_id = 0): Milestone => ({
    milestone_id,
    project_id,
    phase_id,
    name: 'Beta',
    date: '2026-01-06',
  });
  const project = (project_id: number, active: boolean) =>
    ({ project_id, active, project_name: 'Site', color: 'aaaaaa' }) as EnrichedProject;
  // Project 4 is inactive and project 5 is not in the list, so milestones 3 and 4 drop out.
  vi.mocked(getSearchFilteredProjects).mockReturnValue([project(3, true), project(4, false)]);
  const state = store.getState();
  const highlights = getTeamCapacityHighlights({
    ...state,
    phases: { ...state.phases, phases: { 12: { phase_id: 12, color: 'bbbbbb' } as Phase } },
    milestones: {
      loadState: 'LOADED',
      milestones: {
        1: milestone(1, 3, 12),
        2: milestone(2, 3, 13),
        3: milestone(3, 4),
        4: milestone(4, 5),
      },
    },
  });
  // Milestone 1 takes the colour of phase 12; phase 13 does not exist, so milestone 2 falls back
  // to its project's colour. The arrays must match in length and order, which also proves the
  // absences.
  expect(highlights).toMatchObject({
    '2026-01-05': [moving],
    '2026-01-06': [
      { milestone_id: 1, project_name: 'Site', color: 'bbbbbb' },
      { milestone_id: 2, color: 'aaaaaa' },
      moving,
      { timeoff_id: 1 },
    ],
  });
  expect(Object.keys(highlights)).toHaveLength(2);
  expect(Object.keys(getHolidaysMap(state))).toEqual(['2026-01-05']);
});
