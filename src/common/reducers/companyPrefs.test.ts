/*
 * Feeds the companyPrefs reducer fetched, pushed and saved preferences and checks the stored
 * record as well as two effects outside it: the week start that date-fns uses and the currency in
 * the page's global data. Both effects outlive a single reducer call, so the tests read them
 * through small helpers after dispatching.
 */
import { startOfWeek } from 'date-fns';
import { beforeEach, expect, test } from 'vitest';
import type { RawCompanyPreferences } from '@/libs/types/companyPreferences';
import {
  DO_NOT_USE_getGlobalPageData,
  DO_NOT_USE_setGlobalPageData,
} from '@/libs/web/globalPageData';
import type { CompanyPrefsAction } from '../actions/companyPrefs/actionRecords';
import {
  updateCompanyPrefsNoRequest,
  updatedCompanyPrefs,
} from '../actions/companyPrefs/updatedCompanyPrefs';
import companyPrefs from './companyPrefs';
import { formatCompanyPrefs } from './companyPrefs/formatCompanyPrefs';

const WEEK = [0, 8, 8, 8, 8, 8, 0];
const fetched = (prefs: RawCompanyPreferences): CompanyPrefsAction => ({
  type: 'FETCH_COMPANY_PREFS_SUCCESS',
  companyPrefs: prefs,
});
/**
 * The chosen day is a Wednesday, so its week starts on day 0 when Sunday is set and on day 1 when
 * Monday is.
 */
const getFirstDayOfWeek = () => startOfWeek(new Date(2024, 4, 15)).getDay();
const getPageCurrency = () => DO_NOT_USE_getGlobalPageData().currency;

// The page data is shared between the tests; without the reset, one test's currency would show up
// in the next.
beforeEach(() => DO_NOT_USE_setGlobalPageData({ currency: 'USD' }));

test('a company without settings has the defaults and no other field', () => {
  // toStrictEqual also fails on fields that are present but undefined, which toEqual would let
  // pass.
  expect(formatCompanyPrefs({}, {})).toStrictEqual({
    company_name: '',
    start_work_week: 0,
    timeoff_approvals: false,
    domains: [],
    work_days_hours: null,
  });
});

// Each row gives a raw form and the fields expected in the state. Text becomes numbers, booleans
// or lists, a list of domains is not taken over, and a history keyed by date becomes pairs with
// the newest first.
test.each<[what: string, raw: RawCompanyPreferences, stored: object]>([
  ['a numeric name', { company_name: 1234 }, { company_name: '1234' }],
  ['hours as JSON text', { work_days_hours: '["0",8,8,8,8,8,0]' }, { work_days_hours: WEEK }],
  ['a switch as text', { timeoff_approvals: '0' }, { timeoff_approvals: false }],
  ['a set switch as text', { timeoff_approvals: '1' }, { timeoff_approvals: true }],
  ['domains as text', { domains: 'a.io,b.io' }, { domains: ['a.io', 'b.io'] }],
  ['domains as a list', { domains: ['a.io'] }, { domains: [] }],
  [
    'a history by date',
    { work_days_hours_history: { '2020-01-01': WEEK, '2024-01-01': WEEK } },
    {
      work_days_hours_history: [
        ['2024-01-01', WEEK],
        ['2020-01-01', WEEK],
      ],
    },
  ],
])('%s is stored in one form', (_what, raw, stored) => {
  // Compares only the fields that the row names; the defaults beside them are ignored.
  expect(companyPrefs(undefined, fetched(raw))).toMatchObject(stored);
});

test('fetched preferences set the week start and the currency of the page', () => {
  const state = companyPrefs(undefined, fetched({ start_work_week: '1', currency: 'EUR' }));
  // The week start came as the text "1" and is stored as a number.
  expect(state.start_work_week).toBe(1);
  expect([getFirstDayOfWeek(), getPageCurrency()]).toEqual([1, 'EUR']);

  // Without values, the week start falls back to 0, but the currency stays, as only a non-empty
  // one is passed to the page.
  companyPrefs(state, fetched({}));
  expect([getFirstDayOfWeek(), getPageCurrency()]).toEqual([0, 'EUR']);
});

test('preferences that come again unchanged leave the record as it is', () => {
  const prefs = { company_name: 'Acme', work_days_hours: WEEK, domains: 'a.io' };
  const state = companyPrefs(undefined, fetched(prefs));
  // The name differs here, yet the same object is expected: a fetch doesn't replace a company name
  // that is already stored.
  expect(companyPrefs(state, fetched({ ...prefs, company_name: 'Other' }))).toBe(state);
  expect(companyPrefs(state, updateCompanyPrefsNoRequest({ company_name: 'Acme' }))).toBe(state);
  // An update with neither input nor reply changes nothing.
  expect(companyPrefs(state, { type: 'UPDATE_COMPANY_PREFS_SUCCESS' })).toBe(state);
});

test('a pushed change reads its history from JSON text and keeps all other fields', () => {
  const state = companyPrefs(undefined, fetched({ company_name: 'Acme', timezone: 'Asia/Tokyo' }));
  // The history comes as text here, but ends up as the same list of pairs that a fetch gives.
  const history = JSON.stringify({ '2024-01-01': WEEK });
  const patch = updateCompanyPrefsNoRequest({ work_days_hours_history: history });
  expect(companyPrefs(state, patch)).toEqual({
    ...state,
    work_days_hours_history: [['2024-01-01', WEEK]],
  });
});

test('a reply with few fields changes only these', () => {
  const state = companyPrefs(
    undefined,
    fetched({ timezone: 'Asia/Tokyo', currency: 'JPY', start_work_week: 1, work_days_hours: WEEK }),
  );
  const next = companyPrefs(state, updatedCompanyPrefs({ share_link_enabled: 1 }));
  expect(next).toEqual({ ...state, share_link_enabled: 1 });
  // The input has no currency, so the page keeps the one from the fetch.
  expect(getPageCurrency()).toBe('JPY');
});

test('a saved form empties what it lacks and takes the hours from the reply', () => {
  // `hide_non_wk_days` is set here and left out of the form below, which is why null is expected
  // for it.
  const state = companyPrefs(undefined, fetched({ hide_non_wk_days: 1, currency_symbol: '€' }));
  const form = new FormData();
  form.set('currency', 'CHF');
  // The text "null" in a form stands for no value.
  form.set('currency_symbol', 'null');
  form.set('start_work_week', '1');
  // One entry for each day under the same key; together they form the list of hours.
  for (const hours of WEEK) form.append('work_days_hours[]', String(hours));
  const shorter = [0, 7, 7, 7, 7, 7, 0];
  const reply = { work_days_hours_history: { '2024-01-01': shorter }, work_days_hours: shorter };

  // Without a reply, the hours come from the form. Both calls start from the same `state`, so this
  // one doesn't affect the next.
  expect(companyPrefs(state, updatedCompanyPrefs(form))).toMatchObject({ work_days_hours: WEEK });
  // The reply says 7 hours where the form says 8, and the reply wins.
  expect(companyPrefs(state, updatedCompanyPrefs(form, reply))).toMatchObject({
    hide_non_wk_days: null,
    currency_symbol: null,
    start_work_week: 1,
    work_days_hours: shorter,
    work_days_hours_history: [['2024-01-01', shorter]],
  });
  // The currency reached the page from the form, as the reply has none.
  expect(getPageCurrency()).toBe('CHF');
});
