import { act, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { SEARCH_CONTEXT_LOAD_FINISH } from '@/common/actions/search/actionTypes';
import { FETCH_TASKS_SUCCESS } from '@/common/actions/tasks/actionTypes';
import { fakeFetch } from '@/common/lib/request/testing/fakeFetch';
import { getDunavoReduxData, type ScheduleReduxState } from '@/common/selectors/dunavo';
import { createSignedInStore } from '@/common/store/testing/createSignedInStore';
import { settle } from '@/common/store/testing/settle';
import { FeatureFlag } from '@/libs/featureFlags/FeatureFlag';
import { featureFlags } from '@/libs/featureFlags/featureFlags';
import { noop } from '@/libs/utils/noop';
import { renderInKit } from '@/ui/testing/renderInKit';
import { ConfirmModalProvider } from '../ConfirmModalProvider';
import { createLimitDialogs } from './actions/limitDialogs';
import { createNonScheduleActions, type NonScheduleInputs } from './actions/nonScheduleActions';
import { getProjectsAddress } from './useEmptyProjectsPrompt';
import { type HostDialogs, useHostDialogs } from './useHostDialogs';

beforeEach(() => {
  vi.stubGlobal('api', { send: noop, receive: noop });
});

let dialogs: HostDialogs;
const Host = (given: Partial<HostDialogs>) => {
  dialogs = useHostDialogs(given);
  return null;
};

const renderHost = (given: Partial<HostDialogs> = {}) =>
  renderInKit(
    <ConfirmModalProvider>
      <Host {...given} />
    </ConfirmModalProvider>,
  );

test.each([
  ['OK', ['confirmed']],
  ['Cancel', ['cancelled']],
])('a question without a label can be answered with "%s"', async (button, answers) => {
  const heard: string[] = [];
  const { user } = renderHost();
  const request = {
    title: 'Move it?',
    message: 'It is long.',
    onConfirm: () => heard.push('confirmed'),
    onCancel: () => heard.push('cancelled'),
  };
  await act(async () => void dialogs.confirm(request));
  await user.click(screen.getByText(button));
  await vi.waitFor(() => expect(heard).toEqual(answers));
});

test('only "Delete" deletes', async () => {
  const onDelete = vi.fn();
  const { user } = renderHost();
  const request = { title: 'Delete it?', message: 'For good.', onDelete };
  await act(async () => void dialogs.confirmDelete(request));
  await user.click(screen.getByText('Cancel'));
  await act(async () => void dialogs.confirmDelete(request));
  expect(onDelete).not.toHaveBeenCalled();
  await user.click(screen.getByText('Delete'));
  await vi.waitFor(() => expect(onDelete).toHaveBeenCalledOnce());
});

test('who schedules too much can only take note of it, and whoever waits goes on', async () => {
  const { user } = renderHost();
  const goOn = vi.fn();
  const { showOverScheduledModal } = createNonScheduleActions({
    ...dialogs,
  } as Partial<NonScheduleInputs> as NonScheduleInputs);
  await act(async () => void showOverScheduledModal(false, goOn));
  screen.getByText('24 hour limit');
  expect(screen.queryByText('Cancel')).toBeNull();
  await user.keyboard('{Escape}');
  await vi.waitFor(() => expect(goOn).toHaveBeenCalledOnce());
});

test('whoever breaks another limit reads which one, and whoever waits goes on', async () => {
  const { user } = renderHost();
  const limits = createLimitDialogs((request) => dialogs.confirm(request));
  const goOn = vi.fn();
  for (const [show, text] of [
    [() => limits.showFullDayTimeoffOverlapModal(goOn), /a full day of time off/],
    [() => limits.showDurationLimitModal(false, false, 730, goOn), /A task .* 2 years/],
    [() => limits.showDurationLimitModal(true, true, 1825, goOn), /repeat .* 5 years/],
    [() => limits.showRepeatOverlapModal(goOn), /begin again before/],
  ] as const) {
    goOn.mockClear();
    await act(async () => void show());
    screen.getByText(text);
    await user.keyboard('{Escape}');
    await vi.waitFor(() => expect(goOn).toHaveBeenCalledOnce());
  }
});

test.each([
  ['may have', undefined, true],
  ['may, as only the service searches, have', {}, true, true],
  ['has', { 7: { personIds: [4], projectId: 1 } }, true],
  ['has no', {}, false],
])(
  'who takes somebody off a project who %s tasks there in unloaded weeks',
  async (_, ids, isAsked, isRemote = false) => {
    vi.spyOn(featureFlags, 'isReady', 'get').mockReturnValue(isRemote);
    featureFlags.setOverrides({ [FeatureFlag.SearchBeyondLimits]: isRemote });
    const calls = fakeFetch(() => ({ json: {} }));
    const { dispatch, getState } = createSignedInStore();
    dispatch({ type: FETCH_TASKS_SUCCESS, items: [] });
    const context = { tasks: [{ val: 'Draw', ids }], timeoffs: [] };
    if (ids) dispatch({ type: SEARCH_CONTEXT_LOAD_FINISH, context });
    const confirmDelete = vi.fn();
    const { removeFromProjects } = createNonScheduleActions({
      confirmDelete,
      reduxData: getDunavoReduxData(getState() as ScheduleReduxState),
      reduxDispatch: dispatch,
    } as Partial<NonScheduleInputs> as NonScheduleInputs);
    const project = { project_id: 1, project_name: 'Atlas' };
    removeFromProjects({ people_id: 4, name: 'Ada' }, [project]);
    await settle();
    expect([confirmDelete.mock.calls.length, calls.length]).toEqual(isAsked ? [1, 0] : [0, 1]);
  },
);

test('a host that asks in its own way is left to it', () => {
  const confirm = vi.fn();
  renderHost({ confirm });
  expect(dialogs.confirm).toBe(confirm);
});

test.each([
  [['harbourlane', 'Harbour Lane'], 'https://harbourlane.tavro.example/projects'],
  [[undefined, 'Saltworks'], 'https://Saltworks.tavro.example/projects'],
  [['', 'evil.example/#'], 'https://app.tavro.example/projects'],
  [[undefined, 'Harbour Lane'], 'https://app.tavro.example/projects'],
])('the projects of %j stand at %s', (names, address) => {
  expect(getProjectsAddress('https://app.tavro.example', names)).toBe(address);
});
