/*
 * Runs the phase loads and edits against a fake fetch and checks both the requests they send and
 * what the store holds afterwards. Each test starts with one stored phase, and a test sets what
 * the service says by assigning `answer` before it dispatches. The mappings to request bodies and
 * editor records are also checked directly, without a store. Where the action itself matters, the
 * thunk is run by hand with a dispatch that collects what it gets.
 */
import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { config } from '@/libs/config/config';
import { logger } from '@/libs/logger/logger';
import type { Phase, RawPhase } from '@/libs/types/phase';
import { type Project, ProjectStatus } from '@/libs/types/project';
import { type FakeReply, fakeFetch, type RecordedCall } from '../../lib/request/testing/fakeFetch';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import { listCalls } from '../../lib/request/testing/listCalls';
import type { ReduxState } from '../../state/reduxState';
import { createSignedInStore } from '../../store/testing/createSignedInStore';
import type { TestStore } from '../../store/testing/createTestStore';
import { ensurePhaseLoaded, ensurePhasesLoaded, ensureProjectPhasesLoaded } from './loadPhases';
import { mapPhaseToPhaseRecord, mapTemplatePhaseToPhaseRecord } from './phaseRecords';
import { mapPhaseToV3, type PhaseInput } from './phaseRequests';
import {
  createPhase,
  deletePhase,
  shiftPhaseTimeline,
  storePhaseRecord,
  updatePhase,
  updatePhaseFromSidePanel,
} from './phases';

beforeAll(initializeTestConfig);

const DATES = { start_date: '2026-01-05', end_date: '2026-01-09' };

/** As a load of all phases leaves it: without its rates, colour and flags. */
const lean: Phase = {
  phase_id: 12,
  project_id: 3,
  phase_name: 'Design',
  active: true,
  status: ProjectStatus.Tentative,
  budget_total: '1,234.5',
  default_hourly_rate: null,
  people_ids: [4, 7],
  ...DATES,
};
/**
 * A row as the service sends it, with `name` and a numeric `active` where the stored phase has
 * `phase_name` and a boolean.
 */
const reply = (rest: Partial<RawPhase> = {}): RawPhase => ({
  phase_id: 12,
  project_id: 3,
  name: 'Design',
  active: 1,
  ...DATES,
  ...rest,
});

let store: TestStore;
let calls: RecordedCall[];
let answer: (call: RecordedCall) => FakeReply;

/**
 * Replaces the whole store, so a test can call it again to drop the one from beforeEach. The cast
 * lets a project have just the fields under test.
 */
const startWith = (phases: Partial<ReduxState['phases']>, project: Partial<Project> = {}) => {
  store = createSignedInStore({
    phases,
    projects: { projects: { 3: { project_id: 3, ...project } as Project } },
  });
};

beforeEach(() => {
  vi.spyOn(logger, 'log').mockReturnValue();
  startWith({ phases: { 12: lean } });
  answer = () => ({ json: reply() });
  // The wrapper looks up `answer` at each call; handing over `answer` itself would fix the default
  // reply for the whole test.
  calls = fakeFetch((call) => answer(call));
});

/**
 * Gives an entry per request, the method with the path and then the body if there is one, so
 * flat() turns a run of GET calls into plain strings.
 */
const sent = () => listCalls(calls);

describe('loads', () => {
  const ACTIVE = 'GET phases/all?lean=1&active=1&internal_pagination=1';
  const ARCHIVED = 'GET phases/all?lean=1&archived=1&internal_pagination=1';
  const all = { forceLoad: true, includeArchived: true };

  // Each row holds the load state to start from, the options and the requests expected. A load
  // under way holds back even a forced one, a loaded slice asks just for what it lacks, and a
  // failed load counts as not loaded.
  test.each<
    [ReduxState['phases']['loadState'], Parameters<typeof ensurePhasesLoaded>[0], string[]]
  >([
    ['LOADING', all, []],
    ['LOADED', {}, []],
    ['LOADED', { includeArchived: true }, [ARCHIVED]],
    ['LOADED', { forceLoad: true }, [ACTIVE]],
    ['LOAD_FAILED', {}, [ACTIVE]],
    ['UNLOADED', all, [ACTIVE, ARCHIVED]],
  ])('%s %o', async (loadState, options, expected) => {
    // Phase 13 is in the archived list alone, so finding it in the store tells whether that list
    // was taken in.
    answer = ({ url }) => ({ json: url.includes('archived') ? [reply({ phase_id: 13 })] : [] });
    startWith({ loadState });
    await store.dispatch(ensurePhasesLoaded(options));
    expect(sent().flat()).toEqual(expected);
    const { phases, archivedPhasesLoaded } = store.getState().phases;
    expect(archivedPhasesLoaded).toBe(expected.includes(ARCHIVED));
    expect(13 in phases).toBe(archivedPhasesLoaded);
  });

  test('a failed one resolves and keeps the phases', async () => {
    answer = () => ({ status: 404, json: { message: 'No' } });
    // The plain await is itself a check: a rejection would fail the test here.
    await store.dispatch(ensurePhasesLoaded());
    expect(store.getState().phases).toMatchObject({
      phases: { 12: lean },
      loadState: 'LOAD_FAILED',
    });
  });

  test('loads of one phase or one project leave the load of all still to do', async () => {
    // Phase 12 is stored already, yet the list below expects a request for it, which asks for the
    // team too.
    const stored = await store.dispatch(ensurePhaseLoaded(12));
    expect(stored).toBe(store.getState().phases.phases[12]);
    answer = () => ({ json: [reply({ phase_id: 13 })] });
    // The result holds the one phase of the reply, while the store keeps phase 12 beside it.
    expect(await store.dispatch(ensureProjectPhasesLoaded(3))).toHaveLength(1);
    expect(Object.keys(store.getState().phases.phases)).toEqual(['12', '13']);
    // Were the state LOADED after these partial loads, a later ensurePhasesLoaded would skip the
    // list of active phases.
    expect(store.getState().phases.loadState).toBe('UNLOADED');
    expect(sent().flat()).toEqual([
      'GET phases/12?expand=phase_team',
      'GET phases/all?lean=1&project_id=3&internal_pagination=1',
    ]);
  });
});

describe('requests', () => {
  // Takes the body through JSON text as a request would, which drops keys whose value is
  // undefined.
  const json = (phase: PhaseInput) => JSON.parse(JSON.stringify(mapPhaseToV3(phase)));

  test('what a row of the list lacks is not sent', () => {
    // toEqual fails on an extra key, so this also shows that people_ids 4 and 7 don't become a
    // phase_team while their rates are unknown. The budget '1,234.5' loses its grouping comma on
    // the way.
    expect(json(lean)).toEqual({
      phase_id: 12,
      project_id: 3,
      name: 'Design',
      active: 1,
      status: 1,
      tentative: 1,
      budget_total: '1234.5',
      default_hourly_rate: null,
      ...DATES,
    });
  });

  // Each row names the case, the input and the part of the body that must be there. A rate of
  // '1,500' goes out as '1500', and a null rate stays null. An empty phase_team is a change in its
  // own right and becomes { set: [] }, unlike one that is left out.
  test.each<[string, PhaseInput, object]>([
    [
      'a new phase is billable unless told otherwise',
      { status: 0 },
      { active: 0, non_billable: 0 },
    ],
    [
      'the team is made of people and rates',
      { ...lean, people_rates: { 4: '1,500', 7: null } },
      {
        phase_team: [
          { people_id: 4, hourly_rate: '1500' },
          { people_id: 7, hourly_rate: null },
        ],
      },
    ],
    [
      'the team of a copy, of its people alone',
      { people_ids: [4] },
      { phase_team: [{ people_id: 4 }] },
    ],
    ['an empty change empties the team', { ...lean, phase_team: {} }, { phase_team: { set: [] } }],
    ['a change of the team', { phase_team: { del: [4] } }, { phase_team: { del: [4] } }],
  ])('%s', (_what, phase, expected) => {
    expect(json(phase)).toMatchObject(expected);
  });
});

describe('edits', () => {
  test('a resize sends the dates, and tasks learn of the phase before it', async () => {
    // Ends on 01-08 where the stored phase ends on 01-09, so the check of prevPhases can tell the
    // given original from the stored phase.
    const original = { ...lean, end_date: '2026-01-08' };
    const options = { originalEntity: original, opts: { isResize: true } };
    const records: unknown[] = [];
    answer = () => ({ json: reply({ end_date: '2026-01-12' }) });
    const { getState } = store;
    const run = updatePhase({ ...lean, end_date: '2026-01-12' }, options);
    await run((made: unknown) => {
      records.push(made);
      return Promise.resolve(made) as never;
    }, getState);
    // Serves two checks: the request must equal it exactly, while the phase in the action may have
    // more fields.
    const body = { phase_id: 12, start_date: '2026-01-05', end_date: '2026-01-12' };
    expect(sent()).toEqual([['PATCH phases/12?expand=phase_team', body]]);
    expect(records).toMatchObject([{ phases: [body], prevPhases: [original] }]);
  });

  test('the phase before a change is the one before the request', async () => {
    const records: { prevPhases?: unknown[] }[] = [];
    // Plays the live update that overtakes the answer: the store already says 'Echo' when the
    // reply arrives.
    answer = () => {
      store.dispatch({ type: 'phases/UPDATED', phases: [reply({ name: 'Echo' })] });
      return { json: reply({ name: 'Echo' }) };
    };
    await updatePhaseFromSidePanel(12, { phase_name: 'Echo', status: 2 })((made: unknown) => {
      records.push(made as object);
      return Promise.resolve(made) as never;
    }, store.getState);
    expect(sent()[0]?.[1]).toEqual({ name: 'Echo', status: 2, tentative: 0 });
    // toBe asks for the very object that was stored at the start, which a read after the request
    // would no longer find.
    expect(records[0]?.prevPhases?.[0]).toBe(lean);
  });

  test('a shift moves the phase and its milestones, and tells subscribers once', async () => {
    const milestone = { milestone_id: 5, name: 'Beta', project_id: 3, date: '2026-01-07' };
    const moved = { start_date: '2026-01-06', end_date: '2026-01-10' };
    answer = () => ({ json: { task: [], milestone: [milestone], phase: reply(moved) } });
    let notified = 0;
    store.subscribe(() => {
      notified += 1;
    });
    await store.dispatch(shiftPhaseTimeline({ ...lean, ...moved }, { originalEntity: lean }));
    // The end moves as well, from 01-09 to 01-10, but just the start is sent.
    expect(sent()).toEqual([['POST phases/12/shift', { start_date: '2026-01-06' }]]);
    expect(store.getState().phases.phases[12]).toMatchObject(moved);
    expect(store.getState().milestones.milestones[5]).toEqual(milestone);
    // The thunk dispatches several times after the reply; without its batch, subscribers would be
    // called more than once.
    expect(notified).toBe(1);
  });

  test('each one that the service refuses rejects and changes nothing', async () => {
    answer = () => ({ status: 422, json: { message: 'No' } });
    const before = store.getState().phases;
    // The edits can share one store because a refused edit leaves it as it was for the next.
    for (const edit of [
      createPhase(lean),
      updatePhase(lean),
      shiftPhaseTimeline(lean),
      storePhaseRecord(mapPhaseToPhaseRecord(lean)),
      updatePhaseFromSidePanel(12, { phase_name: 'A' }),
      deletePhase(12),
    ]) {
      await expect(store.dispatch<Promise<unknown>>(edit)).rejects.toMatchObject({ message: 'No' });
    }
    // Compares the slice by identity, so even an action that rebuilt it with equal contents would
    // fail.
    expect(store.getState().phases).toBe(before);
  });
});

describe('an editor saves', () => {
  // The phase id 0 leads storePhaseRecord down its path for a new phase. non_billable is false so
  // that the first case below can show the project's flag winning over it.
  const unsaved = { phase_id: 0, temp_id: 'a', project_id: 3, non_billable: false };
  // The second member has a rate but no person, and must be missing from the team that is sent.
  const team = [{ people_id: 4, hourly_rate: '80' }, { hourly_rate: '90' }];

  // In the first case the project's true turns the record's false into 1, and Draft gives status 0
  // and tentative 0. In the second the project has no flag, so the record's own false goes out as
  // 0, while Tentative gives 1 for both status and tentative.
  test.each<[string, Partial<Project>, object]>([
    [
      'a phase as billable and tentative as its project',
      { non_billable: true, status: ProjectStatus.Draft },
      { non_billable: 1, status: 0, tentative: 0 },
    ],
    [
      'a phase of a project from the list, which lacks the flag',
      { status: ProjectStatus.Tentative },
      { status: 1, tentative: 1, non_billable: 0 },
    ],
  ])('%s', async (_what, project, expected) => {
    startWith({}, project);
    await store.dispatch(storePhaseRecord({ ...mapPhaseToPhaseRecord(lean), ...unsaved }, team));
    const [request, body] = sent()[0] ?? [];
    expect(request).toBe('POST phases?expand=phase_team');
    expect(body).toMatchObject({ name: 'Design', budget_total: 1234.5, ...expected });
    expect(body).toMatchObject({ phase_team: [{ people_id: 4, hourly_rate: '80' }] });
    expect(body).not.toHaveProperty('temp_id');
    // The store began without phases, so this entry comes from the reply and stands under the id
    // given there.
    expect(store.getState().phases.phases[12]).toMatchObject({ phase_name: 'Design' });
  });

  test('a phase from the list without what the list leaves out', async () => {
    await store.dispatch(storePhaseRecord({ ...mapPhaseToPhaseRecord(lean), phase_name: 'A' }));
    // The body is compared whole: no status, tentative or default rate goes out, although the row
    // itself has a status.
    expect(sent()).toEqual([
      [
        'PATCH phases/12?expand=phase_team',
        { phase_id: 12, name: 'A', active: 1, budget_total: 1234.5, ...DATES },
      ],
    ]);
  });

  test('a phase of a template', () => {
    const template = mapTemplatePhaseToPhaseRecord({
      phase_name: 'Design',
      active: true,
      budget_total: '1,500',
      tentative: 1,
      team_people: [{ id: 4, hourly_rate: 80 }],
      task_metas: [{ task_name: 'Sketch', count_tasks: 3 }],
      milestones: [{ milestone_id: '5' as never, name: 'Beta', date: '2026-01-05' }],
    });
    // A template's phase belongs to no project or calendar yet: its project id is 0 and the
    // milestone's date is blanked. The milestone id '5' becomes a number, the task count 3 becomes
    // 0, and tentative 1 without a status is read as Tentative.
    expect(template).toMatchObject({ budget_total: 1500, start_date: '', color: null });
    expect(template.fullPhaseData).toMatchObject({
      phase: { status: ProjectStatus.Tentative, project_id: 0, notes: '' },
      team: [{ people_id: 4, hourly_rate: 80 }],
      tasks: [{ task_name: 'Sketch', budget: null, count_tasks: 0 }],
      milestones: [{ milestone_id: 5, date: '', end_date: '' }],
    });
  });

  test('a template’s rate is the service’s plain text, its budget one of the user’s language', () => {
    vi.spyOn(config, 'locale', 'get').mockReturnValue('de-DE');
    // In German the dot groups thousands and the comma starts the decimals, so '1.500,5' is
    // 1500.5. The rate '12.50' must not be read that way, or its dot would no longer mark the
    // decimals.
    const amounts = { budget_total: '1.500,5', default_hourly_rate: '12.50' };
    const phase = { phase_name: 'Design', active: true as const, ...amounts };
    expect(mapTemplatePhaseToPhaseRecord(phase)).toMatchObject({
      budget_total: 1500.5,
      fullPhaseData: { phase: { default_hourly_rate: 12.5 } },
    });
  });
});
