import { Provider } from 'react-redux';
import { expect, test } from 'vitest';
import type { TimerWithLoggedTime } from '@/common/selectors/timer';
import { createTestStore } from '@/common/store/testing/createTestStore';
import { renderInKit } from '@/ui/testing/renderInKit';
import { StartAnnouncement } from './StartAnnouncement';

const timerOf = (_id: string, task_name?: string) =>
  ({
    _id,
    active: true,
    external_meta: { id: _id, loggedTime: task_name && { project_id: 1, task_name } },
  }) as TimerWithLoggedTime;

test('each start is told once its task is known; a timer that ran before is no news', () => {
  const store = createTestStore({ timer: { loadState: 'LOADED' } });
  const draw = (timer?: TimerWithLoggedTime) => (
    <Provider store={store}>
      <StartAnnouncement timer={timer} />
    </Provider>
  );
  const { container, rerender } = renderInKit(draw(timerOf('a', 'Proofs')));
  const read = (timer?: TimerWithLoggedTime) => {
    rerender(draw(timer));
    return container.textContent;
  };
  expect(container.textContent).toBe('');
  expect(read(undefined)).toBe('');
  expect(read(timerOf('b'))).toBe('');
  expect(read(timerOf('b', 'Layout'))).toBe('Timer started: Layout');
  // A new name is no new start.
  expect(read(timerOf('b', 'Cover'))).toBe('Timer started: Layout');
  expect(read(undefined)).toBe('');
  expect(read(timerOf('c', 'Layout'))).toBe('Timer started: Layout');
});
