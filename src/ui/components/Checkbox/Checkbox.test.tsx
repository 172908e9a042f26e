/*
 * Clicks the label, then presses Space on the focused box, and compares what onChange got from
 * both with the expected list.
 */
import { screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { Checkbox } from './Checkbox';

test.each([
  [{}, [true, false]],
  [{ defaultChecked: true }, [false, true]],
  // Its owner doesn't take the change over.
  [{ checked: false }, [true, true]],
  [{ readOnly: true }, []],
  [{ disabled: true }, []],
])('%o tells of each change, by the label and by the keyboard', async (props, changes) => {
  const onChange = vi.fn();
  const { user } = renderInKit(<Checkbox label="Fixed end date" onChange={onChange} {...props} />);
  await user.click(screen.getByText('Fixed end date'));
  screen.getByRole('checkbox', { name: 'Fixed end date' }).focus();
  await user.keyboard(' ');
  // Each call has one argument, so flattening lists the calls in order: a box that starts
  // unchecked gives [true, false], one that its owner holds at false gives [true, true].
  expect(onChange.mock.calls.flat()).toEqual(changes);
});
