/*
 * Drives the tooltip from outside: its render callbacks put their functions into one shared
 * record, and each case calls them by name, then checks what the owner was told and whether the
 * menu is drawn.
 */
import { act, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { TooltipWithHintAndMenu } from './TooltipWithHintAndMenu';

const onOpenChange = vi.fn();
const onHide = vi.fn();
/**
 * Refilled at each render, as the functions close over that render's `isMenuShown`; `close` is
 * there only once a menu has been drawn.
 */
const operations: Record<string, () => void> = {};

const draw = () =>
  renderInKit(
    <TooltipWithHintAndMenu
      hint="More"
      menu={(setIsMenuShown) => {
        // The bare state setter: `toggleMenu` and then `close` tell only `[true]`, though the menu
        // is gone.
        operations.close = () => setIsMenuShown(false);
        return 'Delete';
      }}
      onOpenChange={onOpenChange}
      onHide={onHide}
    >
      {(_isMenuShown, showMenu, hideMenu, toggleMenu) => {
        Object.assign(operations, { showMenu, hideMenu, toggleMenu });
        return <button type="button">Task</button>;
      }}
    </TooltipWithHintAndMenu>,
  );

test.each([
  { steps: ['showMenu', 'showMenu'], told: [true], hides: 1, isShown: true },
  { steps: ['hideMenu'], told: [false], hides: 0, isShown: false },
  { steps: ['toggleMenu', 'toggleMenu'], told: [true, false], hides: 0, isShown: false },
  { steps: ['toggleMenu', 'close'], told: [true], hides: 0, isShown: false },
])('tells of $steps: $told', ({ steps, told, hides, isShown }) => {
  draw();
  // One `act` for each step renders in between, so a second `showMenu` sees the open menu and
  // returns early: one `true` and one hide.
  for (const step of steps) act(() => operations[step]?.());
  expect(onOpenChange.mock.calls.flat()).toEqual(told);
  expect(onHide).toHaveBeenCalledTimes(hides);
  expect(screen.queryByText('Delete') !== null).toBe(isShown);
});

test('the menu closes on a click inside it', async () => {
  const { user } = draw();
  act(() => operations.showMenu?.());
  await user.click(screen.getByText('Delete'));
  expect(screen.queryByText('Delete')).toBeNull();
});
