/*
 * Checks that Escape leaves an open browser dialog to close by itself, and that only a new press
 * closes the layer.
 */
import { fireEvent, render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { EscapeLayer } from './EscapeLayer';

const press = (repeat = false) => fireEvent.keyDown(document.body, { key: 'Escape', repeat });

test('a press closes one layer, however long it’s held: also one of the browser’s own', () => {
  const onPage = vi.fn();
  document.body.addEventListener('keydown', onPage);
  const close = vi.fn();
  const { rerender } = render(
    <>
      <EscapeLayer onEscape={close} />
      <dialog open />
    </>,
  );
  press();
  rerender(<EscapeLayer onEscape={close} />);
  // The dialog is gone, but the key is still held: the repeat belongs to the first press and must
  // not close the layer.
  press(true);
  expect(close).not.toHaveBeenCalled();
  expect(onPage).not.toHaveBeenCalled();

  press();
  expect(close).toHaveBeenCalledOnce();
});
