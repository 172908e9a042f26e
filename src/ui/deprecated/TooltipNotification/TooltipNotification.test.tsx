/*
 * Checks the placement sums with plain numbers first, then the rendered bubble's position and its
 * requests to close. The bubble never hides by itself, so the last test keeps one mounted and
 * counts the calls of `onClose`, each count building on those before it.
 */
import { fireEvent, screen } from '@testing-library/react';
import { expect, it, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { getPlacement } from './getPlacement';
import TooltipNotification from './index';

const ANCHOR = { top: 300, left: 500, width: 100, height: 40 };
const BUBBLE = { width: 348, height: 60 };

test.each([
  ['top', 'end', { top: 220, left: 252 }],
  ['top', 'center', { top: 220, left: 376 }],
  ['bottom', 'start', { top: 360, left: 500 }],
  ['left', 'end', { top: 280, left: 132 }],
  ['right', 'center', { top: 290, left: 620 }],
  ['right', 'start', { top: 300, left: 620 }],
] as const)('stands at the %s, at its %s', (position, alignment, placement) => {
  const options = { anchor: ANCHOR, bubble: BUBBLE, position, alignment, gap: 20 };
  // For `top` and `end`: 300 - 60 - 20 = 220 from the top, and 500 + 100 - 348 = 252 from the
  // left, which lines up the right edges.
  expect(getPlacement(options)).toEqual(placement);
});

it('stands beside its anchor, else where its owner put it', () => {
  // `bottom` with `start` uses no size of the bubble, so 300 + 40 + 20 = 360 holds whatever the
  // test DOM measures.
  const bubble = (rect?: typeof ANCHOR) => (
    <TooltipNotification anchor={{ rect }} position="bottom" alignment="start" style={{ top: 7 }}>
      Saved
    </TooltipNotification>
  );
  const { rerender } = renderInKit(bubble());
  expect(screen.getByText('Saved').style.top).toBe('7px');
  rerender(bubble(ANCHOR));
  expect(screen.getByText('Saved').style).toMatchObject({ top: '360px', left: '500px' });
  rerender(bubble({ ...ANCHOR, top: 100 }));
  expect(screen.getByText('Saved').style.top).toBe('160px');
});

it('asks to be closed by its icon, and by a press outside if told to', async () => {
  const onClose = vi.fn();
  const onClick = vi.fn();
  const bubble = (closeOnBgClick: boolean) => (
    <TooltipNotification closeOnBgClick={closeOnBgClick} onClose={onClose} onClick={onClick}>
      <p>Saved</p>
    </TooltipNotification>
  );
  const { user, rerender } = renderInKit(bubble(false));
  fireEvent.mouseDown(document.body);
  expect(onClose).not.toHaveBeenCalled();

  await user.click(screen.getByRole('button', { name: 'Close' }));
  // The click has left the focus on the icon, so Enter reaches its key handler and makes the
  // second call.
  await user.keyboard('{Enter}');
  expect(onClose).toHaveBeenCalledTimes(2);
  expect(onClick).not.toHaveBeenCalled();

  rerender(bubble(true));
  fireEvent.mouseDown(screen.getByText('Saved'));
  expect(onClose).toHaveBeenCalledTimes(2);
  fireEvent.mouseDown(document.body);
  expect(onClose).toHaveBeenCalledTimes(3);
});
