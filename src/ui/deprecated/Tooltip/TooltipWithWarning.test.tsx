/*
 * Runs the drag hook and the tooltip together under fake timers, so that a test can stop just
 * before or after a deadline. `Item` hands the hook's latest result to the shared `drag`; the
 * tests call its handlers as a drag or a click would, then read the tooltip's text. Rendering has
 * to come first, since `drag` is unset until then.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { useDragTooltipWarning } from '../hooks/useDragTooltipWarning';
import { TooltipWithWarning } from './TooltipWithWarning';

let drag: ReturnType<typeof useDragTooltipWarning>;

const Item = ({ enabled }: { enabled: boolean }) => {
  drag = useDragTooltipWarning();
  return (
    <TooltipWithWarning
      content="4 h on Monday"
      enabled={enabled}
      shouldWarningBeVisible={drag.isWarningVisible}
      shouldWarningForcedToBeHidden={drag.isWarningForcedToBeHidden}
      warningMessage={drag.warningMessage}
    >
      <button type="button">Prototype</button>
    </TooltipWithWarning>
  );
};

const wait = (duration: number) => act(() => vi.advanceTimersByTime(duration));
const readTooltip = () => screen.queryByRole('tooltip')?.textContent;
const rest = () => {
  // The trigger counts only the first move after a leave, so without this one a second `rest`
  // would open nothing.
  fireEvent.pointerLeave(screen.getByRole('button'));
  fireEvent.pointerMove(screen.getByRole('button'));
  wait(1250);
};

beforeEach(() => {
  vi.useFakeTimers();
});

test('a refused drag shows its first reason for two seconds, in place of the content', async () => {
  renderInKit(<Item enabled />);
  rest();
  expect(readTooltip()).toBe('4 h on Monday');

  // The tooltip is placed after a while.
  await act(async () => {
    drag.onItemDragError('Locked');
    drag.onItemDragError('Not yours');
  });
  expect(readTooltip()).toBe('Locked');
  expect(screen.getByRole('tooltip').dataset.side).toBe('right');

  act(() => drag.onItemDragChange(false));
  wait(1999);
  expect(readTooltip()).toBe('Locked');
  wait(1);
  expect(readTooltip()).toBeUndefined();
});

test('the next refused drag begins two seconds of its own', () => {
  renderInKit(<Item enabled />);
  act(() => drag.onItemDragError('Locked'));
  act(() => drag.onItemDragChange(false));
  wait(1500);
  // The first warning's timer has 500 ms left here. That the tooltip still shows at 3000 ms proves
  // the timer was replaced; the new one ends at 3500 ms.
  act(() => drag.onItemDragError('Not yours'));
  wait(1500);
  expect(readTooltip()).toBe('Not yours');
  wait(500);
  expect(readTooltip()).toBeUndefined();
});

test('a click hides the warning, and nothing else opens before its time is over', () => {
  renderInKit(<Item enabled />);
  act(() => drag.onItemDragError('Locked'));
  act(() => drag.onItemClick());
  // The hidden warning keeps its place for 2000 ms, 1250 of them here and 750 below; content that
  // asks to open meanwhile is refused.
  rest();
  expect(readTooltip()).toBeUndefined();
  wait(750);
  rest();
  expect(readTooltip()).toBe('4 h on Monday');
});

test('content that may not open stays closed, and closes if it was open; warnings still come', () => {
  const { rerender } = renderInKit(<Item enabled={false} />);
  rest();
  expect(readTooltip()).toBeUndefined();
  act(() => drag.onItemDragError('Locked'));
  expect(readTooltip()).toBe('Locked');
  wait(2000);

  rerender(<Item enabled />);
  rest();
  expect(readTooltip()).toBe('4 h on Monday');
  rerender(<Item enabled={false} />);
  // The end of `enabled` closes nothing by itself: the press makes the trigger ask to close, which
  // is granted whatever `enabled` says.
  fireEvent.pointerDown(screen.getByRole('button'));
  expect(readTooltip()).toBeUndefined();
});
