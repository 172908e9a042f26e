import { expect, test } from 'vitest';
import type { LoggedTime } from '@/libs/types/loggedTime';
import { selectDatesManager } from '../../../selectors/currentUser/datesManager';
import type { ScheduleReduxState } from '../../../selectors/dunavo';
import { createTestStore } from '../../../store/testing/createTestStore';
import { MONDAY, makeLoggedTime, makePhase, makeTask } from '../../testing/records';
import { selectVisibleLoggedTimes } from './selectVisibleLoggedTimes';
import { selectVisiblePhases } from './selectVisiblePhases';
import { selectVisibleTasks } from './selectVisibleTasks';

const EARLIER = { start_date: '2024-04-01', end_date: '2024-04-02' };
const repeating = (repeat_end_date: string) => ({ ...EARLIER, repeat_state: 1, repeat_end_date });

const tasks = {
  seen: makeTask('seen'),
  past: makeTask('past', EARLIER),
  other: makeTask('other', { people_ids: [8] }),
  linked: makeTask('linked', { ...EARLIER, people_ids: [8], root_task_id: 'seen' }),
  draft: makeTask('draft', { status: 0 }),
  repeated: makeTask('repeated', repeating('2024-05-05')),
  ended: makeTask('ended', repeating('2024-05-04')),
};
const loggedTimes = {
  seen: makeLoggedTime('seen'),
  referring: makeLoggedTime('referring', { date: '2024-04-01', reference_date: MONDAY }),
  past: makeLoggedTime('past', { date: '2024-04-01' }),
  other: makeLoggedTime('other', { people_id: 8 }),
  orphan: makeLoggedTime('orphan', { project_id: 99 }),
  found: { ...makeLoggedTime('found'), data_type: 'search' } as unknown as LoggedTime,
  deleted: {
    logged_time_id: 'deleted',
    replacesTempId: 'deleted',
    data_type: 'delete_placeholder',
  },
} as const;
const phases = { 1: makePhase(1), 2: makePhase(2, EARLIER), 3: makePhase(3, { project_id: 2 }) };

const shared = createTestStore({
  tasks: { tasks, fullyHydrated: true },
  loggedTimes: { loggedTimes },
  phases: { phases },
  projects: { projects: { 1: { project_id: 1, active: true } } as never },
}).getState();
const start = selectDatesManager(shared).toNum(MONDAY);

const createState = (projectsIds: number[]): ScheduleReduxState => ({
  ...shared,
  schedule: {
    fetchedRanges: [],
    fetchRequestedRanges: [],
    startDate: null,
    endDate: null,
    visibleDataWindow: {
      start,
      end: start + 4,
      peopleIds: new Set([7]),
      projectsIds: new Set(projectsIds),
    },
  },
});

test('only what can show in the visible rows and weeks is kept', () => {
  const state = createState([1]);
  expect(Object.keys(selectVisibleTasks(state) ?? {})).toEqual(['seen', 'linked', 'repeated']);
  expect(Object.keys(selectVisibleLoggedTimes(state))).toEqual(['seen', 'referring', 'deleted']);
  const own = { ...state, currentUser: { ...state.currentUser, people_id: 7 } };
  expect(Object.keys(selectVisibleLoggedTimes(own))).toContain('orphan');
  expect(Object.keys(selectVisiblePhases(state))).toEqual(['1']);
  expect(selectVisiblePhases(createState([]))).toEqual({});
});
