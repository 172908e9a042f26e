import { act, fireEvent, screen, within } from '@testing-library/react';
import { Provider, useSelector } from 'react-redux';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { fetchedJWT } from '@/common/actions/jwt/actionCreators';
import { LOGGED_TIME_DELETED, LOGGED_TIME_UPDATED } from '@/common/actions/loggedTimes/actionTypes';
import { loggedTimes as service } from '@/common/api3/loggedTimes';
import { fakeFetch } from '@/common/lib/request/testing/fakeFetch';
import { initializeTestConfig } from '@/common/lib/request/testing/initializeTestConfig';
import { secondsFromNow, tokenFor } from '@/common/lib/request/testing/tokens';
import { getDunavoReduxData } from '@/common/selectors/dunavo';
import type { TimerWithLoggedTime } from '@/common/selectors/timer';
import { logger } from '@/libs/logger/logger';
import type { RawLoggedTime } from '@/libs/types/loggedTime';
import type { Timer } from '@/libs/types/timer';
import { noop } from '@/libs/utils/noop';
import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';
import type { RichTextProps } from '@/ui/deprecated/Kestova/RichText/RichText';
import { SnackbarProvider } from '@/ui/deprecated/Snackbar/SnackbarProvider';
import { renderInKit } from '@/ui/testing/renderInKit';
import { ActiveTimerContext } from '../../hooks/ActiveTimerContext';
import { useUnsavedQuestions } from '../../unsaved/useUnsavedQuestions';
import { ConfirmModalProvider } from '../ConfirmModalProvider';
import { idleTimer } from '../TimerSchedule/Cell/MainCell/Item/testing/sampleCards';
import { FocusedTimerDrawer } from './FocusedTimerDrawer';
import type { TimerItem } from './SingleDayItem';
import { createDayStore, type DayStore, getEntryItem, getReferenceItem } from './testing/sampleDay';

// A test can't type into the editor itself.
vi.mock('@/ui/deprecated/Kestova/RichText', () => ({
  default: ({ label, value, readOnly, maxLength, onFocus, onChange }: RichTextProps) => (
    <textarea
      aria-label={label}
      value={String(value).slice(0, maxLength)}
      readOnly={readOnly}
      onFocus={readOnly ? undefined : onFocus}
      onChange={({ target }) => onChange?.({ text: target.value, children: [] })}
    />
  ),
}));

beforeAll(initializeTestConfig);
beforeEach(() => {
  vi.spyOn(logger, 'error').mockReturnValue();
  vi.stubGlobal('api', { send: noop, receive: noop });
});

type View = { item?: TimerItem | null; hasTasks?: boolean; isOnboardingCompleted?: boolean };

const Drawer = ({ item, hasTasks = true, isOnboardingCompleted = true }: View) => (
  <FocusedTimerDrawer
    focusedTimer={item}
    reduxData={useSelector(getDunavoReduxData)}
    activeDayHasTasks={hasTasks}
    isOnboardingCompleted={isOnboardingCompleted}
    unFocus={noop}
    isTyping={false}
    hold={noop}
    toToday={noop}
  />
);

const Questions = () => {
  useUnsavedQuestions();
  return null;
};

const open = (store: DayStore, first: View, timer = idleTimer) => {
  const draw = (view: View) => (
    <Provider store={store}>
      <SnackbarProvider>
        <ConfirmModalProvider>
          <ActiveTimerContext value={timer}>
            <Drawer {...view} />
            <Questions />
          </ActiveTimerContext>
        </ConfirmModalProvider>
      </SnackbarProvider>
    </Provider>
  );
  const { rerender, user, unmount } = renderInKit(draw(first));
  return { user, unmount, show: (view: View) => rerender(draw(view)) };
};

const getDrawer = () => screen.getByLabelText('Task details');
const isHidden = () => getDrawer().matches('[inert]');
const getNotes = () => screen.queryByLabelText<HTMLTextAreaElement>('Task notes');
const isExtended = () => getNotes() !== null;
const write = (value: string) => {
  const field = screen.getByLabelText('Task notes');
  fireEvent.focus(field);
  fireEvent.change(field, { target: { value } });
};

test('the bar is there when it has something to say', async () => {
  const store = createDayStore();
  const { show, user } = open(store, { hasTasks: false });
  expect(isHidden()).toBe(true);
  show({ isOnboardingCompleted: false });
  expect(isHidden()).toBe(true);
  show({});
  expect(isHidden()).toBe(false);

  await user.click(screen.getByText('Select a task to start'));
  expect(isExtended()).toBe(false);

  const item = getEntryItem(store);
  const ofGoneProject = { ...item, entity: { ...item.entity, project_id: 99 } } as TimerItem;
  show({ item: ofGoneProject });
  expect(isHidden()).toBe(true);
  show({ item });
  expect(isHidden()).toBe(false);
});

test('it opens by a press or on request, and once for each request', async () => {
  const store = createDayStore();
  const item = getEntryItem(store);
  const { show, user } = open(store, { item });
  await user.click(screen.getByText('User interviews'));
  expect(isExtended()).toBe(true);
  await user.click(screen.getByRole('button', { name: 'Hide details' }));
  expect(isExtended()).toBe(false);

  const requesting = { ...item, _shouldBeExtended: true };
  show({ item: requesting });
  expect(isExtended()).toBe(true);
  expect(getDrawer().textContent).toContain('02:18 logged');
  expect(getDrawer().textContent).toContain('03:00 scheduled');

  await user.click(screen.getByRole('button', { name: 'Hide details' }));
  show({ item: { ...requesting } });
  expect(isExtended()).toBe(false);

  show({ item: { ...item, _shouldBeExtended: true } });
  show({ item: null });
  expect(isExtended()).toBe(false);
  expect(screen.getByText('Select a task to start')).toBeTruthy();
});

test('a timer that runs in a locked period can be stopped there, but not started', () => {
  const store = createDayStore();
  const item = { ...getEntryItem(store), isInLockPeriod: true };
  const [running] = store.getState().timer.timers;
  const drawButton = (timer: Timer | undefined) => {
    const getActiveTimerForLoggedTime = () => timer as TimerWithLoggedTime | undefined;
    return open(store, { item }, { ...idleTimer, getActiveTimerForLoggedTime });
  };
  const { unmount } = drawButton(running);
  screen.getByRole('button', { name: 'Stop timer' });
  unmount();
  drawButton(undefined);
  screen.getByRole('button', { name: 'Locked' });
});

const serveNotes = () => {
  const answer = promiseWithResolvers<RawLoggedTime[]>();
  const update = vi.spyOn(service, 'updateLoggedTime').mockReturnValue(answer.promise);
  vi.spyOn(service, 'fetchLoggedTimes').mockResolvedValue([]);
  return { ...answer, update };
};

test('notes stay with their entry, whatever comes into focus while they are written', async () => {
  const { update, resolve } = serveNotes();
  const store = createDayStore();
  const item = getEntryItem(store);
  const { show, user } = open(store, { item: { ...item, _shouldBeExtended: true } });
  write('Half a thought');

  show({ item: { ...getEntryItem(store, 'lt91'), isInLockPeriod: true } });
  expect(getNotes()?.value).toBe('Half a thought');
  expect(getDrawer().textContent).toContain('User interviews');

  // Its timer stops meanwhile.
  const stopped = { ...item.entity, hours: 4 };
  await act(async () => {
    store.dispatch({ type: LOGGED_TIME_UPDATED, loggedTime: stopped, createdAt: Date.now() });
  });
  write('A whole thought');
  await user.click(screen.getByRole('button', { name: 'Save notes' }));
  await vi.waitFor(() => expect(update).toHaveBeenCalled());
  expect(update.mock.calls[0]?.[0]).toMatchObject({
    logged_time_id: 'lt90',
    notes: 'A whole thought',
    hours: 4,
  });
  expect(getNotes()?.value).toBe('Of the other one');
  expect(getNotes()?.readOnly).toBe(true);
  await act(async () => resolve([stopped as RawLoggedTime]));
});

test('notes of an entry that was deleted meanwhile are shown once more, with the reason', async () => {
  const { update } = serveNotes();
  fakeFetch(() => ({ json: [] }));
  const store = createDayStore();
  const expiry = secondsFromNow(1e6);
  store.dispatch(fetchedJWT({ accessToken: tokenFor(3), refreshToken: 'refresh', expiry }));
  const { show, user } = open(store, { item: { ...getEntryItem(store), _shouldBeExtended: true } });
  write('Nowhere but here');
  await act(async () => {
    store.dispatch({ type: LOGGED_TIME_DELETED, id: 'lt90', createdAt: Date.now() });
  });
  show({ item: null });
  await user.click(screen.getByRole('button', { name: 'Save notes' }));
  const notice = within(await screen.findByRole('dialog'));
  notice.getByText("Notes weren't saved");
  notice.getByText('Nowhere but here');
  notice.getByText('Its entry isn’t there any more.');
  await user.click(notice.getByText('Ok'));
  await vi.waitFor(() => expect(localStorage.getItem('unsavedTimes')).toBe('[]'));
  expect(update).not.toHaveBeenCalled();
});

test('saved notes stay in sight until the stored ones arrive', async () => {
  const { resolve } = serveNotes();
  const store = createDayStore();
  const item = getEntryItem(store);
  const { show, user } = open(store, { item: { ...item, _shouldBeExtended: true } });
  write('New');
  await user.click(screen.getByRole('button', { name: 'Save notes' }));
  show({ item: { ...item } });
  expect(getNotes()?.value).toBe('New');
  await act(async () => resolve([{ ...(item.entity as RawLoggedTime), notes: 'New' }]));
  show({ item: { ...item, entity: { ...item.entity, notes: 'Newer' } } as TimerItem });
  await vi.waitFor(() => expect(getNotes()?.value).toBe('Newer'));
});

test('notes that the service refuses come back as a draft, also after a look elsewhere', async () => {
  const { resolve } = serveNotes();
  const store = createDayStore();
  const item = getEntryItem(store);
  const { show, user } = open(store, { item: { ...item, _shouldBeExtended: true } });
  write('Not to be lost');
  await user.click(screen.getByRole('button', { name: 'Save notes' }));
  show({ item: getEntryItem(store, 'lt91') });
  await act(async () => resolve(Promise.reject(new Error('refused'))));
  expect(screen.queryByRole('alert')).toBeNull();

  show({ item });
  await vi.waitFor(() => expect(screen.getByRole('alert').textContent).toContain('weren’t saved'));
  expect(getNotes()?.value).toBe('Not to be lost');

  await user.click(screen.getByRole('button', { name: 'Cancel' }));
  expect(getNotes()?.value).toBe(item.entity.notes);
  expect(screen.queryByRole('alert')).toBeNull();
});

test('refused notes that arrive all the same are no longer called unsaved, and can be written on', async () => {
  const { resolve } = serveNotes();
  const store = createDayStore();
  const item = getEntryItem(store);
  const { user } = open(store, { item: { ...item, _shouldBeExtended: true } });
  write('Late');
  await user.click(screen.getByRole('button', { name: 'Save notes' }));
  await act(async () => resolve(Promise.reject(new Error('refused'))));
  await screen.findByRole('alert');
  const loggedTime = { ...item.entity, notes: 'Late' };
  act(() => void store.dispatch({ type: LOGGED_TIME_UPDATED, loggedTime }));
  expect(screen.queryByRole('alert')).toBeNull();
  expect(localStorage.getItem('unsavedTimes')).toBe('[]');
  write('Late, and more');
  expect(getNotes()?.value).toBe('Late, and more');
});

test.each(['before', 'after'])(
  'the cross takes back one step, where somebody wrote on %s the refusal',
  async (moment) => {
    const { resolve } = serveNotes();
    const store = createDayStore();
    const item = getEntryItem(store);
    const { user } = open(store, { item: { ...item, _shouldBeExtended: true } });
    const refuse = () => act(async () => resolve(Promise.reject(new Error('refused'))));
    write('Confirmed');
    await user.click(screen.getByRole('button', { name: 'Save notes' }));
    if (moment === 'after') await refuse();
    write('Confirmed, and more');
    if (moment === 'before') await refuse();

    await user.dblClick(screen.getByRole('button', { name: 'Cancel' }));
    expect(getNotes()?.value).toBe('Confirmed');
    expect(localStorage.getItem('unsavedTimes')).toContain('"Confirmed"');
    await user.keyboard('{Enter}');
    expect(getNotes()?.value).toBe(item.entity.notes);
    expect(localStorage.getItem('unsavedTimes')).toBe('[]');
  },
);

test('who turns away from refused notes isn’t held up by them, but asked', async () => {
  const { update, resolve } = serveNotes();
  fakeFetch(() => ({ json: [] }));
  const store = createDayStore();
  const expiry = secondsFromNow(1e6);
  store.dispatch(fetchedJWT({ accessToken: tokenFor(3), refreshToken: 'refresh', expiry }));
  const { user } = open(store, { item: { ...getEntryItem(store), _shouldBeExtended: true } });
  write('Not to be lost');
  await user.click(screen.getByRole('button', { name: 'Save notes' }));
  await act(async () => resolve(Promise.reject(new Error('refused'))));
  await screen.findByRole('alert');
  const hide = screen.getByRole('button', { name: 'Hide details' });
  await user.click(hide);
  screen.getByRole('alert');
  await user.click(hide);
  expect(isExtended()).toBe(false);
  expect(update).toHaveBeenCalledOnce();
  const question = within(await screen.findByRole('dialog'));
  question.getByText('Not to be lost');
  await user.click(question.getByRole('button'));
  await vi.waitFor(() => expect(localStorage.getItem('unsavedTimes')).toBe('[]'));
});

test('who goes on by keyboard leaves the notes saved, and then the drawer', async () => {
  const { update, resolve } = serveNotes();
  const store = createDayStore();
  const item = getEntryItem(store);
  const { user } = open(store, { item: { ...item, _shouldBeExtended: true } });
  const isWriting = () => screen.queryByRole('button', { name: 'Save notes' }) !== null;

  await user.tab();
  expect(isWriting()).toBe(true);
  await user.tab();
  await user.tab();
  expect(isWriting()).toBe(true);
  await user.tab();
  expect(isWriting()).toBe(false);
  expect(update).not.toHaveBeenCalled();

  await user.type(screen.getByLabelText('Task notes'), '!');
  await user.keyboard('{Escape}');
  expect(isWriting()).toBe(false);
  expect(isExtended()).toBe(true);
  await vi.waitFor(() => expect(update).toHaveBeenCalledOnce());
  await user.keyboard('{Escape}');
  expect(isExtended()).toBe(false);
  await act(async () => resolve([item.entity as RawLoggedTime]));
});

test('notes longer than the limit are there whole, and can be shortened', async () => {
  const { update, resolve } = serveNotes();
  const notes = 'x'.repeat(1600);
  const store = createDayStore({ notes });
  const { user } = open(store, { item: { ...getEntryItem(store), _shouldBeExtended: true } });
  expect(getNotes()?.value).toBe(notes);
  write(notes.slice(50));
  expect(getNotes()?.value).toBe(notes.slice(50));
  await user.click(screen.getByRole('button', { name: 'Save notes' }));
  await vi.waitFor(() => expect(update.mock.calls[0]?.[0].notes).toBe(notes.slice(50)));
  await act(async () => resolve([getEntryItem(store).entity as RawLoggedTime]));
});

test('a planned task without notes has no place for them', () => {
  const item = getReferenceItem();
  const entity = { ...item.entity, notes: '' };
  open(createDayStore(), { item: { ...item, entity, _shouldBeExtended: true } as TimerItem });
  expect(getNotes()?.closest('[hidden]')).toBeTruthy();
});

test.each<[string, (store: DayStore) => TimerItem, Partial<RawLoggedTime>]>([
  ['of a locked day', (store) => ({ ...getEntryItem(store), isInLockPeriod: true }), {}],
  ['of a planned task', getReferenceItem, {}],
])('notes %s are shown whole, and only shown', (_, getItem, fields) => {
  const store = createDayStore(fields);
  const item = getItem(store);
  open(store, { item: { ...item, _shouldBeExtended: true } });
  expect(getNotes()?.readOnly).toBe(true);
  expect(getNotes()?.value).toBe(item.entity.notes);
  expect(getNotes()?.closest('[hidden]')).toBeNull();
});
