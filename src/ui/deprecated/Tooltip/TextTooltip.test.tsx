/*
 * Checks what opens and closes a tooltip: the pointer after a delay, focus, and a press.
 * `renderInKit` supplies the provider that tooltips need, and the one test that is about its
 * absence uses the plain `render`. The last test covers `BottomHoverTooltip`, which adds a default
 * side and leaves the tooltip out when there is no title.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { BottomHoverTooltip } from './BottomHoverTooltip';
import { TextTooltip } from './TextTooltip';

/**
 * Moves the fake clock inside `act`, so that React has drawn the result before the next check. It
 * needs `vi.useFakeTimers()` first.
 */
const wait = (duration: number) => act(() => vi.advanceTimersByTime(duration));
const isOpen = () => screen.queryByRole('tooltip') !== null;

test.each([
  [undefined, 400],
  [100, 100],
])(
  'with the delay %s it opens %i ms after the pointer came, and closes on a press',
  (delay, ms) => {
    // Comes before the drawing, so that the timer of the delay is a fake one.
    vi.useFakeTimers();
    renderInKit(
      <TextTooltip content="Week 20" delay={delay}>
        <button type="button">May</button>
      </TextTooltip>,
    );
    const trigger = screen.getByRole('button');
    fireEvent.pointerMove(trigger);
    // Stops 1 ms short to pin the delay from both sides: for 400, closed at 399 and open at 400.
    wait(ms - 1);
    expect(isOpen()).toBe(false);
    wait(1);
    expect(screen.getByRole('tooltip').textContent).toBe('Week 20');

    fireEvent.pointerDown(trigger);
    expect(isOpen()).toBe(false);
  },
);

test('opens on focus, but not when focus returns to where it was last', () => {
  renderInKit(
    <>
      <TextTooltip content="Week 20">
        <button type="button">May</button>
      </TextTooltip>
      <button type="button">June</button>
    </>,
  );
  const [may, june] = screen.getAllByRole('button');
  act(() => may?.focus());
  expect(isOpen()).toBe(true);

  // As when another program comes to the front, and this one again.
  act(() => may?.blur());
  // May was also the last to have focus, since the blur passed it to no other element.
  act(() => may?.focus());
  expect(isOpen()).toBe(false);

  // Focus on June makes June the last one, so May counts as newly reached again.
  act(() => june?.focus());
  act(() => may?.focus());
  expect(isOpen()).toBe(true);
});

test('leaves its trigger the state that the trigger shows by itself', () => {
  renderInKit(
    <TextTooltip content="Week 20">
      <button type="button" data-state="on">
        May
      </button>
    </TextTooltip>,
  );
  // Toggle buttons take their colours from `data-state="on"`, so a tooltip around one must not put
  // its own state there.
  expect(screen.getByRole('button').dataset.state).toBe('on');
});

test('needs its provider', () => {
  // React logs errors thrown while drawing, and this one is expected.
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const draw = () =>
    render(
      <TextTooltip content="Week 20">
        <i />
      </TextTooltip>,
    );
  expect(draw).toThrow('"ActiveElementContext"');
});

test.each([
  { title: '', shown: undefined },
  { title: 'Billable', shown: 'bottom' },
  { title: 'Billable', placement: 'right' as const, shown: 'right' },
])('a hover title opens where it was told to: $title $shown', ({ shown, ...props }) => {
  // The props are spread after `open`, and an empty title shows no tooltip even so. A `placement`
  // of the caller's replaces the default "bottom".
  renderInKit(
    <BottomHoverTooltip open {...props}>
      <button type="button">Euro</button>
    </BottomHoverTooltip>,
  );
  expect(screen.queryByRole('tooltip')?.dataset.side).toBe(shown);
});
