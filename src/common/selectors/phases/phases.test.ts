/*
 * Checks which phase options users of several account types get, how phases are looked up, and
 * that results keep their identity when another part of the store changes. Small builders fill a
 * test store with partial records cast to the full types. Tests then vary the resulting state by
 * spreading it, without dispatching anything.
 */
import { describe, expect, test } from 'vitest';
import { AccountType } from '@/libs/types/account';
import type { Phase } from '@/libs/types/phase';
import { type Project, ProjectStatus } from '@/libs/types/project';
import type { ReduxState } from '../../state/reduxState';
import { createTestStore } from '../../store/testing/createTestStore';
import {
  getNonTentativePhasesOptions,
  getPhaseById,
  getPhases,
  getPhasesByProjectId,
  getPhasesOptions,
  getProjectPhases,
} from '.';

/**
 * By default a phase is active, confirmed and has nobody on it. Overrides are spread last, so they
 * win.
 */
const phase = (phase_id: number, project_id: number, rest: Partial<Phase> = {}) =>
  ({
    phase_id,
    project_id,
    phase_name: `Phase ${phase_id}`,
    active: true,
    status: ProjectStatus.Confirmed,
    people_ids: [],
    start_date: '2026-01-05',
    ...rest,
  }) as Phase;

/**
 * Manager 1 isn't the default user's account 50, so a limited user doesn't see the whole project
 * unless a case changes that.
 */
const project = (project_id: number, rest: Partial<Project> = {}) =>
  ({ project_id, project_manager: 1, common: false, people_ids: [], ...rest }) as Project;

const toMap = <Item>(items: Item[], key: keyof Item) =>
  Object.fromEntries(items.map((item) => [item[key], item]));

type User = Partial<ReduxState['currentUser']>;

/**
 * Person 7 is the one that the phases below name in people_ids.
 */
const stateOf = (phases: Phase[], projects: Project[] = [], user: User = {}): ReduxState =>
  createTestStore({
    currentUser: { account_id: 50, people_id: 7, ...user },
    phases: { phases: toMap(phases, 'phase_id') },
    projects: { projects: toMap(projects, 'project_id') },
  }).getState();

/** The labels by project. */
const labelsOf = (state: ReduxState, getOptions = getPhasesOptions) =>
  Object.fromEntries(
    Object.entries(getOptions(state)).map(([id, options]) => [id, options.map((o) => o.label)]),
  );

describe('the phases that a user may pick', () => {
  // Person 7 is on phases 2, 3 and 4, but 3 is archived and 4 is a draft, so 2 alone is left as
  // their own. Project 4 has just an archived phase and must not appear at all, not even with "No
  // phase".
  const phases = [
    phase(1, 3, { phase_name: 'beta' }),
    phase(2, 3, { phase_name: 'Alpha', people_ids: [7] }),
    phase(3, 3, { active: false, people_ids: [7] }),
    phase(4, 3, { status: ProjectStatus.Draft, people_ids: [7] }),
    phase(5, 4, { active: false }),
  ];
  const { Admin, Manager, Member, ProjectManager } = AccountType;
  const all = { 3: ['Alpha', 'beta', 'No phase'] };

  // The first five rows see the whole project, each for a different reason. The member of one
  // phase gets "Alpha" without "No phase", and a null people_id matches nobody.
  test.each<[who: string, user: User, project: Partial<Project>, expected: object]>([
    ['an admin', { account_tid: Admin }, {}, all],
    ['a manager', { account_tid: Manager }, {}, all],
    ['a member of the project', { account_tid: Member }, { people_ids: [7] }, all],
    ['a member, of a common project', { account_tid: Member }, { common: true }, all],
    ["the project's manager", { account_tid: ProjectManager }, { project_manager: 50 }, all],
    ['a member of one phase', { account_tid: Member }, {}, { 3: ['Alpha'] }],
    ['a member without a person', { account_tid: Member, people_id: null }, {}, {}],
  ])('%s', (_who, user, rest, expected) => {
    expect(labelsOf(stateOf(phases, [project(3, rest)], user))).toEqual(expected);
  });

  test('of an unknown project, those of their own', () => {
    // No project is stored, so access can come just from people_ids of phase 2.
    const state = stateOf(phases, [], { account_tid: Member });
    expect(labelsOf(state)).toEqual({ 3: ['Alpha'] });
  });

  test('drafts only in the project plan', () => {
    const state = stateOf(phases, [], { account_tid: Admin });
    // Sorted by name alone, "No phase" would come before "Phase 4"; its place here shows that id 0
    // goes last.
    const inPlan: ReduxState = { ...state, appInfo: { ...state.appInfo, viewType: 'projects' } };
    expect(labelsOf(inPlan)).toEqual({ 3: ['Alpha', 'beta', 'Phase 4', 'No phase'] });
  });

  test('without the tentative ones', () => {
    // The project still counts as seen whole, so its "No phase" remains after the one tentative
    // phase is dropped.
    const state = stateOf([phase(1, 3, { tentative: true })], [], { account_tid: Admin });
    expect(labelsOf(state, getNonTentativePhasesOptions)).toEqual({ 3: ['No phase'] });
  });
});

test('look-ups', () => {
  const phases = [
    phase(12, 3, { phase_name: 'b' }),
    phase(13, 3, { phase_name: 'A' }),
    phase(9, 3, { start_date: '2026-02-02' }),
    phase(10, 4),
  ];
  const state = stateOf(phases);
  const idsOf = (found: readonly Phase[] | undefined) => found?.map(({ phase_id }) => phase_id);
  expect(idsOf(getPhases(state))).toEqual([9, 10, 12, 13]);
  expect(idsOf(getProjectPhases(state)[3])).toEqual([9, 12, 13]);
  // Phases 12 and 13 share a start date, so the names decide and "A" precedes "b"; 9 starts later
  // and comes last.
  expect(idsOf(getPhasesByProjectId(state, 3))).toEqual([13, 12, 9]);
  expect(getPhasesByProjectId(state, 0)).toEqual([]);
  // Both 0 and an unknown id give null, not undefined.
  expect([getPhaseById(state, 12), getPhaseById(state, 0), getPhaseById(state, 99)]).toEqual([
    phases[0],
    null,
    null,
  ]);
});

test('a change elsewhere in the store computes nothing anew', () => {
  const state = stateOf([phase(1, 3), phase(2, 4)], [project(3)], {
    account_tid: AccountType.Admin,
  });
  // Projects 3 and 4 are read in turn, so a selector that kept just its latest result would
  // compute the first one anew.
  const read = (from: ReduxState) => [
    getPhases(from),
    getPhasesByProjectId(from, 3),
    getPhasesByProjectId(from, 4),
    getPhasesOptions(from),
    getNonTentativePhasesOptions(from),
  ];
  const first = read(state);
  const later = read({ ...state, timer: { ...state.timer } });
  for (const [index, result] of later.entries()) expect(result).toBe(first[index]);
});
