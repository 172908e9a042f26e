import { act } from 'react';
import { Provider } from 'react-redux';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { TIMER_UPDATE } from '@/common/actions/timer/actionTypes';
import { createTestStore } from '@/common/store/testing/createTestStore';
import { renderHookForTest } from '@/libs/hooks/renderHookForTest';
import type { Timer } from '@/libs/types/timer';
import { useLoggedTimeBadgeVisibility } from './useLoggedTimeBadgeVisibility';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const at = (time: string) => Date.parse(`2024-05-15T${time}Z`);
const running = (_id: string) => ({ _id, active: true });
const timerOf = (_id: string, start: string, end?: string): Timer => ({
  _id,
  active: !end,
  start_timestamp: at(start),
  end_timestamp: end ? at(end) : undefined,
});

const showCard = (timers: Timer[], timer: { _id: string; active: boolean } | undefined) => {
  const store = createTestStore({ timer: { timers } });
  const card = renderHookForTest(useLoggedTimeBadgeVisibility, timer, ({ children }) => (
    <Provider store={store}>{children}</Provider>
  ));
  return Object.assign(card, { store });
};

test.each([
  ['over an hour', timerOf('a', '09:00:50', '10:01:10'), '01:01'],
  ['within a minute', timerOf('a', '09:00:10', '09:00:50'), '00:00'],
  ['deleted', timerOf('b', '09:00:10', '10:00:00'), '00:00'],
])('a stop shows for two seconds how long the timer ran: %s', (_, timer, duration) => {
  const card = showCard([timer], running('a'));
  expect(card.current.visible).toBe(false);
  card.rerender(undefined);
  expect(card.current).toEqual({ visible: true, duration });
  act(() => vi.advanceTimersByTime(1999));
  expect(card.current.visible).toBe(true);
  act(() => vi.advanceTimersByTime(1));
  expect(card.current).toEqual({ visible: false, duration });
});

test('the end may be corrected after the stop', () => {
  const card = showCard([timerOf('a', '09:00:00', '10:00:00')], running('a'));
  card.rerender(undefined);
  const timer = timerOf('a', '09:00:00', '09:30:00');
  act(() => void card.store.dispatch({ type: TIMER_UPDATE, timer }));
  expect(card.current).toEqual({ visible: true, duration: '00:30' });
});

test('nothing shows for a start, for the next timer or for a timer that runs on elsewhere', () => {
  const card = showCard(
    [timerOf('a', '09:00:00', '10:00:00'), timerOf('b', '10:00:00')],
    undefined,
  );
  card.rerender(running('a'));
  card.rerender(running('b'));
  card.rerender(undefined);
  expect(card.answers.some(({ visible }) => visible)).toBe(false);
});
