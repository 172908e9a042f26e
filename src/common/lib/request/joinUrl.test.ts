import { expect, test } from 'vitest';
import { joinUrl } from './joinUrl';
import { API_HOST, APP_HOST } from './testing/initializeTestConfig';

const STAGING_API_HOST = API_HOST.replace('api.', 'api.staging.');

test.each([
  [{ version: 'f3', hostname: APP_HOST }, `${APP_HOST}/svc/api3/v3/x`, '/svc/api3/v3/x'],
  [{ version: 'f3', hostname: API_HOST }, `${API_HOST}/v3/x`, '/v3/x'],
  [{ version: 'f3', hostname: STAGING_API_HOST }, `${STAGING_API_HOST}/v3/x`, '/v3/x'],
  [
    { version: 'f3', hostname: 'https://api.elsewhere.example' },
    'https://api.elsewhere.example/svc/api3/v3/x',
    '/svc/api3/v3/x',
  ],
  [{ type: 'static', hostname: APP_HOST, version: 'f1' }, `${APP_HOST}/x`, '/x'],
  [{ version: 'f1', hostname: APP_HOST }, `${APP_HOST}/f1/x`, `${APP_HOST}/f1/x`],
  [{ version: '/f1', hostname: APP_HOST }, `${APP_HOST}/f1/x`, `${APP_HOST}/f1/x`],
  [{ version: '', hostname: APP_HOST }, `${APP_HOST}/x`, `${APP_HOST}/x`],
  [{ version: '', hostname: '/admin-api' }, '/admin-api/x', '/admin-api/x'],
  [{ version: '', hostname: '' }, '/x', '/x'],
  [{ version: 'f1', hostname: APP_HOST, prepend: false }, `${APP_HOST}/x`, '/x'],
])('%o', (parts, absolute, relative) => {
  const joined = { url: 'x', prepend: true, ...parts };
  expect(joinUrl({ ...joined, preventRelativeHostname: true })).toBe(absolute);
  expect(joinUrl({ ...joined, preventRelativeHostname: false })).toBe(relative);
});
