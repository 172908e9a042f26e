import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { useRef, useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { stopPropagation } from '@/libs/web/events';
import { useOnClickOutside } from './useOnClickOutside';

const handler = vi.fn();

const Boxes = ({ enabled }: { enabled?: boolean }) => {
  const first = useRef<HTMLDivElement>(null);
  const second = useRef<HTMLDivElement>(null);
  const [isThere, setIsThere] = useState(true);
  useOnClickOutside(handler, [first, useRef(null), second], enabled);
  return (
    <>
      <div ref={first}>first</div>
      <div ref={second}>
        {isThere && (
          <button type="button" onMouseDown={() => setIsThere(false)}>
            vanishes
          </button>
        )}
      </div>
      <p>outside</p>
      <p onMouseDown={stopPropagation}>card</p>
    </>
  );
};

const press = (text: string) => {
  handler.mockClear();
  fireEvent.mouseDown(screen.getByText(text));
  return handler.mock.calls.length;
};

afterEach(cleanup);

test('hears presses outside all of its elements, while enabled', () => {
  const { rerender } = render(<Boxes />);
  expect([press('first'), press('vanishes'), press('outside'), press('card')]).toEqual([
    0, 0, 1, 1,
  ]);
  rerender(<Boxes enabled={false} />);
  expect(press('outside')).toBe(0);
});

test('hears a tap once, though the browser makes a mouse press of it too', () => {
  render(<Boxes />);
  const tapped = screen.getByText('outside');
  fireEvent.touchStart(tapped);
  const press = new MouseEvent('mousedown', { bubbles: true });
  fireEvent(tapped, Object.assign(press, { sourceCapabilities: { firesTouchEvents: true } }));
  expect(handler).toHaveBeenCalledTimes(1);
});
