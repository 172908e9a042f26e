import { screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { AuthContext } from '@/page/contexts/auth/AuthContext';
import { entryOf } from '@/page/contexts/auth/testing/entryOf';
import type { AuthContextValue } from '@/page/contexts/auth/types';
import { renderInKit } from '@/ui/testing/renderInKit';
import TopDatePreview from './TopDatePreview';
import { TopHoursPreview } from './TopHoursPreview';

const TODAY = '2024-05-15';

const send = vi.fn();
beforeEach(() => {
  vi.stubGlobal('api', { send });
  vi.stubGlobal('appPlatform', 'darwin');
});

type Props = Partial<ComponentProps<typeof TopDatePreview>>;

const renderHeader = (props: Props = {}, teamCount = 2) => {
  const calls = {
    toggleDates: vi.fn(),
    toToday: vi.fn(),
    addNewTask: vi.fn(),
    togglePreferences: vi.fn(),
    toggleCompanySelect: vi.fn(),
  };
  const signOut = vi.fn();
  const accounts = [entryOf(1), entryOf(2)].slice(0, teamCount);
  const { user } = renderInKit(
    <AuthContext value={{ accounts, signOut } as Partial<AuthContextValue> as AuthContextValue}>
      <TopDatePreview
        date={TODAY}
        today={TODAY}
        isDatesVisible={false}
        loggedTimeLockPeriodDates={{ latest: null }}
        {...calls}
        {...props}
      />
    </AuthContext>,
  );
  return { user, signOut, ...calls };
};

test.each([
  [TODAY, 'Today'],
  ['2024-02-05', 'Mon 5th Feb'],
  ['2024-06-01', 'Sat 1st Jun'],
  ['2024-06-11', 'Tue 11th Jun'],
  ['2024-06-22', 'Sat 22nd Jun'],
])('the title of %s is %s', async (date, title) => {
  const { user, toggleDates } = renderHeader({ date });
  await user.click(screen.getByRole('button', { name: title }));
  expect(toggleDates).toHaveBeenCalledOnce();
});

test.each([
  ['2024-05-10', '2024-05-10', true],
  ['2024-05-11', '2024-05-10', false],
  ['2024-05-11', null, false],
])('%s with %s as the last locked day: %s', async (date, latest, isLocked) => {
  const { user, addNewTask } = renderHeader({ date, loggedTimeLockPeriodDates: { latest } });
  expect(screen.queryByRole('img', { name: 'Locked' }) !== null).toBe(isLocked);
  await user.click(screen.getByText('+'));
  expect(addNewTask).toHaveBeenCalledTimes(isLocked ? 0 : 1);
});

test.each([
  [TODAY, 0],
  ['2024-05-16', 1],
])('the open week is closed from %s', async (date, arrowCount) => {
  const { user, toToday } = renderHeader({ date, isDatesVisible: true });
  expect(screen.queryByRole('button', { name: 'Menu' })).toBeNull();
  const close = screen.getByText('Close');
  expect(close.parentElement?.querySelectorAll('svg')).toHaveLength(arrowCount);
  await user.click(close);
  expect(toToday).toHaveBeenCalledOnce();
});

test('Escape closes the open week, and the focus is back on the title', async () => {
  const { user, toggleDates, toToday } = renderHeader({ isDatesVisible: true });
  screen.getByText('Close').focus();
  await user.keyboard('{Escape}');
  expect(toggleDates).toHaveBeenCalledOnce();
  expect(toToday).not.toHaveBeenCalled();
  expect(document.activeElement).toBe(screen.getByRole('button', { name: 'Today' }));
});

const openMenu = async (user: ReturnType<typeof renderHeader>['user']) => {
  await user.click(screen.getByRole('button', { name: 'Menu' }));
  return screen.getAllByRole('menuitem').map(({ textContent }) => textContent);
};

test('each entry of the menu does what it says', async () => {
  const { user, signOut, togglePreferences, toggleCompanySelect } = renderHeader();
  const labels = await openMenu(user);
  expect(labels).toEqual([
    'Preferences',
    'Go to Tavro web',
    'Switch teams',
    'About',
    'Sign out',
    'Quit',
  ]);
  await user.click(screen.getByRole('button', { name: 'Menu' }));
  for (const label of labels) {
    await openMenu(user);
    await user.click(screen.getByText(label ?? ''));
    expect(screen.queryAllByRole('menuitem')).toEqual([]);
  }
  expect(togglePreferences.mock.calls).toEqual([[true]]);
  expect(toggleCompanySelect.mock.calls).toEqual([[true]]);
  expect(signOut).toHaveBeenCalledOnce();
  expect(send.mock.calls.map(([channel, data]) => [channel, data])).toEqual([
    ['external-navigation', 'https://app.tavro.example'],
    ['about-window-show', undefined],
    ['request-quit', undefined],
  ]);
});

test('on Windows there are no preferences, and with one team there is none to switch to', async () => {
  vi.stubGlobal('appPlatform', 'win32');
  const { user } = renderHeader({}, 1);
  expect(await openMenu(user)).toEqual(['Go to Tavro web', 'About', 'Sign out', 'Quit']);
});

test.each([
  [0, 0, '00:00h logged0 tasks'],
  [6_300_000, 1, '01:45h logged1 task'],
  [360_000_000, 3, '100:00h logged3 tasks'],
])('%d ms and %d tasks', (loggedHours, tasksLength, text) => {
  const { container } = renderInKit(<TopHoursPreview {...{ loggedHours, tasksLength }} />);
  expect(container.textContent).toBe(text);
});
