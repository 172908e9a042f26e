import { act, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { createTestStore } from '@/common/store/testing/createTestStore';
import { renderInKit } from '@/ui/testing/renderInKit';
import { manageModal } from './manageModal';
import { ScheduleQuestions } from './ScheduleQuestions';

const { dispatch } = createTestStore();

const ask = (modalType: string, modalSettings: object) =>
  act(async () => void dispatch(manageModal({ visible: true, modalType, modalSettings })));

const REPEATING = 'updateRepeatingModal';
const SHARED = 'deleteMultiAssignModal';

test.each([
  [REPEATING, 'Only this one', 'ONLY_THIS'],
  [REPEATING, 'This and all later', 'THIS_AND_FUTURE'],
  [REPEATING, 'Cancel', 'CANCEL'],
  [SHARED, 'Only for this person', 'deleteThis'],
  [SHARED, 'For everyone', 'deleteAll'],
  [SHARED, 'Cancel', 'cancel'],
])('%s, answered with "%s"', async (modalType, button, answer) => {
  const callback = vi.fn();
  const { user } = renderInKit(<ScheduleQuestions />);
  await ask(modalType, { changeType: 'task', isTimeoff: false, callback });
  expect(callback).not.toHaveBeenCalled();
  await user.click(screen.getByText(button));
  expect(callback.mock.calls).toEqual([[answer]]);
  expect(screen.queryByRole('dialog')).toBeNull();
});

test('whatever else ends a question cancels it, and no later one is lost', async () => {
  const answers: string[] = [];
  const { user, unmount } = renderInKit(<ScheduleQuestions />);
  const askAs = (name: string) =>
    ask(REPEATING, { callback: (answer: string) => answers.push(`${name} ${answer}`) });
  await askAs('left');
  await user.keyboard('{Escape}');
  await askAs('replaced');
  await askAs('unmounted');
  unmount();
  expect(answers).toEqual(['left CANCEL', 'replaced CANCEL', 'unmounted CANCEL']);
  // The timer's window has nobody who answers.
  await askAs('unseen');
  expect(answers).toHaveLength(3);
});

test('only "Yes" schedules on a day off', async () => {
  const onSubmit = vi.fn();
  const { user } = renderInKit(<ScheduleQuestions />);
  const settings = {
    error: { message: 'Schedule on a non-work day?' },
    props: { submitLabel: 'Yes', onSubmit },
  };
  await ask('errorModal', settings);
  await user.click(screen.getByText('Cancel'));
  expect(onSubmit).not.toHaveBeenCalled();
  await ask('errorModal', settings);
  await user.click(screen.getByText('Yes'));
  expect(onSubmit).toHaveBeenCalledOnce();
});
