import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { Provider } from 'react-redux';
import { type Editor, Transforms } from 'slate';
import { ELEMENT_TO_NODE } from 'slate-dom';
import { beforeAll, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { LOGGED_TIME_CREATED } from '@/common/actions/loggedTimes/actionTypes';
import { PHASES_DELETED } from '@/common/actions/phases/actionTypes';
import { PROJECTS_BULK_DELETED, PROJECTS_DELETED } from '@/common/actions/projects/actionTypes';
import { TIMER_START } from '@/common/actions/timer/actionTypes';
import { delay } from '@/common/lib/promise';
import { type FakeReply, fakeFetch } from '@/common/lib/request/testing/fakeFetch';
import { initializeTestConfig } from '@/common/lib/request/testing/initializeTestConfig';
import { secondsFromNow, tokenFor } from '@/common/lib/request/testing/tokens';
import { createCompanyStore } from '@/common/store/testing/createCompanyStore';
import { logger } from '@/libs/logger/logger';
import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';
import { createTimerAppStore } from '@/page/store/createTimerAppStore';
import { Modal } from '@/ui/deprecated/Modal';
import { renderInKit } from '@/ui/testing/renderInKit';
import { TASK_NAMES } from '../../../../dev/service/company/projects';
import type { PendingEntry } from './PendingEntry';
import { TaskModal } from './TaskModal';

const TODAY = '2024-05-15';
const ANTON = 102;
const NEW_ENTRY: PendingEntry = { date: TODAY, people_id: 1, hours: 0 };
const WEBSITE = 1;
const ORDERING = 2;
const BRAND = 4;
const ARCHIVED = 7;
/** Somebody has typed a blank too many into one. */
const NAMES = TASK_NAMES.map((name) =>
  name.task_name === 'Release plan' ? { ...name, task_name: 'Release plan ' } : name,
);

beforeAll(initializeTestConfig);
beforeEach(() => {
  vi.spyOn(logger, 'error').mockReturnValue();
});

type Situation = {
  who?: string;
  lastProject?: number;
  entry?: PendingEntry;
  isCompanyEmpty?: boolean;
  answer?: () => FakeReply | Promise<FakeReply>;
  /** What the service lists, by the end of the path. */
  records?: Record<string, unknown[]>;
};

const Day = ({ entry, toToday }: { entry: PendingEntry; toToday: () => void }) => {
  const [loggedTime, setLoggedTime] = useState<PendingEntry | null>(null);
  return (
    <>
      <button type="button" onClick={() => setLoggedTime({ ...entry })}>
        +
      </button>
      <TaskModal loggedTime={loggedTime} hide={() => setLoggedTime(null)} toToday={toToday} />
    </>
  );
};

const started = (): FakeReply => ({
  json: {
    logged_time_id: 'new',
    date: TODAY,
    timer: {
      _id: 't',
      active: true,
      start_timestamp: Date.now(),
      external_meta: { id: 'new', account_id: ANTON },
    },
  },
});

const openSheet = async ({
  who = 'Anton',
  lastProject = WEBSITE,
  entry = NEW_ENTRY,
  isCompanyEmpty,
  answer = started,
  records = {},
}: Situation = {}) => {
  const requests: Record<string, unknown>[] = [];
  let areNamesReleased = Promise.resolve();
  fakeFetch(async (call) => {
    if (call.url.includes('task-meta')) {
      await areNamesReleased;
      const [, id] = /project_id=(\d+)/.exec(call.url) ?? [];
      return { json: NAMES.filter(({ project_id }) => String(project_id) === id) };
    }
    const [, list = ''] = /([\w-]+)\?/.exec(call.url) ?? [];
    if (!call.url.endsWith('timer/start')) return { json: records[list] ?? {} };
    requests.push(JSON.parse(String(call.body)));
    return answer();
  });
  const company = createCompanyStore(who).getState();
  const store = createTimerAppStore({
    ...company,
    projects: isCompanyEmpty ? { ...company.projects, projects: {} } : company.projects,
    jwt: {
      accessToken: tokenFor(3),
      refreshToken: 'refresh',
      currentCompanyId: 3,
      expiry: secondsFromNow(1e6),
    },
    lastUpdated: { projectId: lastProject },
  });

  const toToday = vi.fn();
  const { user } = renderInKit(
    <Provider store={store}>
      <Day entry={entry} toToday={toToday} />
    </Provider>,
  );
  const add = () => user.click(screen.getByRole('button', { name: '+' }));
  const start = () => user.click(screen.getByText('Start timer'));
  const field = (name: string) => screen.getByRole('combobox', { name }) as HTMLInputElement;
  const choose = async (name: string, text: string) => {
    await user.click(field(name));
    await user.keyboard(`${text}{Enter}`);
  };
  /** Task names arrive once the answer is called. */
  const holdNames = () => {
    const { promise, resolve } = promiseWithResolvers<void>();
    areNamesReleased = promise;
    return () => act(async () => resolve());
  };
  await add();
  await act(async () => {});
  return { user, store, requests, toToday, add, start, field, choose, holdNames };
};

const getNotes = () => screen.getByRole('textbox', { name: 'Notes' });

/** The test's page has no input events that the editor could read. */
const typeNotes = async (text: string) => {
  const editor = ELEMENT_TO_NODE.get(getNotes()) as Editor;
  fireEvent.focus(getNotes());
  await act(async () => {
    Transforms.select(editor, [0]);
    editor.insertText(text);
  });
};

const isOpen = () => screen.queryByText('Start timer') !== null;

test('a timer starts on what was chosen, once', async () => {
  const { user, requests, store, choose } = await openSheet();
  await choose('Project', 'Brand');
  await choose('Task', 'Logo sketches');
  await typeNotes('First round');
  await user.dblClick(screen.getByText('Start timer'));
  await waitFor(() => expect(isOpen()).toBe(false));
  expect(requests).toEqual([
    {
      people_id: 1,
      project_id: String(BRAND),
      phase_id: '0',
      active: true,
      date: TODAY,
      task_name: 'Logo sketches',
      notes: 'First round',
      timezone: 'UTC',
    },
  ]);
  expect(store.getState().lastUpdated.projectId).toBe(BRAND);
});

test('a project that is typed but not chosen is the one that the timer starts on, with the task beside it', async () => {
  const { user, requests, start, field, choose } = await openSheet();
  await choose('Task', 'Prototype');
  await user.click(field('Project'));
  await user.keyboard('Ordering');
  await start();
  const work = { project_id: String(ORDERING), task_name: 'Prototype' };
  await waitFor(() => expect(requests).toMatchObject([work]));
});

test.each([
  ['finds several projects', 'Copper'],
  ['finds none', 'Odering'],
  ['is gone', '{Backspace}'],
])('where the typed text %s, the sheet asks, and keeps what was typed since', async (_, text) => {
  const { user, requests, start, field } = await openSheet();
  await user.click(field('Project'));
  await user.keyboard(text);
  await user.click(field('Task'));
  await user.keyboard('Menu');
  await start();
  await screen.findByRole('combobox', { name: 'Project', description: 'Project is required' });
  expect(requests).toEqual([]);

  await user.keyboard('Ordering');
  await start();
  await waitFor(() => expect(requests).toMatchObject([{ project_id: '2', task_name: 'Menu' }]));
});

test('Escape brings the former project back', async () => {
  const { user, requests, start, field } = await openSheet();
  await user.click(field('Project'));
  await user.keyboard('Odering{Escape}');
  await start();
  await waitFor(() => expect(requests).toMatchObject([{ project_id: String(WEBSITE) }]));
});

test('the only project there is isn’t chosen by passing through its field', async () => {
  const { requests, store, start } = await openSheet({ lastProject: 0 });
  const ids = Object.keys(store.getState().projects.projects).map(Number);
  const others = ids.filter((id) => id !== ORDERING);
  act(() => void store.dispatch({ type: PROJECTS_BULK_DELETED, ids: others }));
  await start();
  await screen.findByText('Project is required');
  expect(requests).toEqual([]);
});

test('Escape puts the sheet away, and nothing that lies beneath', async () => {
  const { user } = await openSheet();
  const closeBeneath = vi.fn();
  window.addEventListener('keydown', closeBeneath);
  onTestFinished(() => window.removeEventListener('keydown', closeBeneath));
  screen.getByText('Cancel').focus();
  await user.keyboard('{Escape}');
  expect(screen.getByRole('dialog').inert).toBe(true);
  expect(closeBeneath).not.toHaveBeenCalled();
});

test('work whose start was refused comes back as it was typed, after other work that is in the sheet by then', async () => {
  const answers: FakeReply[] = [{ status: 500 }, started()];
  const { promise: isReleased, resolve: release } = promiseWithResolvers<void>();
  const answer = async () => {
    await isReleased;
    return answers.shift() ?? expect.unreachable();
  };
  const { user, requests, add, start, field, choose } = await openSheet({ answer });
  await choose('Project', 'Brand');
  await choose('Task', 'Logo sketches');
  await typeNotes('First round');
  await start();
  await waitFor(() => expect(isOpen()).toBe(false));

  await add();
  await choose('Project', 'Ordering');
  fireEvent.keyDown(field('Project'), { key: 'Escape', isComposing: true });
  expect(screen.getByRole('dialog').inert).toBe(false);
  await user.keyboard('{Escape}');
  await act(async () => release());
  await waitFor(() => expect(screen.getByRole('dialog').inert).toBe(false));
  expect(field('Project').value).toBe('Copper Kettle / Ordering app');

  await user.click(screen.getByText('Cancel'));
  await screen.findByText('The timer didn’t start. Please try again');
  expect(field('Project').value).toBe('Copper Kettle / Brand refresh');
  expect(field('Task').value).toBe('Logo sketches');
  expect(getNotes().textContent).toBe('First round');

  await start();
  await waitFor(() => expect(requests).toHaveLength(2));
  expect(requests[1]).toEqual(requests[0]);
  expect(isOpen()).toBe(false);
});

test.each([
  ['whoever types', <input key="time" />, 'textbox'],
  ['an open dialog', <Modal key="question" isOpen />, 'dialog'],
])('work that comes back takes no keys from %s', async (_, place, role) => {
  const { promise, resolve: refuse } = promiseWithResolvers<FakeReply>();
  const { user, start } = await openSheet({ answer: () => promise });
  await start();
  await waitFor(() => expect(isOpen()).toBe(false));
  const { unmount } = renderInKit(place);
  screen.getAllByRole(role).at(-1)?.focus();
  await act(async () => refuse({ status: 500 }));
  await act(() => delay(1000));
  expect(isOpen()).toBe(false);
  unmount();
  await screen.findByText(/didn’t start/);
  await user.click(screen.getByText('Cancel'));
});

test.each([
  ['goes', '', false],
  ['keeps what was written meanwhile, without the refusal', 'First round', true],
])('a sheet whose timer has started after all %s', async (_, notes, isKept) => {
  const { store, requests, start } = await openSheet({ answer: () => ({ status: 500 }) });
  await start();
  await screen.findByText(/didn’t start/);
  if (notes) await typeNotes(notes);
  screen.getByText(/didn’t start/);
  const { timer } = Object(started().json);
  const loggedTime = { ...requests[0], logged_time_id: 'new', hours: 0, data_type: 'full' };
  act(() => {
    store.dispatch({ type: TIMER_START, timer });
    store.dispatch({ type: LOGGED_TIME_CREATED, loggedTime });
  });
  expect(screen.queryByText(/didn’t start/)).toBeNull();
  expect(isOpen()).toBe(isKept);
});

test.each([
  ['is forgotten where it has started since, under another name by now', true],
  ['comes back where it hasn’t', false],
])('work that hadn’t started when the program ended %s', async (_, hasStarted) => {
  const { requests, start } = await openSheet({ answer: () => ({ status: 500 }) });
  await typeNotes('First round');
  await start();
  await screen.findByText(/didn’t start/);
  const { timer } = Object(started().json);
  const entry = { ...requests[0], logged_time_id: 'new', task_name: 'Renamed' };
  cleanup();

  vi.setSystemTime('2024-05-22T09:00:00Z');
  const records = { timer: hasStarted ? [timer] : [], 'logged-time': [entry] };
  const { user } = await openSheet({ records });
  await user.click(screen.getByText('Cancel'));
  if (!hasStarted) {
    await screen.findByText(/didn’t start/);
    expect(getNotes().textContent).toBe('First round');
    await user.click(screen.getByText('Cancel'));
  }
  expect(localStorage.getItem('unsentWork')).toBe('[]');
});

test.each([
  ['a last project that is no longer on offer', { lastProject: ARCHIVED }, 'Project is required'],
  [
    'a company without projects',
    { isCompanyEmpty: true },
    "You don't have any active projects. Visit Tavro on the web to create one",
  ],
  ['a locked task list', { lastProject: BRAND }, 'Please select a task'],
  ['nobody to log for', { entry: { ...NEW_ENTRY, people_id: null } }, /list of people/],
] satisfies [string, Situation, string | RegExp][])(
  '%s: nothing is sent, and the sheet says why until it is put away',
  async (_, situation, message) => {
    const { user, requests, start, add } = await openSheet(situation);
    await start();
    await screen.findByText(message);
    expect(isOpen()).toBe(true);
    expect(requests).toEqual([]);
    await user.keyboard('{Escape}');
    await add();
    expect(screen.queryByText(message)).toBeNull();
  },
);

test('a project that has gone meanwhile is neither shown nor sent', async () => {
  const { requests, store, start, field } = await openSheet();
  act(() => void store.dispatch({ type: PROJECTS_DELETED, projectId: WEBSITE }));
  expect(field('Project').value).toBe('');
  await start();
  await screen.findByRole('combobox', { name: 'Project', description: 'Project is required' });
  expect(requests).toEqual([]);
});

test('a phase that has gone meanwhile is neither shown nor sent', async () => {
  const { requests, store, start } = await openSheet();
  const build = Object.values(store.getState().phases.phases).find(
    ({ phase_name }) => phase_name === 'Build',
  );
  act(() => void store.dispatch({ type: PHASES_DELETED, phaseIds: [build?.phase_id ?? 0] }));
  screen.getByText('No phase');
  await start();
  await waitFor(() => expect(requests).toMatchObject([{ phase_id: '0' }]));
});

test.each([
  ['today', TODAY, '2024-05-16', 1],
  ['another day', '2024-05-13', '2024-05-13', 0],
])('work for %s, started after midnight', async (_, date, sentDate, daysShown) => {
  const { requests, toToday, start } = await openSheet({ entry: { ...NEW_ENTRY, date } });
  vi.setSystemTime('2024-05-16T00:05:00Z');
  await start();
  await waitFor(() => expect(requests).toHaveLength(1));
  expect(requests).toMatchObject([{ date: sentDate }]);
  expect(toToday).toHaveBeenCalledTimes(daysShown);
});

test('a sheet that was put away keeps what was typed; a cancelled one doesn’t', async () => {
  const { user, add, field, choose } = await openSheet();
  await choose('Project', 'Brand');
  await user.keyboard('{Escape}');
  expect(screen.getByRole('dialog').inert).toBe(true);
  await add();
  expect(field('Project').value).toBe('Copper Kettle / Brand refresh');

  await user.click(screen.getByText('Cancel'));
  await add();
  expect(field('Project').value).toBe('Alder Books / Website relaunch');
});

test('another project takes its default phase and leaves no task name of the former one', async () => {
  const { field, choose } = await openSheet();
  expect(screen.getByRole('button', { name: 'Phase Build' })).toBeTruthy();
  await choose('Task', 'Prototype');
  await choose('Project', 'Alder Books / Website');
  expect(field('Task').value).toBe('Prototype');
  await choose('Project', 'Audio');
  expect(field('Task').value).toBe('');
});

test.each([
  ['of the former project', WEBSITE],
  ['typed where no project was', 0],
])(
  'a task name %s, entered before those of its project are there, is kept',
  async (_, lastProject) => {
    const { requests, start, field, choose, holdNames } = await openSheet({ lastProject });
    const releaseNames = holdNames();
    await choose('Project', 'Ordering');
    await choose('Task', 'Prototype');
    await releaseNames();
    expect(field('Task').value).toBe('Prototype');
    await start();
    await waitFor(() => expect(requests).toMatchObject([{ task_name: 'Prototype' }]));
  },
);

test('a name on offer is sent as it is, so that it leads to its work', async () => {
  const { requests, start, choose } = await openSheet();
  await choose('Project', 'Ordering');
  await choose('Task', 'Release plan');
  await start();
  await waitFor(() => expect(requests).toMatchObject([{ task_name: 'Release plan ' }]));
});

test('work on a project with a locked list waits for the names that it may need', async () => {
  const { requests, start, choose, holdNames } = await openSheet({ lastProject: 0 });
  const releaseNames = holdNames();
  await choose('Project', 'Brand');
  await start();
  expect(requests).toEqual([]);
  await releaseNames();
  await screen.findByText('Please select a task');
  expect(requests).toEqual([]);
});

test('who may not make task names gets the one that the typed text means, and none of another project', async () => {
  const { user, requests, start, field, choose, holdNames } = await openSheet({ who: 'Sam' });
  const releaseNames = holdNames();
  await choose('Project', 'Brand');
  await user.click(field('Task'));
  await user.keyboard('e');
  await start();
  await releaseNames();
  await screen.findByRole('combobox', { name: 'Task', description: 'Please select a task' });
  expect(requests).toEqual([]);

  await user.keyboard('logo');
  await start();
  await waitFor(() => expect(requests).toMatchObject([{ task_name: 'Logo sketches' }]));
});

test('names that never come keep nobody from work', async () => {
  const { requests, start, choose, holdNames } = await openSheet();
  holdNames();
  await choose('Project', 'Brand');
  const timeouts = vi.spyOn(window, 'setTimeout');
  await start();
  expect(requests).toEqual([]);
  const [endWait] = timeouts.mock.calls.find(([, delay]) => delay === 10_000) ?? [];
  await act(async () => endWait?.());
  await waitFor(() => expect(requests).toMatchObject([{ project_id: String(BRAND) }]));
});

test('a new name for work without names stays in sight when its field goes', async () => {
  const { user, requests, start, field } = await openSheet();
  await user.click(screen.getByText('Build'));
  await user.click(screen.getByText('No phase'));
  await user.click(screen.getByText('Add task'));
  expect(document.activeElement).toBe(field('Task'));
  await user.keyboard(' Kick-off ');
  await user.tab();
  expect(screen.queryByRole('combobox', { name: 'Task' })).toBeNull();
  expect(screen.getByText('Kick-off')).toBeTruthy();
  await start();
  await waitFor(() => expect(requests).toMatchObject([{ phase_id: '0', task_name: 'Kick-off' }]));
});
