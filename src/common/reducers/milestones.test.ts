/*
 * Checks the milestones reducer through its public function, starting from one loaded state with
 * three milestones. The cases cover how a change merges into a stored record, how whole records
 * replace it, which records a deletion or load leaves, and which actions must hand back the very
 * same state. The shared state is never rebuilt between tests, so they also rely on the reducer
 * not mutating it.
 */
import { expect, test } from 'vitest';
import type { Milestone } from '@/libs/types/milestone';
import {
  MILESTONES_BULK_UPDATE,
  MILESTONES_CREATE_FINISH,
  MILESTONES_LOAD_FAILED,
  MILESTONES_LOAD_FINISH,
  MILESTONES_REMOVE_START,
  MILESTONES_UPDATE_FINISH,
  MILESTONES_UPDATE_START,
  PROJECT_MILESTONES_LOAD_FINISH,
} from '../actions/milestones/actionTypes';
import { PROJECTS_BULK_DELETED, PROJECTS_DELETED } from '../actions/projects/actionTypes';
import { milestones } from './milestones';

type Action = Parameters<typeof milestones>[1];

const milestone = (milestone_id: number, rest: object = {}): Milestone => ({
  milestone_id,
  name: `Milestone ${milestone_id}`,
  project_id: 5,
  date: '2026-01-05',
  ...rest,
});

const derived = { start_date: '2026-01-05', allInstances: [], _allInstancesMemoKey: 'a' };
/**
 * Milestone 2 holds its project id as text and milestone 3 belongs to another project, so the
 * deletion cases can tell matching by value from matching by type.
 */
const held = milestones(undefined, {
  type: MILESTONES_LOAD_FINISH,
  milestones: [
    milestone(1, derived),
    milestone(2, { project_id: '5' }),
    milestone(3, { project_id: 6 }),
  ],
});
const after = (action: Action) => milestones(held, action).milestones;

test('a change is laid over the stored milestone, and what the schedule derived goes', () => {
  // The two ids disagree: merge takes id before milestone_id, so record 1 changes and record 2
  // must stay the same object.
  const change = { id: 1, milestone_id: 2, name: 'Beta', end_date: null };
  const changed = after({ type: MILESTONES_UPDATE_START, milestone: change });
  expect(changed[1]).toStrictEqual(milestone(1, { id: 1, name: 'Beta', end_date: null }));
  expect(changed[2]).toBe(held.milestones[2]);
  expect(held.milestones[1]).toMatchObject(derived);
});

test('a confirmed milestone names the unsaved one, also after its live update', () => {
  let state = milestones(held, { type: MILESTONES_UPDATE_START, milestone: milestone(4) });
  const confirmed = { milestone: milestone(4), temporaryId: 'temp' };
  state = milestones(state, { type: MILESTONES_CREATE_FINISH, ...confirmed });
  // This update carries no replacesTempId. The name survives only because merge spreads the change
  // over the stored record.
  state = milestones(state, { type: MILESTONES_UPDATE_START, milestone: milestone(4) });
  expect(state.milestones[4]).toEqual(milestone(4, { replacesTempId: 'temp' }));
});

test('a bulk update replaces whole records and names them by the longer name', () => {
  // The stored milestone 3 has project 6 and this one has 5, so the strict comparison shows that
  // nothing of the old record is left. Milestone 1 loses its derived fields the same way.
  const result = [{ ...milestone(3), milestone_name: 'Launch' }, milestone(1)];
  const changed = after({ type: MILESTONES_BULK_UPDATE, result });
  expect(changed[3]).toStrictEqual(milestone(3, { id: 3, name: 'Launch' }));
  expect(changed[1]).toStrictEqual(milestone(1, { id: 1 }));
  expect(changed[2]).toBe(held.milestones[2]);
});

// The last column lists the ids that are left. Deleting project 5 removes milestones 1 and 2,
// though one holds 5 and the other '5'.
test.each<[string, Action, string[]]>([
  ['one project', { type: PROJECTS_DELETED, projectId: 5 }, ['3']],
  ['projects by their ids as texts', { type: PROJECTS_BULK_DELETED, ids: ['6'] }, ['1', '2']],
  ['one milestone', { type: MILESTONES_REMOVE_START, milestoneId: 2 }, ['1', '3']],
  ['all, after a failed load', { type: MILESTONES_LOAD_FAILED }, []],
  [
    'none, after a load of one project',
    { type: PROJECT_MILESTONES_LOAD_FINISH, milestones: [milestone(4)] },
    ['1', '2', '3', '4'],
  ],
])('what goes: %s', (_which, action, left) => {
  expect(Object.keys(after(action))).toEqual(left);
});

// The comparison is by reference, so a copy with equal content would fail. An update's finish is
// among these actions: its reply, here with another name, isn't merged.
test('actions without a milestone that is known here change nothing', () => {
  const actions: Action[] = [
    { type: MILESTONES_UPDATE_FINISH, milestone: milestone(1, { name: 'Reply' }) },
    { type: MILESTONES_UPDATE_START, milestone: { name: 'No id' } },
    { type: MILESTONES_REMOVE_START },
    { type: PROJECTS_DELETED, projectId: 99 },
    { type: PROJECTS_BULK_DELETED },
  ];
  for (const action of actions) expect(milestones(held, action)).toBe(held);
});
