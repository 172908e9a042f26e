/*
 * Tests the role thunks and the step that turns a role into a job title, on a signed-in store with
 * faked requests. Roles are put in place through `addRoleSuccess`, so setting up takes no request.
 * Analytics entries are gathered in `events`, which is shared by the tests and emptied before each
 * one.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import { fakeFetch } from '../../lib/request/testing/fakeFetch';
import { getRolesOptions } from '../../selectors/roles';
import { createSignedInStore } from '../../store/testing/createSignedInStore';
import { assignRoleToJobTitle, assignRoleToJobTitleWithDeps } from './assignRoleToJobTitle';
import { addRoleSuccess, deleteRole, ensureRolesLoaded, updateRole } from './roles';

/**
 * The null rate is the starting point of the rate test: the first rate set is reported as a change
 * from null.
 */
const writer = { id: 3, name: 'Writer', default_hourly_rate: null, modified_by: 12 };

let events: unknown[];
beforeEach(() => {
  events = [];
  globalThis.dataLayer = {
    push: (entry) => {
      // `Object` turns null or undefined into an empty object, so destructuring can't throw;
      // entries without an `eventName` are then skipped.
      const { eventName, eventData } = Object(entry);
      if (eventName) events.push([eventName, eventData]);
    },
  };
  // Vitest runs a function returned from `beforeEach` after the test, so the global doesn't
  // outlive it.
  return () => {
    globalThis.dataLayer = undefined;
  };
});

/**
 * Each role is laid over `writer`, so a test names only the fields it is about. No options are
 * passed, so the setup reports no events.
 */
const createStoreWith = (...roles: object[]) => {
  const store = createSignedInStore();
  for (const role of roles) store.dispatch(addRoleSuccess({ ...writer, ...role }));
  return store;
};

test('the roles of all pages are loaded', async () => {
  const { dispatch, getState } = createStoreWith();
  // Each reply announces two pages; the request for page 2 gets role 4 and the other gets role 3,
  // so both ids appear only if the second page is fetched.
  fakeFetch(({ url }) => ({
    json: [{ ...writer, id: url.includes('&page=2') ? 4 : 3 }],
    headers: { 'x-pagination-page-count': '2' },
  }));
  await dispatch(ensureRolesLoaded());
  expect(Object.keys(getState().roles.roles)).toEqual(['3', '4']);
});

test('an update is reported when asked for, with its rate only when that changed', async () => {
  const { dispatch } = createStoreWith(writer);
  // Echoes the sent fields over the full record, so the answer holds a whole role although the
  // update names one field.
  fakeFetch(({ body }) => ({ json: { ...writer, ...JSON.parse(String(body)) } }));
  await dispatch(updateRole(3, { name: 'Author' }, { trackEvent: true }));
  expect(events).toEqual([['Role updated', { name: 'Author', role_id: 3, modified_by: 12 }]]);

  events = [];
  await dispatch(updateRole(3, { default_hourly_rate: '90' }, { trackEvent: true }));
  // The rate moves from '90' to '95', but without `trackEvent` nothing is reported, so the two
  // events below both come from the call before.
  await dispatch(updateRole(3, { default_hourly_rate: '95' }));
  expect(events).toEqual([
    ['Role updated', expect.anything()],
    ['Set hourly rate', expect.objectContaining({ from_rate: null, to_rate: '90', scope: 'role' })],
  ]);
});

test('a refused deletion rejects and keeps the role', async () => {
  vi.spyOn(logger, 'log').mockReturnValue();
  const { dispatch, getState } = createStoreWith(writer);
  fakeFetch(() => ({ status: 422, json: { message: 'In use' } }));
  await expect(dispatch(deleteRole(3, { trackEvent: true }))).rejects.toMatchObject({
    message: 'In use',
  });
  // The rejection comes before the success thunk is dispatched, so there is neither a removal nor
  // an event.
  expect(getState().roles.roles[3]).toEqual(writer);
  expect(events).toEqual([]);
});

test.each<[string, { role_id?: number | string | null }, string | null]>([
  ['the name of a known role', { role_id: 3 }, 'Writer'],
  ['nothing for a cleared role', { role_id: null }, null],
  ['what it was without word of a role', {}, 'Cook'],
  ['the typed name of a new role', { role_id: 'Baker' }, 'Baker'],
])('the job title is %s', async (_case, role, expected) => {
  const { dispatch, getState } = createStoreWith(writer);
  // A created role gets id 9. The other cases must create none, which the lookup of role 9 at the
  // end checks.
  fakeFetch(({ body }) => ({ json: { ...JSON.parse(String(body)), id: 9 } }));
  const person = { ...role, job_title: 'Cook' };
  await dispatch(assignRoleToJobTitle(person));
  // For the typed role, `role_id` stays 'Baker' and isn't replaced by 9; only the title is
  // written.
  expect(person).toEqual({ ...role, job_title: expected });
  expect(getState().roles.roles[9]?.name).toBe(role.role_id === 'Baker' ? 'Baker' : undefined);
});

const duplicate = { message: 'Error: "Baker" already exists' };
// An answer that judges the name, or an error of no known kind, is told as a duplicate. Refused
// access, a failing service and a lost answer say nothing about the name, so they come through
// unchanged.
test.each([
  [{ status: 422, message: 'Taken' }, duplicate],
  [new Error('No'), duplicate],
  [{ status: 403, message: 'Forbidden' }, { status: 403 }],
  [{ status: 503, message: 'Down' }, { status: 503 }],
  [new Error('timeout'), { message: 'timeout' }],
  [new TypeError('Failed to fetch'), { message: 'Failed to fetch' }],
])('a typed role that fails with %o', async (failure, expected) => {
  const person = { role_id: 'Baker', job_title: 'Cook' };
  const assign = assignRoleToJobTitleWithDeps(() => () => Promise.reject(failure));
  await expect(createStoreWith().dispatch(assign(person))).rejects.toMatchObject(expected);
  // The title is written only after the role has been created, so a failed save leaves the old
  // one.
  expect(person.job_title).toBe('Cook');
});

test('a role that is not known stops the save', async () => {
  const person = { role_id: 99, job_title: 'Cook' };
  await expect(createStoreWith().dispatch(assignRoleToJobTitle(person))).rejects.toThrow();
  expect(person.job_title).toBe('Cook');
});

test('role options stand by name, whatever its case', () => {
  const { getState } = createStoreWith(
    { id: 3, name: 'beta' },
    { id: 5, name: 'Alpha' },
    { id: 2, name: 'alpha' },
  );
  // Comparing by character code would give 5, 2, 3, as 'A' comes before 'a'. With case ignored the
  // two names tie, and role 2 stands first.
  expect(getRolesOptions(getState()).map(({ value }) => value)).toEqual([2, 5, 3]);
});
