import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { Profiler, type ProfilerOnRenderCallback } from 'react';
import { Provider, useSelector } from 'react-redux';
import { MemoryRouter } from 'react-router';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ADD_HOLIDAY_SUCCESS } from '@/common/actions/holidays/actionTypes';
import { LOGGED_TIME_DELETED, LOGGED_TIME_UPDATED } from '@/common/actions/loggedTimes/actionTypes';
import { UPDATE_TASK } from '@/common/actions/tasks/actionTypes';
import { CREATE_TIMEOFF_SUCCESS } from '@/common/actions/timeoffs/actionTypes';
import {
  TIMER_FETCH_BEGIN,
  TIMER_FETCH_SUCCESS,
  TIMER_START,
  TIMER_UPDATE,
  TIMER_WARNING_SHOW,
} from '@/common/actions/timer/actionTypes';
import { itemActions, personRow } from '@/common/components/Schedule/testing/entityItems';
import { ViewportContextProvider } from '@/common/components/Schedule/util/ViewportContext';
import { PrintContextProvider } from '@/common/contexts/PrintContext';
import { useCellDataLoadEffect } from '@/common/dunavo/Data/useCellsDataLoadEffect/useCellDataLoadEffect';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import { ScheduleContextProvider } from '@/common/dunavo/ScheduleContextProvider';
import { makeTimeoff } from '@/common/dunavo/testing/records';
import { delay } from '@/common/lib/promise';
import { initializeTestConfig } from '@/common/lib/request/testing/initializeTestConfig';
import { getScheduleData } from '@/common/search/selectors/scheduleData';
import { getUser } from '@/common/selectors/currentUser/getUser';
import { getPeopleMap } from '@/common/selectors/people/people';
import { getFullTasksMap } from '@/common/selectors/tasks/tasks';
import { todayManager } from '@/libs/dates/todayManager';
import { noop } from '@/libs/utils/noop';
import { SnackbarProvider } from '@/ui/deprecated/Snackbar/SnackbarProvider';
import { renderInKit } from '@/ui/testing/renderInKit';
import { AuthContext } from '../../contexts/auth/AuthContext';
import { ActiveTimerProvider } from '../../hooks/ActiveTimerProvider';
import { ConfirmModalProvider } from '../ConfirmModalProvider';
import { TimerSingleDayView } from '.';
import { createDayStore, DAY, type DayStore } from './testing/sampleDay';

vi.mock('../../store/liveUpdates', () => ({ useLiveUpdates: vi.fn() }));

const send = vi.fn();

const NEXT_DAY = '2024-03-14';

beforeAll(initializeTestConfig);
beforeEach(() => {
  vi.setSystemTime(`${DAY}T09:00:00Z`);
  todayManager.updateToday();
  vi.stubGlobal('api', { send, receive: noop });
});

const actions = {
  ...itemActions,
  isRowEditable: () => true,
  showLogTimeModal: noop,
  showAddTaskModal: noop,
};

const Day = () => {
  useCellDataLoadEffect();
  const { cellsWrapper, rowMetas } = useScheduleContext();
  return (
    <TimerSingleDayView
      cells={cellsWrapper.cells}
      reduxData={useSelector(getScheduleData)}
      actions={actions as never}
      row={personRow}
      rowMeta={rowMetas.get(personRow.id)}
    />
  );
};

const Schedule = () => (
  <ScheduleContextProvider
    user={useSelector(getUser)}
    allPeople={useSelector(getPeopleMap)}
    location={{ pathname: '/' }}
    isLogTimeView
    singleDayView
  >
    <ActiveTimerProvider>
      <Day />
    </ActiveTimerProvider>
  </ScheduleContextProvider>
);

const open = async (store: DayStore, onDraw: ProfilerOnRenderCallback = noop) => {
  const view = renderInKit(
    <Provider store={store}>
      <AuthContext value={{ accounts: [] } as never}>
        <MemoryRouter>
          <PrintContextProvider>
            <ViewportContextProvider>
              <SnackbarProvider>
                <ConfirmModalProvider>
                  <Profiler id="day" onRender={onDraw}>
                    <Schedule />
                  </Profiler>
                </ConfirmModalProvider>
              </SnackbarProvider>
            </ViewportContextProvider>
          </PrintContextProvider>
        </MemoryRouter>
      </AuthContext>
    </Provider>,
  );
  await screen.findByText('Today');
  return view;
};

const getCards = () => screen.getAllByRole('group').filter((card) => !card.matches('[inert] *'));

test('the day sums what is logged, and another day can be chosen and left again', async () => {
  const store = createDayStore();
  const payload = { holiday_id: 9, name: 'Founders’ day', date: DAY, end_date: DAY };
  store.dispatch({ type: ADD_HOLIDAY_SUCCESS, payload });
  const { user, container } = await open(store);
  expect(container.textContent).toContain('02:48h logged3 tasks');
  expect(getCards()).toHaveLength(2);

  await user.click(screen.getByText('Today'));
  await user.click(screen.getByText('12'));
  expect(container.textContent).toContain('05:00h logged1 task');

  // New work is always of today.
  await user.click(screen.getByText('Tue 12th Mar'));
  await user.click(screen.getByTitle('Add a task'));
  expect(container.textContent).toContain('02:48h logged3 tasks');
  expect(screen.getByRole('dialog', { name: 'Add a task' }).matches('[inert]')).toBe(false);
});

test('a card comes into the drawer, which follows its entry and lets go of it', async () => {
  const store = createDayStore();
  const { user } = await open(store);
  const [card] = getCards();
  await user.click(card as HTMLElement);
  const drawer = screen.getByLabelText('Task details');
  expect(drawer.textContent).toContain('User interviews');

  const { lt90: entry } = store.getState().loggedTimes.loggedTimes;
  const put = (fields: object) =>
    act(async () => {
      const loggedTime = { ...entry, ...fields };
      store.dispatch({ type: LOGGED_TIME_UPDATED, loggedTime, createdAt: Date.now() } as never);
    });
  const remove = (id: string) =>
    act(async () => {
      store.dispatch({ type: LOGGED_TIME_DELETED, id, createdAt: Date.now() });
    });
  const awaitText = (text: string) => waitFor(() => expect(drawer.textContent).toContain(text));
  await put({ task_name: 'Renamed' });
  await awaitText('Renamed');

  // The planned task is back, until something is logged on it again.
  await remove('lt90');
  await awaitText('User interviews');
  await put({ logged_time_id: 'lt92', task_name: 'Logged anew' });
  await awaitText('Logged anew');

  await put({ logged_time_id: 'lt92', task_name: 'Unplanned', task_id: null });
  await awaitText('Unplanned');
  await remove('lt92');
  await awaitText('Select a task to start');
});

test('what is typed keeps its entry in the drawer, whatever starts or goes meanwhile', async () => {
  const store = createDayStore();
  const { user } = await open(store);
  const drawer = screen.getByLabelText('Task details');
  fireEvent.click(within(getCards()[0] as HTMLElement).getByRole('button', { name: 'Edit' }));
  await user.click(within(drawer).getByRole('button', { name: 'Add time' }));

  const external_meta = { id: 'lt91', account_id: 108 };
  await act(async () => {
    const timer = { _id: 'elsewhere', active: true, start_timestamp: Date.now(), external_meta };
    store.dispatch({ type: TIMER_START, timer });
    store.dispatch({ type: LOGGED_TIME_DELETED, id: 'lt90', createdAt: Date.now() } as never);
  });
  expect(drawer.textContent).toContain('User interviews');
  await user.click(within(drawer).getByRole('button', { name: 'Cancel' }));
  expect(drawer.textContent).toContain('User interviews');
  await user.click(within(drawer).getByRole('button', { name: 'Hide details' }));
  expect(drawer.textContent).toContain('Prototype');
});

const passNight = () => {
  vi.setSystemTime(`${NEXT_DAY}T09:00:00Z`);
  act(() => void todayManager.updateToday());
  // The window turns to the new day.
  fireEvent.click(screen.getByText('Wed 13th Mar'));
  fireEvent.click(screen.getByText('Close'));
};

test.each([
  [
    'goes on to the same task',
    0,
    'User interviewsDiscoveryWebsite relaunch / Alder Books00:00 logged',
  ],
  ['lets go of work that the new day has not', 1, 'Select a task to start'],
])('a drawer left open overnight %s', async (_name, place, text) => {
  const store = createDayStore();
  const { 1004: task } = getFullTasksMap(store.getState());
  store.dispatch({ type: UPDATE_TASK, item: { ...task, end_date: NEXT_DAY } } as never);
  const { user } = await open(store);
  const drawer = screen.getByLabelText('Task details');
  fireEvent.click(within(getCards()[place] as HTMLElement).getByRole('button', { name: 'Edit' }));
  await user.click(within(drawer).getByRole('button', { name: 'Add time' }));
  passNight();
  expect(drawer.textContent).not.toContain(text);
  await user.click(within(drawer).getByRole('button', { name: 'Cancel' }));
  // Another time may follow on that day.
  expect(drawer.textContent).toContain('Wed 13th Mar');
  await user.click(within(drawer).getByRole('button', { name: 'Hide details' }));
  await user.click(drawer);
  expect(drawer.textContent).toContain(text);
});

test('one press on Start counts beside notes that a night has passed over', async () => {
  const { user } = await open(createDayStore());
  const drawer = within(screen.getByLabelText('Task details'));
  fireEvent.click(within(getCards()[1] as HTMLElement).getByRole('button', { name: 'Edit' }));
  await user.click(drawer.getByRole('textbox', { name: 'Task notes' }));
  drawer.getByRole('button', { name: 'Save notes' });
  passNight();
  const told = vi.spyOn(console, 'error').mockReturnValue();
  await user.click(drawer.getByRole('button', { name: 'Start timer' }));
  await waitFor(() => expect(drawer.queryByRole('button', { name: 'Save notes' })).toBeNull());
  // The service of this test takes none.
  const refusal = ['There was an error while starting a timer', expect.anything()];
  await waitFor(() => expect(told.mock.calls).toContainEqual(refusal));
});

test('yesterday’s timer keeps its entry in the drawer until the service has ended it, and no longer', async () => {
  const store = createDayStore();
  await open(store);
  const external_meta = { id: 'lt91', account_id: 108 };
  const timer = { _id: 'own', active: true, start_timestamp: Date.now(), external_meta };
  const put = (type: typeof TIMER_START | typeof TIMER_UPDATE, active: boolean) =>
    act(async () => void store.dispatch({ type, timer: { ...timer, active } } as never));
  await put(TIMER_START, true);
  passNight();
  // The page ends it by itself, then hears that it runs on.
  await put(TIMER_UPDATE, false);
  await put(TIMER_UPDATE, true);
  const drawer = screen.getByLabelText('Task details');
  expect(drawer.textContent).toContain('Prototype');
  await put(TIMER_UPDATE, false);
  expect(drawer.textContent).toContain('Select a task to start');
});

test('nobody is asked to start a task before it is known whether one runs', async () => {
  const store = createDayStore();
  store.dispatch({ type: TIMER_FETCH_BEGIN });
  await open(store);
  const isBarHidden = () => screen.getByLabelText('Task details').matches('[inert]');
  expect(isBarHidden()).toBe(true);
  act(() => void store.dispatch({ type: TIMER_FETCH_SUCCESS, timers: [], shouldRefresh: false }));
  expect(isBarHidden()).toBe(false);
});

test('once nothing else is in focus the running timer can be stopped', async () => {
  const store = createDayStore();
  const { user } = await open(store);
  const external_meta = { id: 'lt90', account_id: 108 };
  const timer = { _id: 'own', active: true, start_timestamp: Date.now(), external_meta };
  await act(async () => void store.dispatch({ type: TIMER_START, timer }));
  await user.click(getCards()[1] as HTMLElement);
  const drawer = within(screen.getByLabelText('Task details'));
  drawer.getByRole('button', { name: 'Start timer' });
  await act(async () => {
    store.dispatch({ type: LOGGED_TIME_DELETED, id: 'lt91', createdAt: Date.now() });
  });
  await drawer.findByRole('button', { name: 'Stop timer' });
});

test('what is tapped right after a step over the running timer’s day stays in the bar', async () => {
  const store = createDayStore();
  const { 1004: task } = getFullTasksMap(store.getState());
  store.dispatch({ type: UPDATE_TASK, item: { ...task, end_date: NEXT_DAY } } as never);
  const { user } = await open(store);
  const external_meta = { id: 'lt91', account_id: 108 };
  const timer = { _id: 'own', active: true, start_timestamp: Date.now(), external_meta };
  await act(async () => void store.dispatch({ type: TIMER_START, timer }));
  await user.click(screen.getByText('Today'));
  await user.click(screen.getByText('12'));
  await user.click(screen.getByText('14'));
  const drawer = screen.getByLabelText('Task details');
  expect(drawer.textContent).toContain('Prototype');
  fireEvent.click(getCards()[0] as HTMLElement);
  await act(() => delay(1000));
  expect(drawer.textContent).toContain('User interviews');
});

test('the running timer comes back into the bar with the window put away, and not under open details', async () => {
  const receive = vi.fn();
  vi.stubGlobal('api', { send, receive });
  const store = createDayStore();
  const { user } = await open(store);
  const putAway = () =>
    act(async () => {
      for (const [channel, hear] of receive.mock.calls) if (channel === 'window-sight') hear(false);
    });
  const external_meta = { id: 'lt90', account_id: 108 };
  const timer = { _id: 'own', active: true, start_timestamp: Date.now(), external_meta };
  await act(async () => void store.dispatch({ type: TIMER_START, timer }));
  const drawer = screen.getByLabelText('Task details');
  await user.click(getCards()[1] as HTMLElement);
  expect(drawer.textContent).toContain('Prototype');
  await putAway();
  expect(drawer.textContent).toContain('User interviews');

  fireEvent.click(within(getCards()[1] as HTMLElement).getByRole('button', { name: 'Edit' }));
  await putAway();
  expect(drawer.textContent).toContain('Prototype');
  await user.click(within(drawer).getByRole('button', { name: 'Hide details' }));
  expect(drawer.textContent).toContain('User interviews');
});

test('what colleagues do, and time off that was declined, changes nothing in the day', async () => {
  const store = createDayStore();
  const onDraw = vi.fn();
  await open(store, onDraw);
  await act(() => delay(50));
  onDraw.mockClear();
  const { 1012: task } = getFullTasksMap(store.getState());
  await act(async () => {
    store.dispatch({ type: UPDATE_TASK, item: { ...task, hours: 7 } } as never);
    await delay(50);
  });
  expect(onDraw).not.toHaveBeenCalled();

  const days = { start_date: DAY, end_date: DAY };
  const timeoff = makeTimeoff(77, { ...days, people_ids: [8], full_day: 1, status: -1 });
  await act(async () => {
    store.dispatch({ type: CREATE_TIMEOFF_SUCCESS, item: timeoff } as never);
    await delay(50);
  });
  expect(getCards()).toHaveLength(2);
  expect(onDraw).not.toHaveBeenCalled();
});

test('a timer that was stopped past midnight is told of each time', async () => {
  const store = createDayStore();
  const { user } = await open(store);
  for (const _ of [1, 2]) {
    act(() => {
      store.dispatch({ type: TIMER_WARNING_SHOW, warning: 'flag-long-running' });
    });
    const dialog = await screen.findByRole('dialog', { name: 'Timer stopped' });
    await user.click(within(dialog).getByText('Ok'));
    await waitFor(() => expect(store.getState().timer.warning).toBeNull());
  }
});

test('what is told by itself waits for whoever is typing, and leaves what was typed', async () => {
  const store = createDayStore();
  const { user } = await open(store);
  const drawer = within(screen.getByLabelText('Task details'));
  fireEvent.click(within(getCards()[0] as HTMLElement).getByRole('button', { name: 'Edit' }));
  await user.click(drawer.getByRole('button', { name: 'Add time' }));
  const start = drawer.getAllByLabelText<HTMLInputElement>('Start')[0] as HTMLInputElement;
  fireEvent.change(start, { target: { value: '08:00am' } });
  await act(async () => {
    store.dispatch({ type: TIMER_WARNING_SHOW, warning: 'flag-long-running' });
  });
  // On the way to the next field.
  const clock = vi.spyOn(performance, 'now').mockReturnValue(performance.now());
  while (document.activeElement?.matches('input')) await user.tab();
  await act(() => delay(50));
  expect(screen.queryByRole('dialog', { name: 'Timer stopped' })).toBeNull();

  clock.mockRestore();
  const dialog = await screen.findByRole('dialog', { name: 'Timer stopped' });
  await user.click(within(dialog).getByText('Ok'));
  expect([start.isConnected, start.value]).toEqual([true, '08:00am']);
});

test('the tray shows no time once the view is gone', async () => {
  const { unmount } = await open(createDayStore());
  send.mockClear();
  unmount();
  expect(send).toHaveBeenCalledWith('tray-time', '');
});
