import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { Provider, useSelector } from 'react-redux';
import { MemoryRouter } from 'react-router';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ADD_HOLIDAY_SUCCESS } from '@/common/actions/holidays/actionTypes';
import { LOGGED_TIME_DELETED, LOGGED_TIME_UPDATED } from '@/common/actions/loggedTimes/actionTypes';
import { TIMER_START, TIMER_WARNING_SHOW } from '@/common/actions/timer/actionTypes';
import { itemActions, personRow } from '@/common/components/Schedule/testing/entityItems';
import { ViewportContextProvider } from '@/common/components/Schedule/util/ViewportContext';
import { PrintContextProvider } from '@/common/contexts/PrintContext';
import { useCellDataLoadEffect } from '@/common/dunavo/Data/useCellsDataLoadEffect/useCellDataLoadEffect';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import { ScheduleContextProvider } from '@/common/dunavo/ScheduleContextProvider';
import { delay } from '@/common/lib/promise';
import { initializeTestConfig } from '@/common/lib/request/testing/initializeTestConfig';
import { getUser } from '@/common/selectors/currentUser/getUser';
import { getDunavoReduxData } from '@/common/selectors/dunavo';
import { getPeopleMap } from '@/common/selectors/people/people';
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
      reduxData={useSelector(getDunavoReduxData)}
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

const open = async (store: DayStore) => {
  const view = renderInKit(
    <Provider store={store}>
      <AuthContext value={{ accounts: [] } as never}>
        <MemoryRouter>
          <PrintContextProvider>
            <ViewportContextProvider>
              <SnackbarProvider>
                <ConfirmModalProvider>
                  <Schedule />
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
  const payload = { holiday_id: 9, name: 'Not a task', date: DAY, end_date: DAY };
  store.dispatch({ type: ADD_HOLIDAY_SUCCESS, payload });
  const { user, container } = await open(store);
  expect(container.textContent).toContain('02:48h logged2 tasks');
  expect(getCards()).toHaveLength(2);

  await user.click(screen.getByText('Today'));
  await user.click(screen.getByText('12'));
  expect(container.textContent).toContain('05:00h logged1 task');

  // New work is always of today.
  await user.click(screen.getByText('Tue 12th Mar'));
  await user.click(screen.getByTitle('Add a task'));
  expect(container.textContent).toContain('02:48h logged2 tasks');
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
  expect(drawer.textContent).toContain('Prototype');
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
  while (document.activeElement?.matches('input')) await user.tab();
  await act(() => delay(50));
  // On the way to the next field.
  expect(screen.queryByRole('dialog', { name: 'Timer stopped' })).toBeNull();

  const dialog = await screen.findByRole('dialog', { name: 'Timer stopped' }, { timeout: 3000 });
  await user.click(within(dialog).getByText('Ok'));
  expect([start.isConnected, start.value]).toEqual([true, '08:00am']);
});

test('the tray shows no time once the view is gone', async () => {
  const { unmount } = await open(createDayStore());
  send.mockClear();
  unmount();
  expect(send).toHaveBeenCalledWith('tray-time', '');
});
