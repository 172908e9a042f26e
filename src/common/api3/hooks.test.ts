// @vitest-environment happy-dom
import { notifyManager, QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, createElement, type ReactNode } from 'react';
import { beforeAll, expect, test, vi } from 'vitest';
import { featureFlags } from '@/libs/featureFlags/featureFlags';
import { renderHookForTest } from '@/libs/hooks/renderHookForTest';
import { type FakeReply, fakeFetch } from '../lib/request/testing/fakeFetch';
import { fakePublishedStore } from '../lib/request/testing/fakePublishedStore';
import { initializeTestConfig } from '../lib/request/testing/initializeTestConfig';
import { secondsFromNow, tokenFor } from '../lib/request/testing/tokens';
import { useLinearCyclesIntegrationConfig } from './cyclesIntegration';
import { getTimeframes, useGetTimeframes } from './timeframes';

beforeAll(() => {
  initializeTestConfig();
  // Else the hook hears of an answer some time after the query has it.
  notifyManager.setScheduler((notify) => notify());
});

const client = new QueryClient();
const Providers = ({ children }: { children: ReactNode }) =>
  createElement(QueryClientProvider, { client }, children);

/** What the hook answered, the latest last. */
const watch = async (useHook: () => unknown, reply: FakeReply) => {
  fakePublishedStore({ accessToken: tokenFor(7), expiry: secondsFromNow(600) });
  const calls = fakeFetch(() => reply);
  const { answers, unmount } = renderHookForTest(useHook, undefined, Providers);
  await act(() => vi.waitFor(() => expect(client.isFetching()).toBe(0), 4_000));
  unmount();
  client.clear();
  return { answers, calls };
};

test('time frames come with their dates as local days', async () => {
  const raw = { id: 1, name: 'Cycle 1', start_date: '2026-01-05', end_date: '2026-01-16' };
  const { answers, calls } = await watch(useGetTimeframes, { json: [raw] });
  expect(answers.at(-1)).toMatchObject({
    data: [
      { id: 1, name: 'Cycle 1', startDate: new Date(2026, 0, 5), endDate: new Date(2026, 0, 16) },
    ],
  });
  expect(calls[0]?.url).toMatch(/\/timeframes\?sort=start_date$/);

  fakeFetch(() => ({ status: 204 }));
  expect(await getTimeframes()).toBeNull();
});

test.each([
  [true, { linearCyclesIntegrationConfig: { active: true }, isLoading: false }],
  [false, { linearCyclesIntegrationConfig: null, isLoading: false }],
])('the settings of the cycles integration while its flag is %s', async (isOn, expected) => {
  vi.spyOn(featureFlags, 'isFeatureEnabled').mockReturnValue(isOn);
  const { answers, calls } = await watch(useLinearCyclesIntegrationConfig, {
    json: { active: true },
  });
  expect(answers.at(-1)).toEqual(expected);
  expect(answers[0]).toEqual({ linearCyclesIntegrationConfig: null, isLoading: isOn });
  expect(calls).toHaveLength(1);
});
