/*
 * Checks when `TextArea` redraws its text and when it turns addresses into links. The component
 * writes to the DOM itself, so the tests change its props or fire focus events and then read the
 * field's content.
 */
import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { TextArea } from './TextArea';

const ignore = () => {};

test('what comes from outside waits while somebody edits the text, and is linked once they leave', () => {
  const draw = (value: string) => <TextArea value={value} onChange={ignore} />;
  const { rerender } = renderInKit(draw('First a.com'));
  const field = screen.getByRole('textbox');
  expect(field.querySelectorAll('a')).toHaveLength(1);

  // Outside of editing, an update is drawn as plain text: no link yet, and the tag shows as typed
  // characters.
  rerender(draw('Second b.com <i>'));
  expect(field.innerHTML).toBe('Second b.com &lt;i&gt;');
  fireEvent.focus(field);
  // This value is skipped while the field has the focus; the blur below draws it from the current
  // props.
  rerender(draw('Third c.com'));
  expect(field.textContent).toBe('Second b.com <i>');
  fireEvent.blur(field);
  expect(field.querySelector('a')?.textContent).toBe('c.com');
});

// No blur is needed here, because a read-only field draws links on the update itself.
test('a text that is only read keeps its links when it changes', () => {
  const draw = (value: string) => <TextArea readOnly value={value} onChange={ignore} />;
  const { rerender } = renderInKit(draw('a.com'));
  rerender(draw('b.com'));
  expect(screen.getByRole('link').textContent).toBe('b.com');
});

// A mail address stays text too.
test('other programs’ addresses stay text', () => {
  const value = 'file:///a ftp://b.com javascript:alert(1) ines@c.com';
  renderInKit(<TextArea value={value} onChange={ignore} />);
  expect(screen.queryByRole('link')).toBeNull();
});

// The key handler is attached only where there is a limit, so without one `onTabKey` hears
// nothing.
test.each([
  [undefined, 0],
  [10, 1],
])('with a limit of %s, the owner gets the Tab key %i times', (maxLength, calls) => {
  const onTabKey = vi.fn();
  renderInKit(<TextArea maxLength={maxLength} onTabKey={onTabKey} onChange={ignore} />);
  fireEvent.keyDown(screen.getByRole('textbox'), { key: 'Tab' });
  expect(onTabKey).toHaveBeenCalledTimes(calls);
});
