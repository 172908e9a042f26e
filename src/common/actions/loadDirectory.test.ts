import { describe, expect, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import { type FakeReply, fakeFetch } from '../lib/request/testing/fakeFetch';
import type { AppThunk } from '../state/appThunk';
import { createSignedInStore } from '../store/testing/createSignedInStore';
import { ensureClientsLoaded } from './clients/clients';
import { ensureDepartmentsLoaded } from './departments/departments';
import { ensureRolesLoaded } from './roles/roles';
import { ensureTagsLoaded } from './tags/tags';

type Kind = {
  kind: 'clients' | 'departments' | 'roles' | 'tags';
  ensureLoaded: (forceLoad?: boolean) => AppThunk<Promise<unknown[] | undefined>>;
  row: object;
  stored: object;
  loadsAgain?: boolean;
};

describe.each<Kind>([
  {
    kind: 'departments',
    ensureLoaded: ensureDepartmentsLoaded,
    row: { department_id: 3, name: 'Design' },
    stored: { id: 3, department_id: 3, name: 'Design' },
  },
  {
    kind: 'clients',
    ensureLoaded: ensureClientsLoaded,
    row: { client_id: 3, name: 'Acme', active: 1 },
    stored: { client_id: 3, client_name: 'Acme' },
  },
  {
    kind: 'tags',
    ensureLoaded: ensureTagsLoaded,
    row: { tags_id: 3, name: 'ops', type: 1 },
    stored: { tags_id: 3, name: 'ops', type: 1 },
  },
  {
    kind: 'roles',
    ensureLoaded: ensureRolesLoaded,
    row: { id: 3, name: 'Writer' },
    stored: { id: 3, name: 'Writer' },
    loadsAgain: true,
  },
])('$kind', ({ kind, ensureLoaded, row, stored, loadsAgain }) => {
  test('are asked for once at a time, and again when the load is forced', async () => {
    const { dispatch, getState } = createSignedInStore();
    const calls = fakeFetch(() => ({ json: [row] }));
    const answers = [dispatch(ensureLoaded()), dispatch(ensureLoaded(true))];
    expect(getState()[kind].loadState).toBe('LOADING');
    expect(await Promise.all(answers)).toEqual([[row], undefined]);
    expect(getState()[kind]).toEqual({ [kind]: { 3: stored }, loadState: 'LOADED' });
    expect(calls).toHaveLength(1);

    await dispatch(ensureLoaded());
    expect(calls).toHaveLength(loadsAgain ? 2 : 1);
    await dispatch(ensureLoaded(true));
    expect(calls).toHaveLength(loadsAgain ? 3 : 2);
  });

  test.each<FakeReply>([
    { status: 500, json: { message: 'No' } },
    { text: '<html>Sign in to this network</html>' },
  ])('stay known when the answer is %o, and the next call loads', async (failure) => {
    vi.spyOn(logger, 'error').mockReturnValue();
    vi.spyOn(logger, 'log').mockReturnValue();
    let reply: FakeReply = { json: [row] };
    const { dispatch, getState } = createSignedInStore();
    const calls = fakeFetch(() => reply);
    await dispatch(ensureLoaded());

    reply = failure;
    expect(await dispatch(ensureLoaded(true))).toBeUndefined();
    expect(getState()[kind]).toEqual({ [kind]: { 3: stored }, loadState: 'LOAD_FAILED' });
    const failed = calls.length;
    await dispatch(ensureLoaded());
    expect(calls.length).toBeGreaterThan(failed);
  });
});
