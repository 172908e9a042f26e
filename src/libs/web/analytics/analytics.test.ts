// @vitest-environment happy-dom
import { flush } from '@amplitude/analytics-browser';
import { expect, test, vi } from 'vitest';
import { initAnalytics, logEvent, logSignedInEvent, resetAnalytics } from './analytics';

vi.mock('./analyticsApiKey', () => ({ ANALYTICS_API_KEY: '0123456789abcdef0123456789abcdef' }));

test('events carry the person and company of their time, and stay on no disk', async () => {
  const sent: unknown[] = [];
  const stored = vi.spyOn(Storage.prototype, 'setItem');
  navigator.sendBeacon = (_address, body) => {
    for (const { event_type, user_id, groups, event_properties } of JSON.parse(`${body}`).events) {
      sent.push([event_type, user_id, groups ?? event_properties]);
    }
    return true;
  };
  const waitForEvents = (count: number) =>
    vi.waitFor(async () => {
      await flush().promise;
      expect(sent).toHaveLength(count);
    });

  initAnalytics(1, 2);
  initAnalytics(1, 2);
  logSignedInEvent('password');
  await waitForEvents(2);

  resetAnalytics();
  logEvent('QUIT');
  await waitForEvents(3);

  initAnalytics(1, 2);
  logEvent('QUIT');
  await waitForEvents(5);

  expect(sent).toEqual([
    ['$identify', '1-2', { companyId: '2' }],
    ['SIGNED_IN', '1-2', { type: 'password' }],
    ['QUIT', undefined, undefined],
    ['$identify', '1-2', { companyId: '2' }],
    ['QUIT', '1-2', undefined],
  ]);
  expect(JSON.stringify(stored.mock.calls)).not.toContain('SIGNED_IN');
});
