/*
 * Presses on one element and releases on another, to show that the callback needs both ends
 * outside, and the release not on an excluded element.
 */
import { fireEvent, screen } from '@testing-library/react';
import { createRef } from 'react';
import { expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import OutsideHandler from '.';

test.each([
  ['outside', 'outside', 1],
  ['outside', 'inside', 0],
  ['inside', 'outside', 0],
  ['outside', 'excluded', 0],
])('a press %s that is released %s counts %i times', (pressed, released, count) => {
  const onClickOutside = vi.fn();
  const excluded = createRef<HTMLDivElement>();
  renderInKit(
    <>
      <OutsideHandler noWrapper excludeRef={excluded} onClickOutside={onClickOutside}>
        <p>inside</p>
      </OutsideHandler>
      <div ref={excluded}>excluded</div>
      <p>outside</p>
    </>,
  );
  fireEvent.mouseDown(screen.getByText(pressed));
  fireEvent.mouseUp(screen.getByText(released));
  // Without a press of its own, a release never counts.
  fireEvent.mouseUp(screen.getByText('outside'));
  // In the first case the first release uses up the listener that the press added, so the extra
  // one doesn't raise the count to 2.
  expect(onClickOutside).toHaveBeenCalledTimes(count);
});
