// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';

beforeEach(() => vi.resetModules());

test.each([
  ['?BUILD_MODE=development&DEPLOYMENT_ENV=local', 'development', 'local', 'http://127.0.0.1:4173'],
  ['?BUILD_MODE=test&DEPLOYMENT_ENV=staging', 'test', 'staging', 'https://app.staging.'],
  ['?BUILD_MODE=Test&DEPLOYMENT_ENV=%20local', 'production', 'prod', 'https://app.'],
  ['', 'production', 'prod', 'https://app.'],
])('the page address "%s" gives %s in %s', async (query, buildMode, environment, origin) => {
  window.history.replaceState(null, '', `/${query}`);
  const { QuilloRenderClientAdapter: adapter } = await import('./QuilloRenderClientAdapter');

  expect(adapter).toMatchObject({ buildMode, environment });
  expect(adapter.api.hostname.startsWith(origin)).toBe(true);
  expect(adapter.events?.noSession.type).toBe('noSession');
});
