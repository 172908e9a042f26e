import {
  act,
  fireEvent,
  getConfig,
  screen,
  waitForElementToBeRemoved,
} from '@testing-library/react';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { MemoryRouter } from 'react-router';
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { updateUserPrefLocally } from '@/common/actions/currentUser/preferences';
import { LOGGED_TIME_UPDATED } from '@/common/actions/loggedTimes/actionTypes';
import type { TimerAction } from '@/common/actions/timer/actionRecords';
import { TIMER_CREATE } from '@/common/actions/timer/actionTypes';
import { switchFlagsOff } from '@/common/components/Schedule/testing/switchFlagsOff';
import { PrintContextProvider } from '@/common/contexts/PrintContext';
import { QueryProvider } from '@/common/contexts/QueryProvider';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import { makeLoggedTime } from '@/common/dunavo/testing/records';
import { liveUpdateSession } from '@/common/lib/request/liveUpdateSession';
import { getTimers, getTimerWarning } from '@/common/selectors/timer';
import { serveCompany } from '@/common/store/testing/serveCompany';
import { todayManager } from '@/libs/dates/todayManager';
import { logger } from '@/libs/logger/logger';
import type { Timer } from '@/libs/types/timer';
import { noop } from '@/libs/utils/noop';
import { SnackbarProvider } from '@/ui/deprecated/Snackbar/SnackbarProvider';
import { renderInKit } from '@/ui/testing/renderInKit';
import { ConfirmModalProvider } from '../../components/ConfirmModalProvider';
import type { TimerSingleDayView } from '../../components/TimerSingleDayView';
import { AuthContext } from '../../contexts/auth/AuthContext';
import { entryOf } from '../../contexts/auth/testing/entryOf';
import { fakeShell } from '../../contexts/auth/testing/fakeShell';
import type { AuthContextValue } from '../../contexts/auth/types';
import { createTimerAppStore } from '../../store/createTimerAppStore';
import { signInToPage } from '../../store/testing/signInToPage';
import { forgetUnsaved, keepUntilSaved } from '../../unsaved/unsavedWork';
import { Timeline } from './Timeline';

/** Every actions object that the day has been drawn with. */
const actionsSeen = new Set<object>();
vi.mock('../../components/TimerSingleDayView', () => ({
  TimerSingleDayView: (props: ComponentProps<typeof TimerSingleDayView>) => {
    const { row, cells, actions, reduxData } = props;
    actionsSeen.add(actions);
    const { suvSingleDay, setSuvSingleDay } = useScheduleContext();
    if (!cells._allLoaded) return 'Loading';
    return (
      <>
        <p>Day of {row.id}</p>
        <button type="button" onClick={() => setSuvSingleDay(LAST_FRIDAY)}>
          {suvSingleDay}
        </button>
        {reduxData.timersList.length} timers
      </>
    );
  },
}));

const TODAY = '2024-03-13';
const LAST_FRIDAY = '2024-03-08';
const getService = serveCompany({ today: TODAY, tokenLifetime: 24 * 3600 });
const SAMS_DAY = 'Day of logged_time-4';

let shell: ReturnType<typeof fakeShell>;
const sleepAndWake = () => act(async () => shell.say('app:restore'));

/** Time runs ten times as fast meanwhile, and React draws by itself, as it does in the window. */
const hurryUntil = (isOver: () => boolean) =>
  getConfig().asyncWrapper(() =>
    vi.waitUntil(async () => {
      await vi.advanceTimersByTimeAsync(500);
      return isOver();
    }),
  );

beforeEach(async () => {
  liveUpdateSession.isOpen = true;
  await switchFlagsOff();
  shell = fakeShell();
  vi.spyOn(logger, 'error').mockReturnValue();
  vi.spyOn(logger, 'log').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
  setClock(`${TODAY}T12:00`);
  todayManager.updateToday();
});

afterEach(() => {
  liveUpdateSession.isOpen = false;
});

const setClock = (time: string) =>
  vi.useFakeTimers({ toFake: ['Date', 'setInterval', 'clearInterval'], now: new Date(time) });

/** Sam's window, as it is right after the sign-in. */
const openTimeline = async (account: AuthContextValue['account'] = entryOf(1)) => {
  const { jwt, currentUser, companyPrefs } = (await signInToPage('Sam')).getState();
  const store = createTimerAppStore({ jwt, currentUser, companyPrefs });
  renderInKit(
    <Provider store={store}>
      <AuthContext value={{ account } as AuthContextValue}>
        <PrintContextProvider>
          <MemoryRouter>
            <SnackbarProvider>
              <ConfirmModalProvider>
                <QueryProvider>
                  <Timeline />
                </QueryProvider>
              </ConfirmModalProvider>
            </SnackbarProvider>
          </MemoryRouter>
        </PrintContextProvider>
      </AuthContext>
    </Provider>,
  );
  return store;
};

test('the day shows once all of it is there', async () => {
  await openTimeline();
  expect(screen.queryByText('Loading')).toBeNull();
  await screen.findByText(SAMS_DAY);
  expect(document.querySelector('#schedule-container')?.className).toContain(
    'single-day-schedule log-time-view timer-view',
  );
});

/** One that Sam started at noon, unless the fields say else. */
const makeTimer = (_id: string, fields: Partial<Timer> = {}, account_id = 104): Timer => ({
  _id,
  active: true,
  start_timestamp: Date.parse(`${TODAY}T12:00`),
  external_meta: { id: `entry-${_id}`, account_id },
  ...fields,
});

const createTimer = (timer: Timer): TimerAction => ({ type: TIMER_CREATE, timer });

const MIDNIGHT = Date.parse('2024-03-13T23:59:59.999');
const ofOlivia = makeTimer('olivia', {}, 101);
const ofTomorrow = makeTimer('tomorrow', { start_timestamp: MIDNIGHT + 2000 });
const stopped = makeTimer('stopped');
const pressedAt = MIDNIGHT - 1000;
const stop = {
  ...{ account_id: 104, work: stopped._id },
  request: { ...stopped, end_timestamp: pressedAt },
};
const next = { account_id: 104, work: 'start', request: { start_timestamp: pressedAt } };
const earlier = { ...next, request: { start_timestamp: 0 } };

test.each([
  ['the user’s and a colleague’s', [makeTimer('own'), ofOlivia], 'flag-long-running', earlier],
  ['a colleague’s alone', [ofOlivia], null, earlier],
  ['one whose stop has found no answer', [stopped], null, stop],
  ['one that a start was to end', [makeTimer('own')], null, next],
  ['none that has just been started', [ofTomorrow], null, earlier],
])('midnight ends the timers of the day: %s', async (_whose, timers, warning, press) => {
  const store = await openTimeline();
  await screen.findByText(SAMS_DAY);
  // Then the marks stay, which the service's answer would replace.
  getService().fail({ path: 'timer-api', status: 503, times: 9 });
  for (const timer of timers) act(() => void store.dispatch(createTimer(timer)));
  void keepUntilSaved(press, () => new Promise(noop));
  onTestFinished(() => forgetUnsaved(press));
  vi.setSystemTime(MIDNIGHT + 4000);
  act(() => vi.advanceTimersByTime(5000));

  expect(todayManager.getToday()).toBe('2024-03-14');
  screen.getByText('2024-03-14');
  expect(getTimerWarning(store.getState())).toBe(warning);
  for (const { _id } of timers) {
    const timer = getTimers(store.getState()).find((each) => each._id === _id);
    expect(timer?.end_timestamp).toBe(_id === 'tomorrow' ? undefined : MIDNIGHT);
    expect(timer?.active).toBe(_id === 'tomorrow');
  }
});

test.each([
  ['12:00', 'is gone the next morning', '2024-03-14'],
  ['23:55', 'stays while somebody logs past midnight', LAST_FRIDAY],
])('another day that was last looked at at %s %s', async (time, _what, day) => {
  await openTimeline();
  await screen.findByText(SAMS_DAY);
  vi.setSystemTime(`${TODAY}T${time}`);
  const title = screen.getByText(TODAY);
  fireEvent.pointerDown(title);
  fireEvent.click(title);
  vi.setSystemTime(MIDNIGHT + 4000);
  act(() => vi.advanceTimersByTime(5000));
  expect(title.textContent).toBe(day);
});

test('who signs in the morning after finds the new day', async () => {
  setClock('2024-03-14T08:00');
  await openTimeline();
  await screen.findByText('2024-03-14');
});

test('entries and timers that change leave the actions of the cards as they are', async () => {
  const store = await openTimeline();
  await screen.findByText(SAMS_DAY);
  actionsSeen.clear();
  act(() => void store.dispatch(createTimer(makeTimer('own'))));
  const loggedTime = makeLoggedTime('e1', { people_id: 4, date: TODAY });
  act(() => void store.dispatch({ type: LOGGED_TIME_UPDATED, loggedTime }));
  expect(actionsSeen.size).toBe(1);
  act(() => void store.dispatch(updateUserPrefLocally('sked_sort_dir', 'desc')));
  expect(actionsSeen.size).toBe(2);
});

test('who wakes on the same day sees what was changed meanwhile, and their timer runs on', async () => {
  const store = await openTimeline();
  await screen.findByText(SAMS_DAY);
  const service = getService();
  const email = 'olivia@harbourlane.example';
  const change = { email, method: 'PUT', path: 'tasks/1003', body: { hours: 7 } };
  await act(() => service.changeAs(change));
  service.fail({ path: 'timer-api', status: 503 });
  act(() => void store.dispatch(createTimer(makeTimer('own'))));

  const onLine = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  service.forgetCalls();
  await sleepAndWake();
  expect(service.calls({ path: '' })).toEqual([]);
  onLine.mockReturnValue(true);
  await act(async () => window.dispatchEvent(new Event('online')));
  const isNews = () => Object(store.getState().tasks.tasks[1003]).hours === 7;
  await act(() => vi.waitUntil(isNews));
  expect(getTimerWarning(store.getState())).toBe(null);
  expect(getTimers(store.getState()).find(({ _id }) => _id === 'own')?.active).toBe(true);
});

test.each(['logged-time', 'tasks/all'])(
  'who wakes is told what the service refuses, unless that was once only: %s',
  async (path) => {
    await openTimeline();
    await screen.findByText(SAMS_DAY);
    const service = getService();
    vi.useFakeTimers({ toFake: ['Date', 'setTimeout'], now: new Date(`${TODAY}T12:00`) });
    const isTold = () => screen.queryByText('Some of your day is missing') !== null;
    const wakeUntil = async (isOver: () => boolean) => {
      await sleepAndWake();
      await hurryUntil(isOver);
    };
    service.fail({ path, status: 500 });
    service.forgetCalls();
    await wakeUntil(() => isTold() || service.calls({ path }).length === 2);
    expect(isTold()).toBe(false);

    service.fail({ path, status: 500, times: 99 });
    await wakeUntil(isTold);
    service.recover();
    act(() => screen.getByText('Try again').click());
    await waitForElementToBeRemoved(() => screen.queryByText('Try again'));
  },
);

test.each(['people/all', 'phases/all', 'projects', 'tasks/all', 'timeoffs', 'logged-time'])(
  'what the service didn’t give at first follows by itself: %s',
  async (path) => {
    const service = getService();
    service.fail({ path, status: 500, times: 99 });
    const store = await openTimeline();
    vi.useFakeTimers({ toFake: ['Date', 'setTimeout'], now: new Date(`${TODAY}T12:00`) });
    const isTold = () => screen.queryByText('Try again') !== null;
    // A day without phases lacks nothing.
    const isTriedAgain = () => path === 'phases/all' && service.calls({ path }).length > 1;
    await hurryUntil(() => isTold() || isTriedAgain());
    service.recover();
    await hurryUntil(() => {
      const { people, phases, projects, loggedTimes } = store.getState();
      return (
        screen.queryByText(SAMS_DAY) !== null &&
        [people, phases, projects, loggedTimes].every(({ loadState }) => loadState === 'LOADED')
      );
    });
    expect(screen.queryByText('No active projects')).toBeNull();
    expect(screen.queryByText('Try again')).toBeNull();
  },
);
