/*
 * Checks which element Button becomes and what disabling does to a link. The first test clicks the
 * same routed button while disabled and then enabled. The second sends a click to a plain anchor
 * and looks at the event itself.
 */
import { createEvent, fireEvent, screen } from '@testing-library/react';
import { MemoryRouter, Route, Routes } from 'react-router';
import { expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { Button } from './Button';

test('goes where `to` says, before `href`, and nowhere while disabled', async () => {
  const onClick = vi.fn();
  const link = { to: '/reset', href: '#elsewhere', onClick };
  // The placeholder is drawn only to obtain `rerender`, through which both states are then shown.
  const { user, rerender } = renderInKit(<i />);
  const draw = (disabled: boolean) =>
    rerender(
      <MemoryRouter>
        <Routes>
          <Route
            path="/"
            element={
              <Button {...link} disabled={disabled}>
                Reset
              </Button>
            }
          />
          <Route path="/reset" element="New password" />
        </Routes>
      </MemoryRouter>,
    );

  draw(true);
  await user.click(screen.getByRole('link'));
  expect(screen.queryByText('New password')).toBeNull();
  expect(onClick).not.toHaveBeenCalled();

  draw(false);
  await user.click(screen.getByRole('link'));
  expect(screen.getByText('New password')).toBeTruthy();
  expect(onClick).toHaveBeenCalledOnce();
});

test('a disabled anchor keeps the page, and can still take the focus', () => {
  renderInKit(
    <Button href="https://tavro.example" disabled>
      Help
    </Button>,
  );
  const anchor = screen.getByRole('link');
  // Made by hand, so that the event can be asked afterwards whether its default was prevented.
  const click = createEvent.click(anchor);
  fireEvent(anchor, click);
  expect(click.defaultPrevented).toBe(true);
  // Works because Button sets `aria-disabled` and not the `disabled` attribute.
  anchor.focus();
  expect(document.activeElement).toBe(anchor);
});
