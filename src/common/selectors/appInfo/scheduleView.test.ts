/*
 * Checks which paths and stored states count as the log-time or project plan view. The route and
 * the slice are built apart, so a case can leave either out.
 */
import { expect, test } from 'vitest';
import type { AppInfoState } from '../../state/appInfo';

import { getIsLogTimeView, getIsProjectPlanView } from './scheduleView';

const appInfo: AppInfoState = {
  type: 'web',
  loadState: 'LOADED',
  logTimeView: false,
  viewType: 'projects',
};
const routeTo = (pathname: string) => ({ router: { location: { pathname } } });
const LOGGING = { appInfo: { ...appInfo, logTimeView: true } };

// The stored flag counts at '/' alone, so '/people' gives false even with it set.
test.each([
  ['/log-time', { appInfo }, true],
  ['/', { appInfo }, false],
  ['/', LOGGING, true],
  ['/people', LOGGING, false],
])('the page %s with %o is the log-time view: %s', (pathname, state, expected) => {
  expect(getIsLogTimeView({ ...routeTo(pathname), ...state })).toBe(expected);
});

test('a store without routes or without the slice has no special view', () => {
  expect(getIsLogTimeView(LOGGING)).toBe(false);
  expect(getIsProjectPlanView({ appInfo })).toBe(true);
  expect(getIsProjectPlanView({})).toBe(false);
});
