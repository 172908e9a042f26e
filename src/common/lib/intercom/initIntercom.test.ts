/*
 * Follows the chat from boot to readiness with a mock as the widget and a faked clock. The promise
 * that holds events back belongs to the module and resolves once, so a later test in here would
 * start with a chat that is ready.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { config } from '@/libs/config/config';
import * as supportChat from '../../api3/supportChat';
import { initIntercom } from './initIntercom';
import { trackCompanyData, trackEvent } from './supportChat';

vi.mock('./supportChatSettings', () => ({
  supportChatSettings: {
    apiBase: 'https://chat.example',
    customerAppId: '',
    testAppId: 'abcd1234',
  },
}));

afterEach(() => vi.useRealTimers());

const pageData = {
  user: {
    user: { admin_id: 3, cid: 12, company_name: 'Acme', email: 'ada@acme.example', name: 'Ada' },
    company_prefs: { company_epoch: 1700000000, people_count: 40, uuid: 'u-1' },
  },
};

test('events wait until the booted chat can take them', async () => {
  vi.useFakeTimers();
  const widget = vi.fn();
  vi.stubGlobal('Intercom', widget);
  const isStagingOrProduction = vi.spyOn(config, 'isStagingOrProduction', 'get');
  vi.spyOn(supportChat, 'requestSupportChatHash').mockResolvedValue({ hash: 'proof' });
  const boot = () => initIntercom(pageData, supportChat.SupportChatPlatform.Web);

  isStagingOrProduction.mockReturnValue(true);
  await boot();
  expect(widget).not.toHaveBeenCalled();

  isStagingOrProduction.mockReturnValue(false);
  trackEvent('first');
  trackCompanyData('seats', 4, 12);
  await boot();
  // One millisecond short of the 2000 that initIntercom waits: the boot has gone out, and both
  // earlier events are still held.
  await vi.advanceTimersByTimeAsync(1999);
  expect(widget.mock.calls).toEqual([
    ['boot', expect.objectContaining({ app_id: 'abcd1234', user_id: '3', user_hash: 'proof' })],
  ]);

  await vi.advanceTimersByTimeAsync(1);
  trackEvent('last');
  // Even when the chat is ready, an event is sent from a promise callback, so it needs this turn
  // to arrive.
  await Promise.resolve();
  expect(widget.mock.calls.slice(1)).toEqual([
    ['trackEvent', 'first', undefined],
    ['update', { companies: [{ company_id: 12, seats: 4 }] }],
    ['trackEvent', 'last', undefined],
  ]);
});
