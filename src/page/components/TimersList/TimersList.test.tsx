import { act, fireEvent, renderHook, screen, waitFor, within } from '@testing-library/react';
import { type ComponentProps, useState } from 'react';
import { Provider, useSelector } from 'react-redux';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { FETCH_LOCK_LOGGED_TIME_CONFIG_SUCCESS } from '@/common/actions/lockLoggedTime/actionTypes';
import {
  LOGGED_TIME_CREATED,
  LOGGED_TIME_DELETED,
  LOGGED_TIME_UPDATED,
} from '@/common/actions/loggedTimes/actionTypes';
import { TIMER_CREATE, TIMER_DELETE, TIMER_UPDATE } from '@/common/actions/timer/actionTypes';
import { ensureActiveTimerLoaded } from '@/common/actions/timer/loadTimers';
import { api3 } from '@/common/api3/api3';
import { loggedTimes } from '@/common/api3/loggedTimes';
import { getTimersForLoggedTime } from '@/common/dunavo/util/timers';
import { delay } from '@/common/lib/promise';
import { noteRefusalStatus } from '@/common/lib/request/refusalStatus';
import { fakeFetch } from '@/common/lib/request/testing/fakeFetch';
import { getTimersWithExternalMeta } from '@/common/selectors/timer';
import { createSignedInStore } from '@/common/store/testing/createSignedInStore';
import { logger } from '@/libs/logger/logger';
import type { LoggedTime } from '@/libs/types/loggedTime';
import type { Timer } from '@/libs/types/timer';
import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';
import { logEvent } from '@/libs/web/analytics/analytics';
import { SnackbarProvider } from '@/ui/deprecated/Snackbar/SnackbarProvider';
import { renderInKit } from '@/ui/testing/renderInKit';
import { markMissing } from '../../lib/missingLoads';
import { saveDeletion, saveTime } from '../../unsaved/saveWork';
import { toTimerUpdateRequest } from '../../unsaved/toTimerRequests';
import { forgetUnsaved, useUnsavedWork } from '../../unsaved/unsavedWork';
import { useUnsavedQuestions } from '../../unsaved/useUnsavedQuestions';
import { toWorkEntry } from '../../unsaved/workEntry';
import { ConfirmModalProvider } from '../ConfirmModalProvider';
import TimersList from '.';

vi.mock('@/libs/web/analytics/analytics', () => ({ logEvent: vi.fn() }));

const ENTRY: LoggedTime = {
  logged_time_id: 'lt1',
  people_id: 4,
  project_id: 2,
  phase_id: 0,
  task_id: '7',
  task_meta_id: 9,
  task_name: 'Proofs',
  date: '2024-05-14',
  hours: 1,
  billable: 1,
  data_type: 'full',
};

const getTimer = (_id: string, hour: number, active = false): Timer => ({
  _id,
  active,
  start_timestamp: Date.UTC(2024, 4, 14, hour),
  end_timestamp: active ? null : Date.UTC(2024, 4, 14, hour + 1),
  external_meta: { id: 'lt1', account_id: 104 },
});

type ListProps = ComponentProps<typeof TimersList>;

let showEntry: (loggedTime: LoggedTime | null) => void;

const StoredTimers = (props: Partial<ListProps>) => {
  useUnsavedQuestions();
  const [loggedTime, setLoggedTime] = useState<LoggedTime | null>(ENTRY);
  showEntry = (entry) => act(() => setLoggedTime(entry));
  const timers = useSelector(getTimersWithExternalMeta);
  if (!loggedTime) return null;
  return (
    <TimersList
      timers={getTimersForLoggedTime(ENTRY, timers)}
      loggedTime={loggedTime}
      backgroundColor="#2e5fe8"
      color="#ffffff"
      {...props}
    />
  );
};

const renderList = (timers: Timer[], props: Partial<ListProps> = {}) => {
  const store = createSignedInStore({ timer: { timers, loadState: 'LOADED' } });
  store.dispatch({ type: LOGGED_TIME_CREATED, loggedTime: ENTRY });
  const { user } = renderInKit(
    <Provider store={store}>
      <SnackbarProvider>
        <ConfirmModalProvider>
          <StoredTimers {...props} />
        </ConfirmModalProvider>
      </SnackbarProvider>
    </Provider>,
  );
  return { store, user };
};

/** What the service answers when the store asks after a refusal. */
const hold = (entry: LoggedTime, ...timers: Timer[]) =>
  fakeFetch(({ url }) => ({ json: url.includes('logged-time') ? [entry] : timers }));

const REASON = 'You may not log time here';
const makeProhibition = () => {
  const refusal = new Error(REASON);
  noteRefusalStatus(refusal, 403);
  return refusal;
};

const getStarts = () =>
  screen.getAllByLabelText<HTMLInputElement>('Start').map(({ value }) => value);
const addTime = () => screen.getByRole('button', { name: 'Add time' });

beforeEach(() => {
  vi.stubGlobal('api', { send: vi.fn() });
  // Else what one test leaves unsaved would be shown, and asked about, in the next.
  const { result, unmount } = renderHook(() => useUnsavedWork(undefined));
  act(() => {
    for (const { unsaved } of result.current) forgetUnsaved(unsaved);
  });
  unmount();
});

test('finished timers are listed, latest first; the running one is not', () => {
  renderList([getTimer('a', 9), getTimer('b', 11), getTimer('c', 13, true)]);
  expect(getStarts()).toEqual(['11:00am', '09:00am']);
  expect(screen.getByText('time entries').textContent).toBe('2 time entries');
});

test('a new time is logged to its entry once, and stays as typed while it is refused', async () => {
  const { user } = renderList([]);
  const create = vi.spyOn(api3, 'createTimer').mockRejectedValueOnce(new Error('500'));
  hold(ENTRY);
  vi.spyOn(logger, 'error').mockReturnValue();
  create.mockResolvedValue({ ...ENTRY, timer: getTimer('created', 9) });

  await user.click(addTime());
  await user.click(addTime());
  await waitFor(() => expect(getStarts()).toHaveLength(1));
  fireEvent.change(screen.getByLabelText('Start'), { target: { value: '08:00am' } });
  await user.keyboard('{Enter}');
  await screen.findByText(/wasn't saved/);
  expect(getStarts()).toEqual(['08:00am']);
  expect(logEvent).not.toHaveBeenCalled();

  await user.keyboard('{Enter}{Enter}');
  await waitFor(() => expect(getStarts()).toEqual(['09:00am']));
  await user.keyboard('{Enter}');
  const request = {
    logged_time_id: 'lt1',
    people_id: 4,
    project_id: 2,
    date: '2024-05-14',
    start_timestamp: Date.parse('2024-05-15T08:00Z'),
    end_timestamp: Date.parse('2024-05-15T09:00Z'),
    timezone: 'UTC',
  };
  expect(create.mock.calls).toEqual([[request], [request]]);
  expect(vi.mocked(logEvent).mock.calls).toEqual([['NEW_MANUAL_TIMER', request]]);
});

test('a first time of a planned task brings its name and phase, which the service may not know', async () => {
  const planned = { ...ENTRY, logged_time_id: 'ref-7', task_meta_id: null, isTaskReference: true };
  const { user } = renderList([], { loggedTime: planned });
  const create = vi.spyOn(api3, 'createTimer');
  create.mockResolvedValue({ ...ENTRY, timer: getTimer('created', 9) });
  await user.click(addTime());
  await user.keyboard('{Enter}');
  const { task_id, task_name, phase_id } = ENTRY;
  const expected = { task_id, task_meta_id: null, task_name, phase_id };
  await waitFor(() => expect(create.mock.calls).toMatchObject([[expected]]));
});

test.each([
  ['a new time', 'Add time', ['createTimer', 'createTimer'], [getTimer('a', 9)]],
  ['a corrected time', 'Edit', ['updateTimer', 'updateTimer'], [getTimer('a', 9)]],
  ['a time deleted elsewhere', 'Edit', ['updateTimer', 'createTimer'], []],
] as const)('%s that is refused once its list is gone can be sent again', async (...row) => {
  const [, name, expected, held] = row;
  const { user } = renderList([getTimer('a', 9)]);
  const answer = promiseWithResolvers<LoggedTime & { timer: Timer }>();
  const sent: [call: string, start: number][] = [];
  for (const call of ['createTimer', 'updateTimer'] as const) {
    vi.spyOn(api3, call).mockImplementation(
      async ({ start_timestamp }: Pick<Timer, 'start_timestamp'>) => {
        sent.push([call, start_timestamp]);
        return sent.length === 1 ? answer.promise : { ...ENTRY, timer: getTimer('a', 8) };
      },
    );
  }
  hold(ENTRY, ...held);
  vi.spyOn(logger, 'error').mockReturnValue();
  await user.click(screen.getByRole('button', { name }));
  fireEvent.change(screen.getAllByLabelText('Start')[0] as Element, {
    target: { value: '08:00am' },
  });
  await user.keyboard('{Enter}');

  showEntry(null);
  showEntry(ENTRY);
  screen.getByRole('status', { name: 'Saving' });
  // The program may end before the service answers.
  expect(localStorage.getItem('unsavedTimes')).toMatch(/Proofs.*start_timestamp/);
  expect(getStarts()).toContain('08:00am');
  expect(addTime().getAttribute('aria-disabled')).toBe('true');
  await act(async () => answer.resolve(Promise.reject(new Error('500'))));
  // It can be corrected or given up there, and is asked about once the list is gone.
  await screen.findByText(/wasn't saved/);
  expect(screen.queryByRole('status', { name: 'Saving' })).toBeNull();
  expect(getStarts()).toContain('08:00am');
  showEntry(null);
  const question = within(await screen.findByRole('dialog', { name: "Time entry wasn't saved" }));
  question.getByText('Proofs');
  // Typed a day later.
  question.getByText('Tue 14 May, 08:00am - 09:00am');
  await user.click(question.getByText('Save'));
  await waitFor(() => expect(sent).toEqual(expected.map((call) => [call, sent[0]?.[1]])));
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  await waitFor(() => expect(screen.queryByRole('status', { name: 'Saving' })).toBeNull());
});

test('times typed after a refused change has arrived are those of their own row', async () => {
  const [a, b] = [getTimer('a', 9), getTimer('b', 11)];
  const { store, user } = renderList([a, b]);
  const update = vi.spyOn(api3, 'updateTimer').mockRejectedValue(new Error('500'));
  hold(ENTRY, a, b);
  vi.spyOn(logger, 'error').mockReturnValue();
  const type = async (row: number, value: string) => {
    await user.click(screen.getAllByLabelText('Edit')[row] as Element);
    fireEvent.change(screen.getAllByLabelText('Start')[row] as Element, { target: { value } });
    await user.keyboard('{Enter}');
    await screen.findByText(/wasn't saved/);
  };
  await type(0, '10:30am');
  showEntry(null);
  showEntry(ENTRY);
  await screen.findByText(/wasn't saved/);
  // Nobody can ask the service, but a live update tells of it.
  fakeFetch(() => new Promise(() => {}));
  const timer = { ...b, ...update.mock.calls[0]?.[0] };
  act(() => void store.dispatch({ type: TIMER_UPDATE, timer }));
  expect(addTime().getAttribute('aria-disabled')).toBe('false');

  hold(ENTRY, a, timer);
  await type(1, '08:00am');
  expect(update.mock.calls.map(([{ _id }]) => _id)).toEqual(['b', 'a']);
  await user.keyboard('{Escape}');
});

test('a refused time is sent again as it stands, also when its timer has gone', async () => {
  const { user } = renderList([getTimer('a', 9)]);
  vi.spyOn(api3, 'updateTimer').mockRejectedValue(new Error('500'));
  const create = vi.spyOn(api3, 'createTimer');
  create.mockResolvedValue({ ...ENTRY, timer: getTimer('c', 8) });
  hold(ENTRY);
  vi.spyOn(logger, 'error').mockReturnValue();
  await user.click(screen.getByRole('button', { name: 'Edit' }));
  fireEvent.change(screen.getByLabelText('Start'), { target: { value: '08:00am' } });
  await user.keyboard('{Enter}');
  showEntry(null);
  showEntry(ENTRY);
  await screen.findByText(/wasn't saved/);
  await user.click(screen.getByRole('button', { name: 'Save' }));
  await waitFor(() => expect(create).toHaveBeenCalledOnce());
});

test('a new time that has arrived unheard is changed by the next attempt', async () => {
  const { user } = renderList([]);
  const create = vi.spyOn(api3, 'createTimer').mockRejectedValue(new Error('500'));
  const update = vi.spyOn(api3, 'updateTimer');
  update.mockResolvedValue({ ...ENTRY, timer: getTimer('c', 7) });
  fakeFetch(() => ({ status: 500 }));
  vi.spyOn(logger, 'error').mockReturnValue();
  await user.click(addTime());
  await user.keyboard('{Enter}');
  await screen.findByText(/wasn't saved/);
  const { start_timestamp, end_timestamp } = create.mock.calls[0]?.[0] ?? getTimer('c', 7);
  hold(ENTRY, { ...getTimer('c', 7), start_timestamp, end_timestamp });
  fireEvent.change(screen.getByLabelText('Start'), { target: { value: '07:00am' } });
  await user.keyboard('{Enter}');
  await waitFor(() => expect(update.mock.calls).toMatchObject([[{ _id: 'c' }]]));
  expect(create).toHaveBeenCalledOnce();
});

test('a time that the list lacks while its day is incomplete isn’t changed by a refused new one', async () => {
  vi.setSystemTime('2024-05-14T09:00:00Z');
  onTestFinished(markMissing());
  const { user } = renderList([]);
  const create = vi.spyOn(api3, 'createTimer').mockRejectedValueOnce(new Error('500'));
  create.mockResolvedValue({ ...ENTRY, timer: getTimer('created', 9) });
  const update = vi.spyOn(api3, 'updateTimer');
  hold(ENTRY, { ...getTimer('a', 8), end_timestamp: Date.UTC(2024, 4, 14, 10) });
  vi.spyOn(logger, 'error').mockReturnValue();
  await user.click(addTime());
  await user.keyboard('{Enter}');
  await screen.findByText(/wasn't saved/);
  await user.keyboard('{Enter}');
  await waitFor(() => expect(create).toHaveBeenCalledTimes(2));
  expect(update).not.toHaveBeenCalled();
});

test('a refusal slides over no other question, whose "Cancel" would drop the time', async () => {
  const { user } = renderList([getTimer('a', 9)]);
  const answer = promiseWithResolvers<LoggedTime>();
  vi.spyOn(api3, 'createTimer').mockReturnValue(answer.promise);
  hold(ENTRY, getTimer('a', 9));
  vi.spyOn(logger, 'error').mockReturnValue();
  await user.click(addTime());
  await user.keyboard('{Enter}');
  showEntry({ ...ENTRY, logged_time_id: 'lt2', task_id: '8' });
  await user.click(screen.getByRole('button', { name: 'Delete' }));
  await act(async () => answer.resolve(Promise.reject(new Error('500'))));
  // It waits for a pause in typing first.
  await act(() => delay(1000));
  const question = within(screen.getByRole('dialog', { name: 'Delete time entry?' }));
  await user.click(question.getByText('Cancel'));
  const refusal = within(await screen.findByRole('dialog', { name: "Time entry wasn't saved" }));
  await user.click(refusal.getByText("Don't save"));
  await waitFor(() => expect(localStorage.getItem('unsavedTimes')).toBe('[]'));
});

test('who closes the drawer before they have read of a refusal is asked, and not at once again', async () => {
  const { user } = renderList([]);
  const create = vi.spyOn(api3, 'createTimer').mockRejectedValueOnce(new Error('500'));
  create.mockRejectedValueOnce(new Error('500'));
  create.mockResolvedValue({ ...ENTRY, timer: getTimer('created', 9) });
  hold(ENTRY);
  vi.spyOn(logger, 'error').mockReturnValue();
  await user.click(addTime());
  await user.keyboard('{Enter}');
  await screen.findByText(/wasn't saved/);

  fireEvent.change(screen.getByLabelText('Start'), { target: { value: '08:00am' } });
  await user.click(document.body);
  expect(getStarts()).toEqual(['08:00am']);
  showEntry(null);
  await user.click(await screen.findByText('Save'));
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  await act(() => delay(500));
  expect(screen.queryByRole('dialog')).toBeNull();
  screen.getByText("Time entry wasn't saved");
  showEntry(ENTRY);
  await user.click(await screen.findByRole('button', { name: 'Save' }));
  await waitFor(() => expect(create).toHaveBeenCalledTimes(3));
});

test('a time that isn’t allowed is kept with the reason, and can be put off', async () => {
  const { user } = renderList([]);
  const create = vi.spyOn(api3, 'createTimer').mockRejectedValue(makeProhibition());
  hold(ENTRY);
  vi.spyOn(logger, 'error').mockReturnValue();
  await user.click(addTime());
  await user.keyboard('{Enter}');
  await screen.findByText(`This time wasn't saved. ${REASON}`);
  showEntry(null);
  const question = within(await screen.findByRole('dialog', { name: "Time entry wasn't saved" }));
  question.getByText(REASON);
  await user.click(question.getByText('Later'));
  await act(() => delay(500));
  expect(screen.queryByRole('dialog')).toBeNull();
  showEntry(ENTRY);
  screen.getByText(`This time wasn't saved. ${REASON}`);
  await user.click(screen.getByRole('button', { name: 'Save' }));
  await waitFor(() => expect(create).toHaveBeenCalledTimes(2));
});

test('a time that wasn’t saved before its day was locked is told of, and can’t be sent', async () => {
  const { store, user } = renderList([]);
  vi.spyOn(api3, 'createTimer').mockRejectedValueOnce(new Error('500'));
  hold(ENTRY);
  vi.spyOn(logger, 'error').mockReturnValue();
  await user.click(addTime());
  await user.keyboard('{Enter}');
  await screen.findByText(/wasn't saved/);
  const calendar = [{ triggerDate: '2024-05-15', endDate: ENTRY.date }];
  const payload = { config: { active: 1, calendar }, time: Date.now() };
  act(() => void store.dispatch({ type: FETCH_LOCK_LOGGED_TIME_CONFIG_SUCCESS, payload }));
  showEntry(null);
  await screen.findByText(/This day is locked/);
  expect(screen.queryByText('Save')).toBeNull();
  // There is no other copy.
  await user.keyboard('{Escape}');
  await user.click(screen.getByText('Ok'));
  await waitFor(() => expect(localStorage.getItem('unsavedTimes')).toBe('[]'));
});

test('a time typed on an entry that is deleted meanwhile is logged as new work, made once', async () => {
  const { store, user } = renderList([]);
  hold({ ...ENTRY, logged_time_id: 'lt2' });
  vi.spyOn(logger, 'error').mockReturnValue();
  const makeEntry = vi.spyOn(loggedTimes, 'createLoggedTime');
  makeEntry.mockResolvedValue([{ ...ENTRY, logged_time_id: 'lt2' }]);
  const create = vi.spyOn(api3, 'createTimer').mockRejectedValueOnce(new Error('500'));
  create.mockResolvedValue({ ...ENTRY, logged_time_id: 'lt2', timer: getTimer('created', 9) });

  await user.click(addTime());
  act(() => void store.dispatch({ type: LOGGED_TIME_DELETED, id: 'lt1' }));
  await user.keyboard('{Enter}');
  await screen.findByText(/wasn't saved/);
  await user.keyboard('{Enter}');
  await waitFor(() => expect(getStarts()).toEqual(['09:00am']));
  expect(create.mock.calls.map(([{ logged_time_id }]) => logged_time_id)).toEqual(['lt2', 'lt2']);
  const { project_id, phase_id, task_meta_id } = ENTRY;
  expect(makeEntry.mock.calls).toEqual([
    [expect.objectContaining({ project_id, phase_id, task_meta_id, hours: 0 })],
  ]);
});

test('no new time is offered in place of one that is being saved', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: Date.UTC(2024, 4, 14, 15) });
  const { user } = renderList([]);
  const answer = promiseWithResolvers<LoggedTime & { timer: Timer }>();
  vi.spyOn(api3, 'createTimer').mockReturnValue(answer.promise);
  hold(ENTRY);
  vi.spyOn(logger, 'error').mockReturnValue();
  await user.click(addTime());
  fireEvent.change(screen.getByLabelText('Start'), { target: { value: '08:00am' } });
  await user.keyboard('{Enter}');

  vi.setSystemTime(Date.now() + 60_000);
  await user.click(addTime());
  await act(async () => answer.resolve(Promise.reject(new Error('500'))));
  await screen.findByText(/wasn't saved/);
  expect(getStarts()).toEqual(['08:00am']);
  await user.click(screen.getByRole('button', { name: 'Cancel' }));
  vi.useRealTimers();
});

test('what is half typed stays with its entry, also without its timer', async () => {
  const { store, user } = renderList([getTimer('a', 9), getTimer('b', 11)]);
  const isWaiting = () =>
    screen.getAllByRole<HTMLButtonElement>('button', { name: 'Edit' }).map((edit) => edit.disabled);

  await user.click(screen.getAllByLabelText('Edit')[0] as Element);
  expect(isWaiting()).toEqual([true]);
  await act(async () => {
    store.dispatch({ type: TIMER_DELETE, timerId: 'b' });
  });
  expect(getStarts()).toEqual(['11:00am', '09:00am']);
  expect(isWaiting()).toEqual([true]);
  await user.click(screen.getByRole('button', { name: 'Cancel' }));
  await waitFor(() => expect(getStarts()).toEqual(['09:00am']));
  expect(isWaiting()).toEqual([false]);

  await user.click(addTime());
  showEntry({ ...ENTRY, logged_time_id: 'lt2' });
  expect(screen.queryByRole('button', { name: 'Save' })).toBeNull();
  expect(isWaiting()).toEqual([false]);
});

test('times typed for a timer that was deleted meanwhile are logged anew', async () => {
  const { store, user } = renderList([getTimer('a', 9), getTimer('b', 11)]);
  const create = vi.spyOn(api3, 'createTimer');
  create.mockResolvedValue({ ...ENTRY, timer: getTimer('c', 8) });
  await user.click(screen.getAllByLabelText('Edit')[0] as Element);
  fireEvent.change(screen.getAllByLabelText('Start')[0] as Element, {
    target: { value: '08:00am' },
  });
  await act(async () => {
    store.dispatch({ type: TIMER_DELETE, timerId: 'b' });
  });
  await user.keyboard('{Enter}');
  await waitFor(() => expect(getStarts()).toEqual(['09:00am', '08:00am']));
  expect(create).toHaveBeenCalledOnce();
});

test.each([
  ['moves to another week', LOGGED_TIME_UPDATED, ['updateTimer']],
  ['is deleted', LOGGED_TIME_DELETED, ['createLoggedTime', 'createTimer']],
])('times typed while their entry %s are saved, and count once', async (_, type, expected) => {
  const { store, user } = renderList([getTimer('a', 9)]);
  const calls: string[] = [];
  const answer = { ...ENTRY, logged_time_id: 'lt2', date: '2024-05-21', timer: getTimer('a', 8) };
  for (const name of ['updateTimer', 'createTimer'] as const) {
    vi.spyOn(api3, name).mockImplementation(async () => {
      calls.push(name);
      return answer;
    });
  }
  vi.spyOn(loggedTimes, 'createLoggedTime').mockImplementation(async () => {
    calls.push('createLoggedTime');
    return [answer];
  });
  await user.click(screen.getByLabelText('Edit'));
  fireEvent.change(screen.getByLabelText('Start'), { target: { value: '08:00am' } });
  const loggedTime = { ...ENTRY, date: '2024-05-21' };
  act(() => void store.dispatch({ type, id: 'lt1', loggedTime }));
  await user.keyboard('{Enter}');
  await waitFor(() => expect(calls).toEqual(expected));
});

test('a timer goes once the question was answered; the last one is announced', async () => {
  const onRemoveLatest = vi.fn();
  const { user } = renderList([getTimer('a', 9), getTimer('c', 13, true)], { onRemoveLatest });
  const remove = vi.spyOn(api3, 'deleteTimer').mockResolvedValue(ENTRY);
  const times = '09:00am - 10:00am';
  const answer = async (name: string) => {
    const button = screen.getByRole('button', { name: 'Delete' });
    expect(button.getAttribute('aria-description')).toBe(times);
    await user.click(button);
    const question = within(await screen.findByRole('dialog'));
    question.getByText(times);
    await user.click(question.getByText(name));
  };
  await answer('Cancel');
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  expect(onRemoveLatest).not.toHaveBeenCalled();
  await answer('Delete');
  await waitFor(() => expect(remove).toHaveBeenCalledWith('a'));
  expect(onRemoveLatest).toHaveBeenCalledOnce();
});

const OWN = { account_id: undefined, entry: toWorkEntry(ENTRY) };
const DELETED = toTimerUpdateRequest(getTimer('a', 9));
const ADDED = getTimer('c', 8);

test.each([
  ['is being deleted', saveDeletion({ ...OWN, work: 'a', deleted: DELETED }), true],
  ['is gone', { type: TIMER_DELETE, timerId: 'a' }, true],
  ['is being added', saveTime({ ...OWN, work: 'lt1', request: { ...ADDED, _id: 'new' } }), false],
  ['has come', { type: TIMER_CREATE, timer: ADDED }, false],
])('by the time that a deletion is confirmed, the other timer %s', async (_, change, isLast) => {
  const onRemoveLatest = vi.fn();
  const others = isLast ? [getTimer('a', 9)] : [];
  const { store, user } = renderList([getTimer('b', 11), ...others], { onRemoveLatest });
  const answer = promiseWithResolvers<LoggedTime & { timer: Timer }>();
  vi.spyOn(api3, 'createTimer').mockReturnValue(answer.promise);
  vi.spyOn(api3, 'deleteTimer').mockReturnValue(answer.promise);
  await user.click(screen.getAllByRole('button', { name: 'Delete' })[0] as Element);
  const question = within(await screen.findByRole('dialog'));
  act(() => void store.dispatch(change as never));
  await user.click(question.getByText('Delete'));
  await waitFor(() => expect(logEvent).toHaveBeenCalledWith('DELETE_TIMER', { id: 'b' }));
  expect(onRemoveLatest).toHaveBeenCalledTimes(Number(isLast));
  await act(async () => answer.resolve({ ...ENTRY, timer: ADDED }));
});

test('a delete shows that it is under way; refused, it is told by name until the time is gone', async () => {
  const { store, user } = renderList([getTimer('a', 9)]);
  const answer = promiseWithResolvers<LoggedTime>();
  vi.spyOn(api3, 'deleteTimer').mockReturnValue(answer.promise);
  hold(ENTRY, getTimer('a', 9));
  vi.spyOn(logger, 'error').mockReturnValue();
  await user.click(screen.getByRole('button', { name: 'Delete' }));
  await user.click(within(await screen.findByRole('dialog')).getByText('Delete'));
  await screen.findByRole('status', { name: 'Saving' });
  expect(screen.queryByRole('button', { name: 'Delete' })).toBeNull();

  await act(async () => answer.resolve(Promise.reject(makeProhibition())));
  const notice = within(await screen.findByRole('dialog', { name: "Time entry wasn't deleted" }));
  notice.getByText(REASON);
  notice.getByText('Proofs');
  notice.getByText('Tue 14 May, 09:00am - 10:00am');
  expect(getStarts()).toEqual(['09:00am']);
  hold(ENTRY);
  act(() => void store.dispatch({ type: TIMER_DELETE, timerId: 'a' }));
  await waitFor(() => expect(localStorage.getItem('unsavedTimes')).toBe('[]'));
  expect(screen.queryByRole('dialog')).toBeNull();
});

test('what only the list of running timers lacks isn’t taken for deleted', async () => {
  const { store } = renderList([]);
  vi.spyOn(api3, 'getInactiveTimers').mockRejectedValue(new Error('500'));
  vi.spyOn(api3, 'deleteTimer').mockRejectedValue(new Error('500'));
  vi.spyOn(logger, 'error').mockReturnValue();
  hold(ENTRY);
  const deleted = toTimerUpdateRequest(getTimer('a', 9));
  const { account_id } = store.getState().currentUser;
  const deletion = { account_id, work: 'a', entry: toWorkEntry(ENTRY), deleted };
  await act(async () => void (await store.dispatch(saveDeletion(deletion))));
  await act(async () => void (await store.dispatch(ensureActiveTimerLoaded())));
  expect(store.getState().timer.loadState).toBe('LOADED');
  expect(localStorage.getItem('unsavedTimes')).not.toBe('[]');
});

test('locked entries are only shown', () => {
  renderList([getTimer('a', 9)], { isLocked: true });
  expect(getStarts()).toEqual(['09:00am']);
  expect(screen.queryAllByRole('button')).toEqual([]);
});
