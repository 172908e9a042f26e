/*
 * Runs the analytics functions against stubbed globals and notes in one list what reaches the tag
 * manager and the chat widget, so the order between the two can be checked. Each test loads the
 * modules anew, after the reset that precedes it. Calls to the chat show up only after `setReady`
 * and a turn of the microtask queue.
 */
import { beforeEach, expect, test, vi } from 'vitest';

// Whether the support chat is ready lasts as long as its module.
const load = async () => ({
  ...(await import('./intercom/supportChat')),
  ...(await import('./analytics')),
});

const heard: unknown[] = [];
const widget = vi.fn((...call: unknown[]) => void heard.push(call));

beforeEach(() => {
  vi.resetModules();
  heard.length = 0;
  vi.stubGlobal('Intercom', widget);
  vi.stubGlobal('dataLayer', {
    push: ({ eventName, eventData }: Record<string, unknown>) => heard.push([eventName, eventData]),
  });
});

test('an event goes to the tag manager, then to the support chat once that is ready', async () => {
  const { trackEvent, setReady } = await load();
  trackEvent('Project added', { id: 1 }, { pathname: '/' });
  trackEvent('Moved', { page: 'own' }, { pathname: '/people' });
  // The path '/' is empty without its slash, so the page becomes 'timeline'; the page 'own' that
  // the caller gave isn't replaced by 'people'.
  const first = ['Project added', { id: 1, page: 'timeline' }];
  const second = ['Moved', { page: 'own' }];
  expect(heard).toEqual([first, second]);

  setReady();
  await Promise.resolve();
  expect(heard).toEqual([first, second, ['trackEvent', ...first], ['trackEvent', ...second]]);
});

test('the company keeps the type of an integration, whatever type its event names', async () => {
  const { trackIntegrationEvent, setReady } = await load();
  setReady();
  trackIntegrationEvent('X', 'calendar', { type: 'Y' }, 12);
  await Promise.resolve();
  expect(heard).toEqual([
    ['calendar', { type: 'Y' }],
    ['trackEvent', 'calendar', { type: 'Y' }],
    ['update', { companies: [{ company_id: 12, calendar: 'X' }] }],
  ]);
});

test('a page without these facilities loses events in silence', async () => {
  vi.unstubAllGlobals();
  const { logout, setReady, trackEvent, trackUserData } = await load();
  setReady();
  trackEvent('Hotkey');
  trackUserData('guest', true);
  logout();
  await Promise.resolve();
  // Tracking mustn't create the missing global either.
  expect(globalThis.dataLayer).toBeUndefined();
});

test('tracked fields come with their new value, changed ones marked', async () => {
  const { getTrackingFields } = await load();
  const summary = getTrackingFields({ name: 'A', color: 'red' }, { name: 'B', color: 'red' }, [
    'name',
    'color',
  ]);
  // An unchanged field gets no `colorChanged` key at all, rather than one that is false.
  expect(summary).toEqual({ name: 'B', nameChanged: true, color: 'red' });
});
