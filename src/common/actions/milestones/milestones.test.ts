import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import type { Milestone } from '@/libs/types/milestone';
import { type FakeReply, fakeFetch, type RecordedCall } from '../../lib/request/testing/fakeFetch';
import { APP_HOST, initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import type { ReduxState } from '../../state/reduxState';
import { createSignedInStore } from '../../store/testing/createSignedInStore';
import type { TestStore } from '../../store/testing/createTestStore';
import {
  MILESTONES_REMOVE_FAILED,
  MILESTONES_REMOVE_START,
  MILESTONES_UPDATE_FAILED,
  MILESTONES_UPDATE_START,
} from './actionTypes';
import { type MilestoneInput, mapMilestoneToPayload } from './mapMilestoneToPayload';
import {
  createMilestone,
  ensureMilestonesLoaded,
  fetchMilestonesForProject,
  removeMilestone,
  updateMilestone,
} from './milestones';

beforeAll(initializeTestConfig);

const V3 = `${APP_HOST}/svc/api3/v3/`;
const beta: Milestone = { milestone_id: 7, name: 'Beta', project_id: 3, date: '2026-01-05' };
const refusal = { status: 422, json: { message: 'No' } };

let store: TestStore;
let calls: RecordedCall[];
let answer: () => FakeReply;

const startWith = (loadState: ReduxState['milestones']['loadState'], milestones = { 7: beta }) => {
  store = createSignedInStore({ milestones: { milestones, loadState } });
};

beforeEach(() => {
  vi.spyOn(logger, 'log').mockReturnValue();
  startWith('LOADED');
  answer = () => ({ json: beta });
  calls = fakeFetch(() => answer());
});

const stored = () => store.getState().milestones.milestones;

test.each<[string, MilestoneInput, object]>([
  [
    'of several start dates the first counts',
    { startDate: new Date(2026, 0, 6), date: '2026-01-05', endDate: '2026-01-07' },
    { date: '2026-01-06', end_date: '2026-01-07' },
  ],
  [
    'a dragged one sends where it went',
    { ...beta, start_date: '2026-01-08' },
    { ...beta, date: '2026-01-08' },
  ],
  [
    'ids and empty values',
    { id: 7, project_id: '3', endDate: null },
    { id: 7, project_id: 3, end_date: null },
  ],
])('the request: %s', (_what, input, expected) => {
  expect(mapMilestoneToPayload(input)).toStrictEqual(expected);
});

test('all are loaded once, unless the load is forced', async () => {
  answer = () => ({ json: [beta] });
  await store.dispatch(ensureMilestonesLoaded());
  expect(calls).toEqual([]);
  await Promise.all([true, true].map((force) => store.dispatch(ensureMilestonesLoaded(force))));
  expect(calls.map(({ url }) => url)).toEqual([`${V3}milestones?per-page=8000`]);
  answer = () => refusal;
  await store.dispatch(ensureMilestonesLoaded(true));
  expect(store.getState().milestones).toEqual({ milestones: {}, loadState: 'LOAD_FAILED' });
});

test('those of a project are asked for only before all are loaded', async () => {
  expect(await store.dispatch(fetchMilestonesForProject(3))).toEqual([beta]);
  expect(calls).toEqual([]);
  startWith('UNLOADED');
  const launch = { ...beta, milestone_id: 8, project_id: 4 };
  answer = () => ({ json: [launch] });
  expect(await store.dispatch(fetchMilestonesForProject(4))).toEqual([launch]);
  expect(calls.map(({ url }) => url)).toEqual([`${V3}milestones?project_id=4&per-page=8000`]);
  expect(store.getState().milestones).toEqual({
    milestones: { 7: beta, 8: launch },
    loadState: 'UNLOADED',
  });
});

test('a new one is stored when the service has it, in place of the unsaved one', async () => {
  const events: unknown[] = [];
  vi.stubGlobal('dataLayer', events);
  answer = () => ({ json: { ...beta, milestone_id: 8, phase_id: 12 } });
  await store.dispatch(createMilestone({ ...beta, milestone_id: undefined, temporaryId: 'temp' }));
  expect(stored()[8]).toMatchObject({ name: 'Beta', replacesTempId: 'temp' });
  expect(events).toMatchObject([{ eventName: 'Milestone added', eventData: { inPhase: 1 } }]);

  answer = () => refusal;
  const before = stored();
  await expect(store.dispatch(createMilestone(beta))).rejects.toThrow('No');
  expect(stored()).toBe(before);
});

test('a refused drag is taken back whole, and the caller learns of it', async () => {
  // The schedule moves the stored record itself before anything is sent.
  const dragged: Milestone = { ...beta, end_date: '2026-01-09' };
  Object.assign(dragged, { start_date: '2026-01-08' });
  startWith('LOADED', { 7: dragged });

  answer = () => refusal;
  const update = store.dispatch(updateMilestone(dragged, { originalEntity: beta }));
  expect(stored()[7]).toEqual({ ...beta, date: '2026-01-08', end_date: '2026-01-09' });
  expect(await update).toMatchObject({
    type: MILESTONES_UPDATE_FAILED,
    error: { message: 'No' },
  });
  expect(stored()).toEqual({ 7: beta });
});

test('a refused change of a milestone that is not stored leaves none', async () => {
  answer = () => refusal;
  await store.dispatch(updateMilestone({ id: 9, name: 'Gone', project_id: 3 }));
  expect(stored()).toEqual({ 7: beta });
});

test('a refused change doesn’t bring back what was deleted meanwhile', async () => {
  answer = () => {
    store.dispatch({ type: MILESTONES_REMOVE_START, milestoneId: 7, isLiveUpdate: true });
    return refusal;
  };
  await store.dispatch(updateMilestone({ id: 7, name: 'Release' }));
  expect(stored()).toEqual({});
});

test('a refused change leaves what came after it', async () => {
  answer = () => {
    const milestone = { ...beta, name: 'Launch' };
    store.dispatch({ type: MILESTONES_UPDATE_START, milestone, isLiveUpdate: true });
    return refusal;
  };
  await store.dispatch(updateMilestone({ id: 7, date: '2026-02-01' }));
  expect(stored()[7]).toMatchObject({ name: 'Launch', date: '2026-01-05' });
});

test('a change shows at once and stays', async () => {
  const update = store.dispatch(updateMilestone({ id: 7, name: 'Release' }));
  expect(stored()[7]).toMatchObject({ name: 'Release', date: '2026-01-05' });
  expect(await update).toBeUndefined();
  expect(stored()[7]?.name).toBe('Release');
  expect(calls).toMatchObject([{ method: 'PUT', url: `${V3}milestones/7` }]);
});

test('a removed milestone comes back when the service refuses', async () => {
  answer = () => refusal;
  const removal = store.dispatch(removeMilestone({ milestone_id: 7, force_skip_af: 1 }));
  expect(stored()).toEqual({});
  expect(await removal).toMatchObject({ type: MILESTONES_REMOVE_FAILED });
  expect(stored()).toEqual({ 7: beta });
  expect(calls[0]?.url).toBe(`${V3}milestones/7?force_skip_af=1`);

  answer = () => ({ status: 204 });
  expect(await store.dispatch(removeMilestone(beta))).toBeUndefined();
  expect(stored()).toEqual({});
});
