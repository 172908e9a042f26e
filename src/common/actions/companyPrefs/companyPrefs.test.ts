/*
 * Checks how company preferences are saved, with a faked reply in each test and a look at the
 * store afterwards. Where the reply differs from the form, the expectations show which of the two
 * wins.
 */
import { startOfWeek } from 'date-fns';
import { expect, test } from 'vitest';
import { fakeFetch } from '../../lib/request/testing/fakeFetch';
import { createTestStore } from '../../store/testing/createTestStore';
import {
  setCompanyPrefs,
  updateCompanyNameHostname,
  updateCompanyPrefs,
  updateCompanyShareLinkPrefs,
  updateSecurityPrefs,
} from './companyPrefs';

const WEEK = [0, 8, 8, 8, 8, 8, 0];

const createCompanyStore = () => {
  const store = createTestStore();
  store.dispatch(
    setCompanyPrefs({
      company_name: 'Acme',
      timezone: 'Asia/Tokyo',
      currency: 'JPY',
      work_days_hours: WEEK,
      domains: 'acme.io',
    }),
  );
  return store;
};

test('a saved work-time form moves the week start and takes the service’s hours', async () => {
  const { dispatch, getState } = createCompanyStore();
  fakeFetch(() => ({
    json: {
      currency_symbol: null,
      work_days_hours: ['0', '7', '7', '7', '7', '7', '0'],
      work_days_hours_history: { '2024-01-01': [0, 7, 7, 7, 7, 7, 0] },
    },
  }));
  const form = new FormData();
  form.set('start_work_week', '1');
  form.set('currency', 'JPY');
  form.set('currency_symbol', '¥');
  await dispatch(updateCompanyPrefs(form));
  // 15 May 2024 is a Wednesday. `startOfWeek` gets no options here, so it answers with a Monday,
  // day 1, only if the save has moved the default week start.
  expect(startOfWeek(new Date(2024, 4, 15)).getDay()).toBe(1);
  // The form says '¥' and the reply null: the reply wins. The hours arrive as text and are stored
  // as numbers, and the history becomes a list of pairs of date and hours.
  expect(getState().companyPrefs).toMatchObject({
    start_work_week: 1,
    currency_symbol: null,
    work_days_hours: [0, 7, 7, 7, 7, 7, 0],
    work_days_hours_history: [['2024-01-01', [0, 7, 7, 7, 7, 7, 0]]],
  });
});

test('saving one group of settings leaves the others alone', async () => {
  const { dispatch, getState } = createCompanyStore();
  const before = getState().companyPrefs;
  fakeFetch(({ url }) => ({
    json: url.includes('share-link')
      ? { share_link_enabled: 1 }
      : { sso_required: 'google', domains: 'acme.io,acme.com' },
  }));
  await dispatch(updateCompanyShareLinkPrefs({ share_link_enabled: 1 }));
  // An empty form will do, since the store takes the security settings from the reply.
  await dispatch(updateSecurityPrefs(new FormData()));
  expect(getState().companyPrefs).toEqual({
    ...before,
    share_link_enabled: 1,
    sso_required: 'google',
    domains: ['acme.io', 'acme.com'],
  });

  fakeFetch(() => ({ json: { domains: '' } }));
  await dispatch(updateSecurityPrefs(new FormData()));
  expect(getState().companyPrefs.domains).toEqual([]);
});

test('a new company name reaches the user too, a refused one nobody', async () => {
  const { dispatch, getState } = createCompanyStore();
  fakeFetch(() => ({ json: { company: { company_name: 'Beta' } } }));
  await dispatch(updateCompanyNameHostname('Beta', 'beta'));
  expect(getState().companyPrefs.company_name).toBe('Beta');
  // One saved name changes two slices, as the current user carries the company's name as well.
  expect(getState().currentUser.company_name).toBe('Beta');

  const before = getState();
  fakeFetch(() => ({ status: 400, json: { message: 'Taken' } }));
  await expect(dispatch(updateCompanyNameHostname('Gamma', 'gamma'))).rejects.toThrow('Taken');
  // The refused save leaves the whole state the very same object, so no slice has taken 'Gamma'.
  expect(getState()).toBe(before);
});
