// @vitest-environment happy-dom
import { notifyManager, QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, createElement } from 'react';
import { createRoot } from 'react-dom/client';
import { beforeAll, expect, test, vi } from 'vitest';
import { featureFlags } from '@/libs/featureFlags/featureFlags';
import { type FakeReply, fakeFetch } from '../lib/request/testing/fakeFetch';
import { fakePublishedStore } from '../lib/request/testing/fakePublishedStore';
import { initializeTestConfig } from '../lib/request/testing/initializeTestConfig';
import { secondsFromNow, tokenFor } from '../lib/request/testing/tokens';
import { useLinearCyclesIntegrationConfig } from './cyclesIntegration';
import { getTimeframes, useGetTimeframes } from './timeframes';

beforeAll(() => {
  initializeTestConfig();
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
  // Else the hook hears of an answer some time after the query has it.
  notifyManager.setScheduler((notify) => notify());
});

type HostProps = { useHook: () => unknown; answers: unknown[] };

const Host = ({ useHook, answers }: HostProps) => {
  answers.push(useHook());
  return null;
};

/** What the hook answered, the latest last. */
const watch = async (useHook: () => unknown, reply: FakeReply) => {
  fakePublishedStore({ accessToken: tokenFor(7), expiry: secondsFromNow(600) });
  const calls = fakeFetch(() => reply);
  const answers: unknown[] = [];
  const client = new QueryClient();
  const root = createRoot(document.createElement('div'));
  const host = createElement(Host, { useHook, answers });
  await act(async () => root.render(createElement(QueryClientProvider, { client }, host)));
  await act(() => vi.waitFor(() => expect(client.isFetching()).toBe(0), 4_000));
  act(() => root.unmount());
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
