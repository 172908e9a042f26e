/*
 * Presses buttons in toggle groups and compares two results: what `onChange` was given, and which
 * buttons are drawn as on. The two can differ, since a group whose owner holds the value changes
 * only when the owner does.
 */
import { screen } from '@testing-library/react';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { ToggleButton, ToggleGroup } from '.';

const buttons = [1, 2, 3].map((value) => (
  <ToggleButton key={value} value={value}>
    {value}
  </ToggleButton>
));

/**
 * Reads the words of the buttons that are on, in the order of the page.
 */
const getPressed = () =>
  [...document.querySelectorAll('[data-state="on"]')].map(({ textContent }) => textContent);

test.each([
  ['another button', '3', {}, [[3]]],
  ['the chosen button', '2', {}, [[undefined]]],
  ['the chosen button, which must stay', '2', { disableUnselect: true }, []],
  ['a read-only group', '3', { readOnly: true }, []],
  ['a disabled group', '3', { disabled: true }, []],
])('a press on %s', async (_, name, props, calls) => {
  const onChange = vi.fn();
  const { user } = renderInKit(
    <ToggleGroup {...props} value={2} onChange={onChange}>
      {buttons}
    </ToggleGroup>,
  );
  await user.click(screen.getByRole('radio', { name }));
  expect(onChange.mock.calls).toEqual(calls);
  // The owner here keeps passing 2, so the press on 3 is reported but not drawn.
  expect(getPressed()).toEqual(['2']);
});

test('a number and its text are different values', () => {
  // As JSON, the number is `2` and the text is `"2"` with its quotes, so no button matches.
  renderInKit(<ToggleGroup value={'2' as unknown}>{buttons}</ToggleGroup>);
  expect(getPressed()).toEqual([]);
});

test('several can be chosen', async () => {
  const onChange = vi.fn();
  const { user } = renderInKit(
    <ToggleGroup type="multiple" defaultValue={[1]} onChange={onChange}>
      {buttons}
    </ToggleGroup>,
  );
  await user.click(screen.getByRole('button', { name: '3' }));
  // The group holds this selection itself: [1] becomes [1, 3], then loses the 1.
  await user.click(screen.getByRole('button', { name: '1' }));
  expect(onChange.mock.calls).toEqual([[[1, 3]], [[3]]]);
});

const LateOwner = () => {
  const [value, setValue] = useState<number>();
  return (
    <ToggleGroup value={value} onChange={setValue}>
      {buttons}
    </ToggleGroup>
  );
};

test('what was chosen before the owner held the value does not return when it is cleared', async () => {
  const { user } = renderInKit(<LateOwner />);
  await user.click(screen.getByRole('radio', { name: '1' }));
  await user.click(screen.getByRole('radio', { name: '3' }));
  // Pressing 3 again clears the owner's value to undefined, which is also what a group without an
  // owner gets. The 1 from the first press must not show up again.
  await user.click(screen.getByRole('radio', { name: '3' }));
  expect(getPressed()).toEqual([]);
});
