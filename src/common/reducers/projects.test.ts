/*
 * Checks the projects reducer by passing actions through it and comparing what comes out. Starting
 * states are mainly made by loaded, which runs a finished load, and reduce then applies one or
 * more actions in order, each to the state left by the one before. Where an action brings nothing
 * new, toBe demands the same state or record and not just an equal one.
 */
import { beforeAll, describe, expect, test } from 'vitest';
import { type Project, ProjectStatus, type RawProject } from '@/libs/types/project';
import type { ProjectBulkFields } from '../actions/projects/actionRecords';
import { initializeTestConfig } from '../lib/request/testing/initializeTestConfig';
import type { ProjectsState } from '../state/projects';
import projects, { DEFAULT_STATE, getStatus } from './projects';

type HandledAction = Parameters<typeof projects>[1];

beforeAll(initializeTestConfig);

const raw = (rest: Partial<RawProject> = {}): RawProject => ({
  project_id: 7,
  name: 'Website',
  active: 1,
  project_manager: 12,
  ...rest,
});

const reduce = (state: ProjectsState, ...actions: HandledAction[]) =>
  actions.reduce(projects, state);

/**
 * An empty row takes the defaults of raw, so loaded({}) holds project 7 alone.
 */
const loaded = (...rows: Partial<RawProject>[]) =>
  reduce(DEFAULT_STATE, { type: 'projects/LOAD_FINISH', projects: rows.map(raw) });

/**
 * Since raw fills the gaps, the reply repeats the name, the flag and the manager: update({}) after
 * loaded({}) says nothing new.
 */
const update = (project: Partial<RawProject>): HandledAction => ({
  type: 'projects/UPDATED',
  project: raw(project),
});

describe('a reply', () => {
  // Each row pairs part of a reply with the stored fields it leads to. A date from project_dates
  // replaces the plain one, and a null there leaves the date undefined. A budget_total of 0 counts
  // as none, so budget 1500 takes its place. With a project_team, person 1 from people_ids is
  // dropped, and the order 4, 3 is that of the team.
  test.each<[string, Partial<RawProject>, Partial<Project>]>([
    [
      'the dates worked out by the service win',
      { start_date: '2023-12-01', project_dates: { start_date: '2024-01-01', end_date: null } },
      { start_date: '2024-01-01', end_date: undefined },
    ],
    [
      'an amount reads as the user writes it',
      { budget_total: 1234.567 },
      { budget_total: '1,234.57' },
    ],
    [
      'the older name of a budget counts',
      { budget_total: 0, budget: 1500 },
      { budget_total: '1,500' },
    ],
    ['no budget is none', { budget_total: 0 }, { budget_total: null }],
    [
      'the team wins over the list of its people',
      { people_ids: [1], project_team: [{ people_id: 4, hourly_rate: '90.5' }, { people_id: 3 }] },
      { people_ids: [4, 3], people_rates: { 3: null, 4: '90.5' } },
    ],
    ['what the list leaves out is empty', {}, { people_ids: [], tags: [], set_dates: {} }],
  ])('%s', (_name, reply, stored) => {
    expect(loaded(reply).projects[7]).toMatchObject(stored);
  });

  test('of the list keeps what only a single project brings', () => {
    const details: Partial<RawProject> = {
      tags: ['web'],
      client_id: 4,
      color: '#D23197',
      tentative: 1,
      non_billable: 1,
      start_date: '2024-01-01',
      project_team: [{ people_id: 3, hourly_rate: 10 }],
    };
    // An update stores the single project with its details; the list row that follows lacks them,
    // apart from the status.
    const full = reduce(DEFAULT_STATE, update({ ...details, status: ProjectStatus.Tentative }));
    const { projects: merged } = reduce(full, {
      type: 'projects/LOAD_FINISH',
      projects: [raw({ name: 'Site', status: ProjectStatus.Tentative })],
    });
    expect(merged[7]).toEqual({ ...full.projects[7], project_name: 'Site' });
  });

  // A given status wins, even 0, which a check for truthiness would skip in favour of tentative.
  // Without one the flag decides, and without either the project is confirmed.
  test.each([
    [{ status: 0, tentative: 1 }, ProjectStatus.Draft],
    [{ tentative: 1 }, ProjectStatus.Tentative],
    [{ tentative: 0 }, ProjectStatus.Confirmed],
    [{}, ProjectStatus.Confirmed],
  ])('%j has the status %i', (entity, status) => {
    expect(getStatus(entity)).toBe(status);
  });
});

describe('loading', () => {
  test('again what is known changes no project', () => {
    const state = loaded({ project_id: 1 }, { project_id: 2 });
    const again = reduce(
      state,
      { type: 'projects/LOAD_START' },
      {
        type: 'projects/LOAD_FINISH',
        forceLoad: true,
        projects: [raw({ project_id: 1 }), raw({ project_id: 2 })],
      },
    );
    expect(again.projects).toBe(state.projects);
  });

  test('drops the projects that are in neither list; without that of archived ones they count as such', () => {
    const archived = [raw({ project_id: 2, active: 0 })];
    const all = reduce(loaded({ project_id: 1 }, { project_id: 3 }), {
      type: 'projects/LOAD_FINISH',
      projects: null,
      archivedProjects: archived,
      includeArchived: true,
    });
    expect(Object.keys(all.projects)).toEqual(['1', '2', '3']);
    const force = { type: 'projects/LOAD_FINISH', forceLoad: true, isWhole: true } as const;
    // Both lists are here and the load is whole: 1 and 3 are in neither and go.
    const kept = reduce(all, { ...force, projects: [], archivedProjects: archived });
    expect(kept).toMatchObject({ archivedProjectsLoaded: true, loadState: 'LOADED' });
    expect(Object.keys(kept.projects)).toEqual(['2']);
    // No archived list this time, so the missing 3 may be archived and is kept with active false,
    // while 2 stays the same record.
    const unsure = reduce(all, { ...force, projects: [raw({ project_id: 1 })] });
    expect(unsure.projects).toMatchObject({ 1: { active: true }, 3: { active: false } });
    expect(unsure.projects[2]).toBe(all.projects[2]);
    expect(unsure.archivedProjectsLoaded).toBe(false);
  });

  test('that fails keeps the projects', () => {
    const state = loaded({});
    const failed = reduce(state, { type: 'projects/LOAD_FAILED' });
    expect(failed).toEqual({ ...state, loadState: 'LOAD_FAILED' });
  });
});

test('an update that brings nothing new changes nothing, one that does counts as fully loaded', () => {
  const state = loaded({ project_id: 1 }, {});
  expect(reduce(state, update({}))).toBe(state);
  const changed = reduce(state, update({ name: 'Site' }), update({ name: 'Shop' }));
  // The id is added once for each update that changes something, so it can appear twice.
  expect(changed.fullyLoaded).toEqual([7, 7]);
  expect(changed.projects[1]).toBe(state.projects[1]);
});

// The tags start as x and b: x goes, b isn't doubled and the repeated a is added once. An explicit
// status wins over the one that the tentative flag would give. creator_id and budget land in
// project_manager and budget_total, and active keeps the number it came with.
test.each<[ProjectBulkFields, Partial<Project>]>([
  [{ tags: { add: ['a', 'b', 'a'], del: ['x'] } }, { tags: ['b', 'a'] }],
  [{ tentative: 1 }, { tentative: true, status: ProjectStatus.Tentative }],
  [{ status: ProjectStatus.Draft, tentative: 0 }, { status: ProjectStatus.Draft }],
  [
    { creator_id: 12, budget: '1500' },
    { project_manager: 12, budget_total: '1,500' },
  ],
  [{ active: 0 }, { active: 0 }],
])('a bulk update with %j', (fields, expected) => {
  const state = loaded({ tags: ['x', 'b'], project_manager: 1 }, { project_id: 8 });
  // 99 isn't known and must not turn up as a new project.
  const changed = reduce(state, { type: 'projects/BULK_UPDATED', ids: [7, 99], fields });
  expect(changed.projects[7]).toMatchObject(expected);
  expect(changed.projects[8]).toBe(state.projects[8]);
  expect(Object.keys(changed.projects)).toEqual(['7', '8']);
  expect(state.projects[7]?.tags).toEqual(['x', 'b']);
  expect(reduce(state, { type: 'projects/BULK_UPDATED', ids: [7] })).toBe(state);
});

test('new dates reach the projects that are known and differ', () => {
  const dates = { start_date: '2024-01-01', end_date: '2024-02-01' };
  const state = loaded({ ...dates }, { project_id: 8 });
  const toDates = (...ids: number[]): HandledAction => ({
    type: 'projects/DATES_UPDATED',
    projects: ids.map((project_id) => ({ project_id, ...dates })),
  });
  // Project 7 has these dates already and 99 is unknown, so nothing is left to change.
  expect(reduce(state, toDates(7, 99))).toBe(state);
  const changed = reduce(state, toDates(7, 8));
  expect(changed.projects[7]).toBe(state.projects[7]);
  expect(changed.projects[8]).toMatchObject(dates);
});

test('a deleted client leaves its projects, and no others', () => {
  const state = loaded({ client_id: 4 }, { project_id: 8, client_id: 5 });
  const changed = reduce(state, { type: 'DELETE_CLIENT_SUCCESS', id: 4 });
  // The key itself has to go; a client_id set to undefined would fail here.
  expect(changed.projects[7]).not.toHaveProperty('client_id');
  expect(changed.projects[8]).toBe(state.projects[8]);
  expect(state.projects[7]?.client_id).toBe(4);
});

test('deleted projects go, whether their ids are numbers or texts', () => {
  const state = loaded({ project_id: 1 }, { project_id: 2 }, { project_id: 3 });
  const left = reduce(
    state,
    { type: 'projects/DELETED', projectId: '1' },
    { type: 'projects/BULK_DELETED', ids: [2, 99] },
  );
  expect(Object.keys(left.projects)).toEqual(['3']);
  expect(reduce(left, { type: 'projects/DELETED', projectId: 1 })).toBe(left);
});

test('a copy takes over what the service doesn’t say of it', () => {
  const state = loaded({ tags: ['web'] });
  // Keyed by the project that was copied. Copy 9 takes the tags and the rest from 7; the source of
  // copy 10 isn't known, so its lists start empty.
  const result = { 7: [{ project_id: 9, project_name: 'Copy' }], 99: [{ project_id: 10 }] };
  const { projects: copies } = reduce(state, { type: 'projects/BULK_CLONED', result });
  expect(copies[9]).toEqual({ ...state.projects[7], project_id: 9, project_name: 'Copy' });
  expect(copies[10]).toMatchObject({ people_ids: [], tags: [] });
});

describe('the team of a project', () => {
  const work = { project_id: 7, people_id: 5, people_ids: [3, 4] };

  // The team starts as [4]. Newcomers join at its end, first those of people_ids and then
  // people_id, so 3 and 5 follow and 4 isn't repeated. A phase_id of '0' counts as no phase, while
  // 5 leaves the project's team alone. Project 8 isn't loaded, and time off names no project.
  test.each<[string, HandledAction, number[]]>([
    ['takes in who is scheduled', { type: 'CREATE_TASK_SUCCESS', item: work }, [4, 3, 5]],
    [
      'even by an older record',
      { type: 'UPDATE_TASK', item: [{ ...work, phase_id: '0' }], isLiveUpdate: true },
      [4, 3, 5],
    ],
    ['but not for work on a phase', { type: 'UPDATE_TASK', item: { ...work, phase_id: 5 } }, [4]],
    [
      'nor for work elsewhere',
      { type: 'INSERT_TASK_SUCCESS', item: { ...work, project_id: 8 } },
      [4],
    ],
    ['nor for time off', { type: 'REPLACE_TASK_SUCCESS', item: { people_ids: [3] } }, [4]],
    [
      'takes in whom its manager added',
      { type: 'people/PROJECT_ADDED', projectId: 7, peopleIds: [4, 6] },
      [4, 6],
    ],
    [
      'follows a change of one person’s projects',
      { type: 'people/PERSON_PROJECTS_UPDATE', personId: 4, update: { add: [99], del: [7] } },
      [],
    ],
  ])('%s', (_name, action, team) => {
    const state = loaded({ people_ids: [4] });
    const changed = reduce(state, action);
    expect(changed.projects[7]?.people_ids).toEqual(team);
    // A team that is still 4 alone means that the action did nothing, and then the state has to be
    // the same object.
    expect(changed === state).toBe(team.join() === '4');
    expect(reduce(changed, action)).toBe(changed);
  });

  const item = { project_id: 7, people_ids: [4, 5] };
  const edit: HandledAction = { type: 'UPDATE_TASK', item };
  const accepted: HandledAction = { type: 'UPDATE_TASK_SUCCESS', item };
  const refused: HandledAction = { type: 'UPDATE_TASK_FAILURE', item };

  // Of the people in the item only 5 is new. A refusal takes 5 out again unless another open edit,
  // an accepted one, a live update or a reply of the service speaks for that person: two edits
  // need two refusals, and one acceptance outweighs a later refusal. In the last row 4 has left
  // separately, so taking back 5 leaves the team empty.
  test.each<[string, HandledAction[], number[]]>([
    ['shows the people of an edit at once', [edit], [4, 5]],
    ['loses them when it is refused', [edit, refused], [4]],
    ['keeps them for another edit', [edit, edit, refused], [4, 5]],
    ['loses them with the last one', [edit, edit, refused, refused], [4]],
    ['keeps them after an accepted one', [edit, edit, accepted, refused], [4, 5]],
    ['regains them by one', [edit, edit, refused, refused, accepted], [4, 5]],
    [
      'keeps whom another client has scheduled meanwhile',
      [edit, { type: 'CREATE_TASK_SUCCESS', item, isLiveUpdate: true }, refused],
      [4, 5],
    ],
    [
      'keeps whom the service names',
      [edit, update({ name: 'New', people_ids: [5, 4] }), refused],
      [5, 4],
    ],
    [
      'loses them also after another person left',
      [
        edit,
        { type: 'people/PERSON_PROJECTS_UPDATE', personId: 4, update: { add: [], del: [7] } },
        refused,
      ],
      [],
    ],
  ])('%s', (_name, actions, team) => {
    const state = loaded({ people_ids: [4] });
    expect(reduce(state, ...actions).projects[7]?.people_ids).toEqual(team);
  });
});

test('templates are replaced by a load, and merged by an update', () => {
  const template = { ...raw(), project_template_id: 3, start_date: '2024-01-01' };
  const phases = [{ name: 'Design', budget_total: 1000 }];
  // The second load replaces the first, so template 2 is gone. The update has no tags and a null
  // start_date, and both keep what was loaded. In the phases, name turns into phase_name and 1000
  // into '1,000', and a phase without an active flag counts as active.
  const state = reduce(
    DEFAULT_STATE,
    { type: 'templates/LOAD_FINISH', templates: [{ ...template, project_template_id: 2 }] },
    { type: 'templates/LOAD_FINISH', templates: [{ ...template, tags: ['web'], phases }] },
    { type: 'templates/UPDATED', template: { ...template, start_date: null, phases } },
  );
  expect(Object.keys(state.templates)).toEqual(['3']);
  expect(state.templates[3]).toMatchObject({
    tags: ['web'],
    start_date: '2024-01-01',
    phases: [{ phase_name: 'Design', budget_total: '1,000', active: true }],
  });
  expect(reduce(state, { type: 'templates/LOADED', template: { ...template, phases } })).toBe(
    state,
  );
  expect(reduce(state, { type: 'templates/DELETED', templateId: 3 }).templates).toEqual({});
});
