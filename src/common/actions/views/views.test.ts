// @vitest-environment happy-dom
import type { Action } from 'redux';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import type { View, ViewFilter } from '@/libs/types/view';
import { type FakeReply, fakeFetch, type RecordedCall } from '../../lib/request/testing/fakeFetch';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import type { ViewsSlice } from '../../selectors/views/viewsSlice';
import type { ReduxState } from '../../state/reduxState';
import { createReduxStore } from '../../store/createReduxStore';
import { sharedReducers } from '../../store/sharedReducers';
import { createSignedInStore } from '../../store/testing/createSignedInStore';
import { applyView } from './applyView';
import { createViewLastUsedStorage, viewLastUsedStorage } from './lib/viewLastUsedStorage';
import { loadInitialView } from './loadInitialView';
import {
  createView,
  deleteView,
  ensureViewsLoaded,
  setViewPersonalState,
  setViewPinnedState,
  updateView,
} from './views';
import { toRawFilters } from './views.helpers';

beforeAll(initializeTestConfig);

const NOW = '2024-03-13T09:00:00.000Z';
const view: View = {
  id: 7,
  name: 'Team plan',
  personal: false,
  pinned: false,
  filters: [{ type: 'person', operator: '-', val: ['Ann'] }],
  settings: { page: 'schedule-people' },
  modified: '2024-01-01',
  lastUsed: null,
};
const rawView = {
  ...view,
  personal: 0,
  pinned: 1,
  filters: [{ type: 'people', operator: 'nin' as const, values: ['Ann'] }],
};
const REFUSAL = { status: 422, json: { message: 'No' } };

let calls: RecordedCall[];
let answer: (call: RecordedCall) => FakeReply;
let actions: (Action & { undoPayload?: View | null })[];

/** A store that also has the saved views, as the web client's does; it notes what concerns them. */
const startWith = (views: ViewsSlice = { views: [view], loadState: 'LOADED' }, people_id = 4) => {
  const { jwt, currentUser } = createSignedInStore().getState();
  const user = { ...currentUser, account_id: 5, account_type_id: 1, people_id };
  return createReduxStore<ReduxState & { views: ViewsSlice }>(
    {
      ...sharedReducers,
      views: (state = views, action: Action) => {
        if (/^(VIEW|INITIAL_VIEW|userPrefs)/.test(action.type)) actions.push(action);
        return state;
      },
    },
    { jwt, currentUser: user },
  );
};

const types = () => actions.map(({ type }) => type);
const bodies = () => calls.map(({ body }) => JSON.parse(String(body)));
let dataLayer: { eventName: string; eventData: object }[];

beforeEach(() => {
  localStorage.clear();
  vi.useFakeTimers({ now: new Date(NOW), toFake: ['Date'] });
  vi.spyOn(logger, 'log').mockReturnValue();
  dataLayer = [];
  vi.stubGlobal('dataLayer', dataLayer);
  actions = [];
  answer = () => ({ json: rawView });
  calls = fakeFetch((call) => answer(call));
});

const filter = (type: string, operator: string, ...val: string[]): ViewFilter => ({
  type,
  operator,
  val,
});

test.each<[string, ViewFilter[], [type: string, operator: string, values: string][]]>([
  [
    'an "or" joins the values of one type',
    [filter('person', '', 'Ann'), filter('client', '', 'Acme'), filter('person', '|', 'Bob')],
    [
      ['person', 'in', 'Ann Bob'],
      ['client', 'in', 'Acme'],
    ],
  ],
  [
    'also between negated ones',
    [filter('project', '-', 'X'), filter('project', '|-', 'Y')],
    [['project', 'nin', 'X Y']],
  ],
  [
    'an "or" of different operators can\'t be told',
    [filter('project', '-', 'X'), filter('project', '|', 'Y'), filter('project', '')],
    [['project', 'in', '']],
  ],
  [
    'others stay apart',
    [filter('tag', '+', 'A'), filter('tag', '', 'B'), filter('phase', '|', 'C')],
    [
      ['tag', 'in', 'A'],
      ['tag', 'in', 'B'],
      ['phase', 'in', 'C'],
    ],
  ],
])('filters for the service: %s', (_what, filters, expected) => {
  const before = structuredClone(filters);
  const rows = toRawFilters(filters).map(({ type, operator, values }) => [
    type,
    operator,
    values.join(' '),
  ]);
  expect(rows).toEqual(expected);
  expect(filters).toEqual(before);
});

test('views are loaded once unless they are asked for again; a failure shows and rejects', async () => {
  viewLastUsedStorage.update(view.id);
  answer = () => ({ json: [rawView] });
  await startWith({ loadState: 'LOADING' }).dispatch(ensureViewsLoaded(true));
  await startWith({ loadState: 'LOADED' }).dispatch(ensureViewsLoaded());
  expect(calls).toEqual([]);
  await startWith({ loadState: 'LOADED' }).dispatch(ensureViewsLoaded(true));
  expect(actions).toEqual([
    { type: 'VIEW_LOAD_START' },
    { type: 'VIEW_LOAD_FINISH', views: [{ ...view, pinned: true, lastUsed: NOW }] },
  ]);
  answer = () => REFUSAL;
  await expect(startWith({}).dispatch(ensureViewsLoaded())).rejects.toThrow();
  expect(types().at(-1)).toBe('VIEW_LOAD_FAILED');
});

test('the view that the address names comes first', async () => {
  vi.spyOn(logger, 'error').mockReturnValue();
  window.history.replaceState({}, '', '/?view=x');
  await startWith({}).dispatch(loadInitialView());
  expect(calls).toEqual([]);
  window.history.replaceState({}, '', '/?view=7');
  await startWith({}).dispatch(loadInitialView());
  expect(calls[0]?.url).toContain('/views/7');
  expect(actions).toMatchObject([
    { type: 'INITIAL_VIEW_LOADED', view: { id: 7, personal: false } },
  ]);
  answer = () => REFUSAL;
  await expect(startWith({}).dispatch(loadInitialView())).rejects.toThrow();
  expect(logger.error).toHaveBeenCalledWith('Failed to fetch initial view', expect.anything());
});

const scheduleSort = { sortBy: 'role', sortDir: 'desc', customSort: true } as const;

test.each<[page: string, people_id: number, prefs: object[]]>([
  [
    'log-time',
    4,
    [
      { me_filter: false },
      {
        sked_view_type: 'people',
        sked_sort_by: 'role',
        sked_sort_dir: 'desc',
        sked_custom_sort: 1,
      },
    ],
  ],
  [
    'project-plan',
    0,
    [{ sked_view_type: 'projects', sked_projview_sort_by: 'role', sked_projview_sort_dir: 'desc' }],
  ],
  ['manage-people', 4, [{ me_filter: false }]],
])('applying a view of %s saves its sort order', async (page, people_id, prefs) => {
  const applied = { ...view, settings: { page, scheduleSort } };
  await startWith(undefined, people_id).dispatch(applyView(applied));
  expect(bodies()).toEqual(prefs);
  expect(types().at(-1)).toBe('VIEW_APPLIED');
  expect(dataLayer).toMatchObject([
    { eventName: 'view-applied', eventData: { view_id: 7, personal: false, current_page: page } },
  ]);
  expect(createViewLastUsedStorage().get(7)).toBe(NOW);
});

test('a preference that is refused rejects, and the view stays applied', async () => {
  answer = () => REFUSAL;
  await expect(startWith().dispatch(applyView(view))).rejects.toThrow();
  expect(types()).toEqual(['userPrefs/UPDATE', 'VIEW_APPLIED']);
});

test('views are made, changed and deleted once the service agrees', async () => {
  const store = startWith({ views: [view], appliedViewId: 7 });
  const created = await store.dispatch(createView(view));
  expect(created).toMatchObject({ id: 7, filters: view.filters, pinned: true });
  await store.dispatch(updateView(7, { ...view, personal: true }));
  await store.dispatch(updateView(8, view));
  await store.dispatch(deleteView(7));
  await store.dispatch(deleteView(8));
  expect(actions.map(({ type, undoPayload }) => [type, undoPayload])).toEqual([
    ['VIEW_CREATED', undefined],
    ['VIEW_UPDATED', view],
    ['VIEW_UPDATED', null],
    ['VIEW_DELETED', view],
    ['VIEW_UNAPPLY', undefined],
    ['VIEW_DELETED', null],
  ]);
  expect(dataLayer.map(({ eventName }) => eventName)).toEqual([
    'view-added',
    'view-updated',
    'view-removed',
  ]);

  actions = [];
  answer = () => REFUSAL;
  await expect(store.dispatch(createView(view))).rejects.toThrow();
  await expect(store.dispatch(updateView(7, view))).rejects.toThrow();
  await expect(store.dispatch(deleteView(7))).rejects.toThrow();
  expect(actions).toEqual([]);
});

test('a pin or a change of who sees the view shows at once, and goes when it is refused', async () => {
  viewLastUsedStorage.update(view.id);
  const store = startWith();
  const pinning = store.dispatch(setViewPinnedState(view, true));
  expect(actions).toEqual([
    {
      type: 'VIEW_UPDATED',
      view: { ...view, pinned: true, modified: NOW, lastUsed: NOW },
      undoPayload: view,
    },
  ]);
  await pinning;
  expect(bodies()).toMatchObject([{ pinned: true, account_ids: { add: [5] } }]);

  answer = () => REFUSAL;
  await expect(store.dispatch(setViewPersonalState(view, true))).rejects.toThrow();
  expect(actions.slice(1)).toMatchObject([
    { view: { personal: true, modified: NOW }, undoPayload: view },
    { view, undoPayload: null },
  ]);
  expect(dataLayer).toMatchObject([
    { eventName: 'view-pinned' },
    { eventName: 'view-updated', eventData: { change: 'shared-to-personal' } },
  ]);
});

test.each(['nonsense', '[1]', 'null'])('times of use that read %s count as none', (text) => {
  localStorage.setItem('viewLastUsed', text);
  const storage = createViewLastUsedStorage();
  expect(storage.get(0)).toBeUndefined();
  storage.update(3);
  expect(JSON.parse(localStorage.getItem('viewLastUsed') ?? '')).toEqual({ 3: NOW });
});
