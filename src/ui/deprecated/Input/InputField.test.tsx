/*
 * Exercises the field and the notice through the page as a user meets them: by role, by caption
 * and by visible text. Each test renders its own elements, so none relies on another. Error
 * display, captions, masking, refs and dismissal are covered, and at the end the helper that turns
 * a form error into a list of messages.
 */
import { act, screen } from '@testing-library/react';
import { createRef } from 'react';
import { expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { adaptFormFieldError, Input, InputAlert } from '.';

/**
 * Throws unless exactly one element matches. Password inputs have no textbox role, so beside one
 * this still finds the plain field.
 */
const getField = () => screen.getByRole<HTMLInputElement>('textbox');

test('every message shows, but not the empty ones', () => {
  const { container } = renderInKit(
    <Input readOnly errors={['Too short', '', 'No digit', 'Too short']} />,
  );
  expect(container.textContent?.replace(/\s+/g, ' ').trim()).toBe('Too short No digit');
});

// The field goes by the length of the list: a single empty message still marks it as invalid and
// draws the icon, though no line of text appears.
test.each([
  [undefined, 0],
  [[], 0],
  [[''], 1],
])('errors %j draw %i alert icons', (errors, count) => {
  const { container } = renderInKit(<Input readOnly errors={errors} />);
  expect(container.querySelectorAll('svg')).toHaveLength(count);
  expect(getField().getAttribute('aria-invalid')).toBe(count ? 'true' : null);
});

test('a caption names its own input, and leads into it', async () => {
  const { user } = renderInKit(
    <>
      <Input label="Email address" />
      <Input label="Password" type="password" />
    </>,
  );
  await user.click(screen.getByText('Password'));
  expect(document.activeElement).toBe(screen.getByLabelText('Password'));
  expect(screen.getByLabelText('Email address')).toBe(getField());
});

test('a number that is only to be read has no arrows', () => {
  renderInKit(<Input type="number" value={7} readOnly />);
  expect(getField().type).toBe('text');
});

test('a password stands nowhere in clear but in its input', () => {
  const { container } = renderInKit(<Input type="password" value="s3cret" readOnly />);
  // The value of an input is no part of textContent. The six dots come from the hidden copy that
  // is measured, one for each character of "s3cret".
  expect(container.textContent).toBe('••••••');
});

test('the owner reaches the input, and hears when it goes', () => {
  const field = createRef<Input>();
  const inputRef = vi.fn();
  const { unmount } = renderInKit(
    <Input ref={field} inputRef={inputRef} defaultValue="Design" onChange={() => {}} />,
  );
  act(() => field.current?.focusInput());
  expect(document.activeElement).toBe(getField());
  // Focusing also selects the text, so the selection ends after the six letters of "Design".
  expect(getField().selectionEnd).toBe(6);
  expect(inputRef).toHaveBeenLastCalledWith(getField());
  unmount();
  expect(inputRef).toHaveBeenLastCalledWith(null);
});

test('dismissing a notice doesn’t submit the form around it', async () => {
  const [onClose, onSubmit] = [vi.fn(), vi.fn()];
  const { user, rerender } = renderInKit(
    <form onSubmit={onSubmit}>
      <InputAlert onClose={onClose}>Linked</InputAlert>
    </form>,
  );
  await user.click(screen.getByRole('button'));
  expect(onClose).toHaveBeenCalledOnce();
  expect(onSubmit).not.toHaveBeenCalled();
  rerender(<InputAlert>Linked</InputAlert>);
  expect(screen.queryByRole('button')).toBeNull();
});

test('only an error with a message is one for the field', () => {
  expect([null, {}, { message: '' }, { message: 'Required' }].map(adaptFormFieldError)).toEqual([
    undefined,
    undefined,
    undefined,
    ['Required'],
  ]);
});
