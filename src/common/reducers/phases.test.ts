/*
 * Runs the phases reducer on hand-made actions and checks the state it gives back. Starting states
 * come from the reducer itself through a finished load, so the records under test have been mapped
 * like those of a reply. Values are compared with toEqual or toMatchObject, while toBe checks
 * identity: a change that brings nothing new has to return the very same state or record.
 */
import { beforeAll, describe, expect, test } from 'vitest';
import type { Phase, RawPhase } from '@/libs/types/phase';
import { type Project, ProjectStatus, type RawProject } from '@/libs/types/project';
import { LOGGED_TIME_CREATED } from '../actions/loggedTimes/actionTypes';
import {
  PHASES_BULK_UPDATED,
  PHASES_DELETED,
  PHASES_LOAD_FAILED,
  PHASES_LOAD_FINISH,
  PHASES_UPDATED,
} from '../actions/phases/actionTypes';
import {
  PROJECTS_BULK_DELETED,
  PROJECTS_BULK_UPDATED,
  PROJECTS_DELETED,
  PROJECTS_UPDATED,
} from '../actions/projects/actionTypes';
import {
  CREATE_TASK_SUCCESS,
  UPDATE_TASK,
  UPDATE_TASK_FAILURE,
} from '../actions/tasks/actionTypes';
import { initializeTestConfig } from '../lib/request/testing/initializeTestConfig';
import type { PhasesState } from '../state/phases';
import phases, { DEFAULT_STATE } from './phases';

beforeAll(initializeTestConfig);

/**
 * The reducer's module doesn't export its action union, so it is read off the second parameter.
 */
type Action = Parameters<typeof phases>[1];

/**
 * A confirmed, active row with person 4 on its team. Since rest is spread last, a key given as
 * undefined blanks the default: people_ids: undefined makes a row that is silent on its people.
 */
const raw = (phase_id: number, project_id: number, rest: Partial<RawPhase> = {}): RawPhase => ({
  phase_id,
  project_id,
  name: `Phase ${phase_id}`,
  start_date: '2026-01-05',
  end_date: '2026-01-09',
  active: 1,
  status: ProjectStatus.Confirmed,
  people_ids: [4],
  ...rest,
});

const holding = (...rows: RawPhase[]): PhasesState =>
  phases(undefined, { type: PHASES_LOAD_FINISH, phases: rows });

const project = (rest: Partial<RawProject>) => ({ project_id: 3, ...rest }) as RawProject;
const before = (rest: Partial<Project>) =>
  ({ project_id: 3, active: true, status: ProjectStatus.Confirmed, ...rest }) as Project;

describe('what the service sends', () => {
  // Carries both people_ids, 4 by default, and a phase_team of 7 and 8. The team wins, so 4 must
  // not show up in the stored phase.
  const single = raw(1, 3, {
    color: '2e5fe8',
    tentative: 0,
    non_billable: 1,
    budget_total: 1234.567,
    default_hourly_rate: null,
    phase_team: [{ people_id: 7, hourly_rate: 1500 }, { people_id: 8 }],
  });

  test('a single phase comes with all its fields, amounts as the user reads them', () => {
    expect(holding(single).phases[1]).toMatchObject({
      phase_name: 'Phase 1',
      active: true,
      budget_total: '1,234.57',
      default_hourly_rate: null,
      people_ids: [7, 8],
      people_rates: { 7: '1,500', 8: null },
      tentative: false,
      non_billable: true,
    });
  });

  test('a phase that comes again as it was changes nothing', () => {
    const state = holding(single);
    expect(phases(state, { type: PHASES_UPDATED, phases: [single] })).toBe(state);
  });

  // The new row has neither a budget nor a team. The budget turns null because mapPhase writes
  // that field whatever the row holds, while color and non_billable are written only when the row
  // has them. The team stays too.
  test('a row of the list keeps what it lacks and replaces the rest', () => {
    const state = phases(holding(single), {
      type: PHASES_UPDATED,
      phases: [raw(1, 3, { name: 'Build', people_ids: undefined })],
    });
    expect(state.phases[1]).toMatchObject({
      phase_name: 'Build',
      budget_total: null,
      people_ids: [7, 8],
      people_rates: { 7: '1,500' },
      color: '2e5fe8',
      non_billable: true,
    });
  });

  test('a reply that is silent on them leaves an archived draft an archived draft', () => {
    const draft = raw(1, 3, { active: 0, status: ProjectStatus.Draft });
    // Takes the keys out of the row. With neither status nor tentative to go by, getStatus would
    // answer Confirmed, so the draft survives only because mergePhases puts the stored status
    // back.
    const { active: _active, status: _status, ...silent } = draft;
    const state = phases(holding(draft), {
      type: PHASES_BULK_UPDATED,
      result: [{ ...silent, name: 'New' } as RawPhase],
    });
    expect(state.phases[1]).toMatchObject({
      phase_name: 'New',
      active: false,
      status: ProjectStatus.Draft,
    });
  });
});

test('a load leaves unchanged phases the same records, and active ones that it lacks count as archived', () => {
  const first = holding(raw(1, 3), raw(2, 3));
  const again = phases(first, { type: PHASES_LOAD_FINISH, phases: [raw(1, 3), raw(2, 3)] });
  expect(again.phases).toBe(first.phases);
  expect(again.archivedPhasesLoaded).toBe(false);

  // Phase 1 moves to the archived list with nothing but its flag changed, so the stored record may
  // differ from the first in active alone.
  const archived = phases(first, {
    type: PHASES_LOAD_FINISH,
    phases: [raw(2, 3, { name: 'B' })],
    archivedPhases: [raw(1, 3, { active: 0 })],
  });
  expect(archived.phases[1]).toEqual({ ...first.phases[1], active: false });
  expect(archived.phases[2]?.phase_name).toBe('B');
  expect(archived).toMatchObject({ loadState: 'LOADED', archivedPhasesLoaded: true });

  const failed = phases(archived, { type: PHASES_LOAD_FAILED });
  expect(failed).toEqual({ ...archived, loadState: 'LOAD_FAILED' });
});

const lean = { tentative: undefined };
const { Draft, Tentative, Confirmed } = ProjectStatus;

// Each row gives the fields sent, the fields the project had and what its phase takes over. A
// tentative flag alone also sets the status: 1 gives Tentative, 0 gives Confirmed. A status sent
// along wins, so tentative 1 with Draft ends as a draft. In the last row the old flag is unknown,
// and the step from Confirmed to Tentative shows the change.
test.each<
  [change: string, sent: Partial<RawProject>, had: Partial<Project>, gives: Partial<Phase>]
>([
  ['archived', { active: 0 }, {}, { active: false }],
  ['restored', { active: 1 }, { active: false }, { active: true }],
  ['tentative', { tentative: 1 }, { tentative: false }, { tentative: true, status: Tentative }],
  ['confirmed', { tentative: 0 }, { tentative: true }, { tentative: false, status: Confirmed }],
  [
    'another status',
    { tentative: 1, status: Draft },
    { tentative: false },
    { tentative: true, status: Draft },
  ],
  [
    'tentative, after a load without the flag',
    { tentative: 1, status: Tentative },
    lean,
    { tentative: true, status: Tentative },
  ],
])('phases follow their project: %s', (_change, sent, had, gives) => {
  const start = holding(raw(1, 3, { active: 0, tentative: 0 }), raw(2, 4));
  const state = phases(start, {
    type: PROJECTS_UPDATED,
    project: project(sent),
    prevProject: before(had),
  });
  expect(state.phases[1]).toEqual({ ...start.phases[1], ...gives });
  expect(state.phases[2]).toBe(start.phases[2]);
});

// A few of these are less plain than the rest: tentative 0 against an unknown flag counts as
// unchanged while the status is the same, a project without prevProject can't be compared, and a
// phase_id of null or 0 looks up phase 0, which isn't there.
test('changes that concern no phase give the same state', () => {
  const state = holding(raw(1, 3), raw(2, 4));
  const renamed = project({ name: 'New', active: 1, tentative: 0, status: Confirmed });
  const loggedTime = { people_id: 7, phase_id: 0 } as never;
  const actions: Action[] = [
    { type: PROJECTS_UPDATED, project: renamed, prevProject: before(lean) },
    { type: PROJECTS_UPDATED, project: project({ name: 'New' }), prevProject: before({}) },
    { type: PROJECTS_UPDATED, project: project({ active: 0 }) },
    { type: PROJECTS_BULK_UPDATED, ids: [3], fields: { color: 'ffffff' } },
    { type: PROJECTS_BULK_UPDATED, ids: [3] },
    { type: PROJECTS_DELETED, projectId: 9 },
    { type: PROJECTS_BULK_DELETED },
    { type: PHASES_DELETED, phaseIds: [9] },
    { type: PHASES_BULK_UPDATED, result: [] },
    { type: UPDATE_TASK },
    { type: UPDATE_TASK, item: { phase_id: 1, people_id: 4 } },
    { type: UPDATE_TASK, item: [{ phase_id: 1, people_id: 5 }] },
    { type: CREATE_TASK_SUCCESS, item: { phase_id: 99, people_id: 5 } },
    { type: CREATE_TASK_SUCCESS, item: { phase_id: null, people_id: 5 } },
    { type: LOGGED_TIME_CREATED, loggedTime },
  ];
  for (const action of actions) expect(phases(state, action)).toBe(state);
});

test('a bulk edit archives the phases of its projects', () => {
  const start = holding(raw(1, 5), raw(2, 4));
  const fields = { active: 0 } as const;
  const state = phases(start, { type: PROJECTS_BULK_UPDATED, ids: ['5'], fields });
  // The number 0, not false: a bulk edit's flag is copied as sent, whereas a single project's goes
  // through Boolean.
  expect(state.phases[1]?.active).toBe(0);
  expect(state.phases[2]).toBe(start.phases[2]);
});

test('phases go with their projects, whether ids are numbers or texts', () => {
  const start = holding(raw(1, 3), raw(2, 4), raw(3, 5));
  const idsAfter = (action: Action) => Object.keys(phases(start, action).phases);
  expect(idsAfter({ type: PHASES_DELETED, phaseIds: [1, '2'] })).toEqual(['3']);
  // Phase 3 stays although the id is 3, because the ids here are those of projects and it belongs
  // to project 5.
  expect(idsAfter({ type: PROJECTS_DELETED, projectId: '3' })).toEqual(['2', '3']);
  expect(idsAfter({ type: PROJECTS_BULK_DELETED, ids: [3, '5'] })).toEqual(['2']);
});

test('whoever works on a phase joins its team once', () => {
  let state = holding(raw(12, 3));
  // The text '12' finds phase 12, since the id goes through Number. Person 4 is on the team
  // already, so 5 and 7 are added.
  const item = { phase_id: '12', people_ids: [4, 5], people_id: 7 };
  state = phases(state, { type: CREATE_TASK_SUCCESS, item });
  const loggedTime = [
    { phase_id: 12, people_id: 9 },
    { phase_id: 12, people_id: 10 },
  ] as never;
  // Of a list of logged times only the first entry counts, so 9 joins and 10 doesn't.
  state = phases(state, { type: LOGGED_TIME_CREATED, loggedTime });
  expect(state.phases[12]?.people_ids).toEqual([4, 5, 7, 9]);
  expect(item.people_ids).toEqual([4, 5]);
});

test('the people of a refused edit leave the phase’s team again', () => {
  const state = holding(raw(12, 3));
  const item = { phase_id: 12, people_ids: [4, 5] };
  const edited = phases(state, { type: UPDATE_TASK, item });
  expect(edited.phases[12]?.people_ids).toEqual([4, 5]);
  // Only 5 goes, as 4 was on the team before the edit.
  expect(phases(edited, { type: UPDATE_TASK_FAILURE, item })).toEqual(state);
});

test('the first state', () => {
  expect(phases(undefined, { type: UPDATE_TASK })).toBe(DEFAULT_STATE);
});
