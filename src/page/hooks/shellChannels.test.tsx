import { beforeEach, expect, test, vi } from 'vitest';
import { renderHookForTest } from '@/libs/hooks/renderHookForTest';
import { logEvent } from '@/libs/web/analytics/analytics';
import type { HeardKey } from '@/messenger/shellBridge';
import { useMainListener } from '@/messenger/useMainListener';
import { useMainMessenger } from '@/messenger/useMainMessenger';
import { useExernalNavigation } from './useExernalNavigation';

vi.mock('@/libs/web/analytics/analytics', () => ({ logEvent: vi.fn() }));

const registered: [channel: string, callback: (...payload: unknown[]) => void][] = [];
const bridge = {
  send: vi.fn(),
  receive: (...registration: (typeof registered)[number]) => void registered.push(registration),
};
const say = (channel: string, ...payload: unknown[]) => {
  for (const [each, callback] of registered) if (each === channel) callback(...payload);
};

beforeEach(() => {
  registered.length = 0;
  vi.stubGlobal('api', { ...bridge, send: vi.fn() });
});

test('sends by key; a quit and an address opened outside are logged, nothing else is', () => {
  const { current: send } = renderHookForTest(useMainMessenger, undefined);
  send('TRAY_TIME', '01:05');
  send('WINDOW_RELOAD');
  expect(logEvent).not.toHaveBeenCalled();
  send('REQUEST_QUIT');
  renderHookForTest(useExernalNavigation, undefined).current('https://example.org/');

  expect(vi.mocked(globalThis.api.send).mock.calls).toEqual([
    ['tray-time', '01:05'],
    ['window-reload', undefined],
    ['request-quit', undefined],
    ['external-navigation', 'https://example.org/'],
  ]);
  expect(vi.mocked(logEvent).mock.calls).toEqual([
    ['QUIT'],
    ['EXTERNAL_NAV', { url: 'https://example.org/' }],
  ]);
});

test('each message reaches the latest callback once, on the latest channel, while mounted', () => {
  const heard: unknown[] = [];
  const { rerender, unmount } = renderHookForTest(
    ({ name, message }: { name: string; message: HeardKey }) =>
      useMainListener(message, (...payload) => heard.push([name, ...payload])),
    { name: 'first', message: 'GOOGLE_TOKEN_RESPONSE' },
  );
  const other = renderHookForTest(
    () => useMainListener('GOOGLE_TOKEN_RESPONSE', () => heard.push('other')),
    undefined,
  );
  rerender({ name: 'second', message: 'GOOGLE_TOKEN_RESPONSE' });
  say('response:google-token', 'token');
  expect(heard.splice(0)).toEqual([['second', 'token'], 'other']);

  other.unmount();
  rerender({ name: 'third', message: 'APP_RESTORE' });
  say('response:google-token', 'token');
  say('app:restore');
  expect(heard.splice(0)).toEqual([['third']]);

  unmount();
  say('app:restore');
  expect(heard).toEqual([]);
  expect(registered).toHaveLength(2);
});
