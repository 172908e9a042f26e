import type { ReactNode } from 'react';
import { MemoryRouter } from 'react-router';
import { expect, test } from 'vitest';
import { ScheduleContext, type ScheduleContextValue } from '@/common/dunavo/ScheduleContext';
import { datesCreatorWithGlobalCache } from '@/libs/dates/datesCreatorWithGlobalCache';
import { renderHookForTest } from '@/libs/hooks/renderHookForTest';
import { useAddressFragment } from './useAddressFragment';

const dates = datesCreatorWithGlobalCache({});
const [WEEK] = dates.toDescriptor('2024-03-13');

test.each([
  ['#task-1003', ['to /', 'edit 1003 task']],
  ['#status-a-b', ['to /', 'edit a-b status']],
  ['#date-2024-03-13', ['to /log-time', `week ${WEEK}`]],
  ['#date-soon', ['to /log-time']],
  ['#notification-settings', ['to /', 'notifications']],
  ['#pm-sidebar', ['to /', 'sidebar']],
  ['#pm-other', []],
  ['#task', []],
  ['#-7', []],
])('%s', (hash, done) => {
  const heard: string[] = [];
  const actions = {
    navigateTo: (to: unknown) => heard.push(`to ${to}`),
    showEditTaskModalForId: (id: unknown, kind: unknown) => heard.push(`edit ${id} ${kind}`),
    showNotificationsModal: () => heard.push('notifications'),
    showPmSidebar: () => heard.push('sidebar'),
  };
  const setSuvWeek = (week: number) => heard.push(`week ${week}`);
  const context = { dates, logMyTimeView: true, setSuvWeek } as unknown as ScheduleContextValue;
  const hook = renderHookForTest(
    (isReady: boolean) => useAddressFragment(isReady, actions),
    false as boolean,
    ({ children }: { children?: ReactNode }) => (
      <MemoryRouter initialEntries={[`/${hash}`]}>
        <ScheduleContext value={context}>{children}</ScheduleContext>
      </MemoryRouter>
    ),
  );
  expect(heard).toEqual([]);
  hook.rerender(true);
  expect(heard).toEqual(done);
});
