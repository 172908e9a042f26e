import { fireEvent, screen } from '@testing-library/react';
import { act } from 'react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { LOGGED_TIME_CREATED } from '@/common/actions/loggedTimes/actionTypes';
import { personRow } from '@/common/components/Schedule/testing/entityItems';
import { makeLoggedTime } from '@/common/dunavo/testing/records';
import { initializeTestConfig } from '@/common/lib/request/testing/initializeTestConfig';
import { type ActiveTimer, ActiveTimerContext } from '@/page/hooks/ActiveTimerContext';
import { createTimerAppStore } from '@/page/store/createTimerAppStore';
import { renderInKit } from '@/ui/testing/renderInKit';
import { LoggedTimeItem } from './LoggedTimeItem';
import type { TimerCardProps } from './TimerCardProps';
import {
  cardActions,
  cardRecords,
  cardTasks,
  idleTimer,
  makeEntryCard,
  makeEntryTimer,
  makeReferenceCard,
} from './testing/sampleCards';

initializeTestConfig();

const DATE = '2024-05-07';
const RUNNING = { _id: 'timer', active: true, start_timestamp: 0 };

type CardProps = Partial<TimerCardProps> & { timer?: Partial<ActiveTimer> };

const renderCard = (first: CardProps, store = createTimerAppStore({ tasks: cardTasks })) => {
  const setFocusedTimer = vi.fn();
  const onDayClick = vi.fn();
  const draw = ({ timer, actions, ...props }: CardProps) => (
    <Provider store={store}>
      <ActiveTimerContext value={{ ...idleTimer, ...timer }}>
        {/* biome-ignore lint/a11y: stands for the day's panel */}
        <div onClick={onDayClick}>
          <LoggedTimeItem
            item={makeEntryCard('e')}
            reduxData={cardRecords}
            actions={{ ...cardActions, setFocusedTimer, ...actions }}
            row={personRow}
            dayWidth={320}
            hourHeight={64}
            suvSingleDay={DATE}
            {...props}
          />
        </div>
      </ActiveTimerContext>
    </Provider>
  );
  const { user, rerender, container } = renderInKit(draw(first));
  const redraw = (props: CardProps) => rerender(draw(props));
  return { user, redraw, container, setFocusedTimer, onDayClick };
};

const planned = { task_id: '12', reference_date: DATE };
const tracked = makeEntryTimer(
  { task_id: '12', date: DATE },
  { end_timestamp: 3_600_000 + 65_500 },
);

test.each([
  ['from a task of the day', makeEntryCard('e', { ...planned, hours: 1.5 }), '01:30 / 02:00'],
  ['without a task', makeEntryCard('e', { hours: 1.5 }), '01:30'],
  ['from a task of another day', makeEntryCard('e', { task_id: '12', hours: 1.5 }), '01:30'],
  ['from an unknown task', makeEntryCard('e', { ...planned, task_id: '9' }), '02:00'],
  ['a planned task', makeReferenceCard('11'), '00:00 / 04:00'],
  ['a planned task with a timer', makeReferenceCard('12'), '00:01 / 02:00'],
])('hours: %s', (_name, item, text) => {
  const { container } = renderCard({ item, reduxData: { ...cardRecords, timersList: [tracked] } });
  const label = container.querySelector('b')?.parentElement;
  expect(label?.textContent).toBe(text);
});

test('a name that is cut shows whole when the pointer rests on it', async () => {
  const { user, container } = renderCard({ item: makeReferenceCard('12') });
  const line = container.querySelector('[role=group] > div > div') as HTMLElement;
  await user.hover(line);
  expect(line.title).toBe('');
  vi.spyOn(line, 'scrollWidth', 'get').mockReturnValue(300);
  await user.unhover(line);
  await user.hover(line);
  expect(line.title).toBe(line.textContent.trim());
});

test('a card comes into focus once for each run of its timer', () => {
  const item = makeEntryCard('e', { hours: 1.5 });
  const { redraw, setFocusedTimer } = renderCard({ item });
  const timer = { getActiveTimerForLoggedTime: () => RUNNING };
  expect(setFocusedTimer).not.toHaveBeenCalled();

  redraw({ item, timer });
  redraw({ item: { ...item }, timer: { ...timer, activeMs: 1000 } });
  expect(screen.getByText('Timer is running...')).toBeTruthy();
  expect(screen.queryByText('01:30')).toBeNull();
  expect(setFocusedTimer.mock.calls).toEqual([[item]]);

  redraw({ item });
  expect(screen.getByText('01:30')).toBeTruthy();
  redraw({ item, timer });
  expect(setFocusedTimer).toHaveBeenCalledTimes(2);
});

test('a stop shows the new hours at once, though the day’s item comes later', () => {
  const store = createTimerAppStore({});
  const item = makeEntryCard('e', { hours: 1.5 });
  const timer = { getActiveTimerForLoggedTime: () => RUNNING };
  const { redraw } = renderCard({ item, timer }, store);
  act(() => {
    store.dispatch({ type: LOGGED_TIME_CREATED, loggedTime: makeLoggedTime('e', { hours: 2 }) });
  });
  redraw({ item });
  expect(screen.getByText('02:00')).toBeTruthy();
});

test('presses reach the drawer, the timer and nobody else', async () => {
  const item = makeEntryCard('e');
  const timer = { startTimer: vi.fn(async () => {}), stopTimer: vi.fn() };
  const { user, redraw, setFocusedTimer, onDayClick } = renderCard({ item, timer });

  await user.click(screen.getByText('Website relaunch'));
  expect(setFocusedTimer.mock.lastCall).toEqual([item]);
  fireEvent.click(screen.getByRole('button', { name: 'Edit' }));
  expect(setFocusedTimer.mock.lastCall).toEqual([item, true]);
  fireEvent.click(screen.getByRole('button', { name: 'Start timer' }));
  expect(timer.startTimer).toHaveBeenCalledWith(item.entity, cardActions.toToday);

  redraw({ item, timer: { ...timer, getActiveTimerForLoggedTime: () => RUNNING } });
  fireEvent.click(screen.getByRole('button', { name: 'Stop timer' }));
  expect(timer.stopTimer.mock.calls).toEqual([[item.entity]]);
  expect(onDayClick).not.toHaveBeenCalled();
});

test('a double click on one card starts no other that has moved under the pointer', () => {
  const timer = { startTimer: vi.fn(async () => {}) };
  renderCard({ timer });
  fireEvent.click(screen.getByRole('button', { name: 'Start timer' }), { detail: 2 });
  expect(timer.startTimer).not.toHaveBeenCalled();
});

test.each([
  ['item', { ...makeEntryCard('e'), isInLockPeriod: true }],
  ['record', { ...makeEntryCard('e', { isInLockPeriod: true }), isInLockPeriod: undefined }],
])('a card whose %s is locked can only be looked at, and its timer stopped', (_name, item) => {
  const { setFocusedTimer, redraw } = renderCard({ item });
  const getButtons = () =>
    screen.getAllByRole('button').map((button) => button.getAttribute('aria-label'));
  redraw({ item, timer: { getActiveTimerForLoggedTime: () => RUNNING } });
  expect(getButtons()).toEqual(['Stop timer', 'Details']);
  redraw({ item });
  expect(getButtons()).toEqual(['Details']);
  setFocusedTimer.mockClear();
  fireEvent.click(screen.getByRole('button'));
  expect(setFocusedTimer).toHaveBeenCalledWith(item, true);
});

test('a card whose project is withheld has no details to open', () => {
  const timer = { getActiveTimerForLoggedTime: () => RUNNING };
  renderCard({ timer, reduxData: { ...cardRecords, projects: {} } });
  expect(screen.getByRole('button').getAttribute('aria-label')).toBe('Stop timer');
});

test('what the filters leave out is a ghost, and a missing project leaves a gap', () => {
  const onItemClick = vi.fn();
  const item = makeReferenceCard('11');
  const actions = { ...cardActions, onItemClick };
  const filtered = { ...cardRecords, filters: [{}] };
  const { container, redraw } = renderCard({ item, actions, reduxData: filtered });
  const getCard = () => container.querySelector(`[data-tavroid="${item.key}"]`);
  expect(getCard()?.textContent).toBe('');
  fireEvent.click(getCard() as Element);
  expect(onItemClick).toHaveBeenCalledWith(item);

  const task = new Set(['11']);
  const filteredEntities = { ...cardRecords.filteredEntities, task };
  redraw({ item, reduxData: { ...filtered, filteredEntities } });
  expect(getCard()?.textContent).toContain('Website relaunch');
  redraw({ item, reduxData: { ...cardRecords, projects: {} } });
  expect(getCard()).toBeNull();
});

test('an entry that has just been logged fades in once', () => {
  const item = makeEntryCard('e', { _animateEntrance: true });
  const { container } = renderCard({ item });
  expect(item.entity).not.toHaveProperty('_animateEntrance');
  const card = container.querySelector<HTMLElement>('[data-tavroid]');
  expect(card?.style.opacity).toBe('1');
});
