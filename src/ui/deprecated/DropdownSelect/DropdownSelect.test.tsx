/*
 * Tests the dropdown through what a user meets: the trigger's text, the rows, the focus and the
 * callbacks. The first tests open the menu with simulated user input, whereas the last two fire
 * bare events, because they change the options while the menu is open and must control exactly
 * which element gets the event.
 */
import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { DropdownSelect } from '.';

type Props = Parameters<typeof DropdownSelect>[0];

const getTrigger = () => screen.getByRole('button');
const getOptions = () => screen.queryAllByRole('option').map(({ textContent }) => textContent);
const getCurrent = () => document.querySelectorAll('.selected-value').length;

const open = async (props: Props) => {
  const drawn = renderInKit(<DropdownSelect {...props} />);
  await drawn.user.click(getTrigger());
  return drawn.user;
};

// The columns are the dropdown's value, the option's value, the trigger's text, the number of rows
// marked as current and whether `onChange` is told. Marking is loose but choosing is strict: "12"
// marks the row of 12, yet the trigger keeps its placeholder and a press counts as a change.
test.each([
  [12, 12, 'Design', 1, false],
  ['12', 12, 'Please select an option', 1, true],
  ['', 0, 'Please select an option', 1, true],
  [undefined, undefined, 'Please select an option', 1, false],
  [undefined, 12, 'Please select an option', 0, true],
])('value %j, option %j', async (value, optionValue, shown, currentCount, isTold) => {
  const onSelect = vi.fn();
  const onChange = vi.fn();
  const option = { value: optionValue, label: 'Design', onSelect };
  const user = await open({ options: [option], value, onChange });
  expect([getTrigger().textContent, getCurrent()]).toEqual([shown, currentCount]);
  // In the first case the trigger reads "Design" too, hence the selector. The click starts inside
  // the row, so a single call of `onSelect` also shows that the row doesn't pick again.
  await user.click(screen.getByText('Design', { selector: '[role="option"] *' }));
  expect(onSelect).toHaveBeenCalledTimes(1);
  expect(onChange.mock.calls).toEqual(isTold ? [[option]] : []);
  expect(getOptions()).toEqual([]);
});

test('a press on the trigger, outside or on another program closes, one on a disabled option does nothing', async () => {
  const onChange = vi.fn();
  const options = [
    { value: 1, label: 'Build' },
    { value: 2, label: 'Closed', disabled: true },
    { value: 3 },
  ];
  const user = await open({ options, onChange });
  // The third option has no label and so gets no row.
  expect(getOptions()).toEqual(['Build', 'Closed']);
  await user.click(screen.getByRole('option', { name: 'Closed' }));
  expect(getOptions()).toHaveLength(2);
  await user.click(getTrigger());
  expect(getOptions()).toEqual([]);
  // Closing with the pointer takes the focus off the trigger, unlike closing with a key.
  expect(document.activeElement).not.toBe(getTrigger());
  await user.click(getTrigger());
  expect(getOptions()).toHaveLength(2);
  await user.click(document.body);
  expect(getOptions()).toEqual([]);
  await user.click(getTrigger());
  // Moves the focus into the menu, so that there is one to give back when the window loses its
  // own.
  await user.keyboard('{ArrowDown}');
  fireEvent.blur(window);
  expect(getOptions()).toEqual([]);
  expect(document.activeElement).toBe(getTrigger());
  expect(onChange).not.toHaveBeenCalled();
});

test('the keys go on when the row that had the focus is gone', () => {
  const draw = (...labels: string[]) => (
    <DropdownSelect options={labels.map((label) => ({ value: label, label }))} value="Build" />
  );
  const press = (key: string) => fireEvent.keyDown(document.activeElement ?? document, { key });
  const { rerender } = renderInKit(draw('Build', 'Test'));
  // A bare click event doesn't move the focus, so the test does it first.
  getTrigger().focus();
  fireEvent.click(getTrigger());
  press('ArrowDown');
  expect(document.activeElement?.textContent).toBe('Build');
  rerender(draw('Test'));
  // With its row removed the focus has fallen back to the body, so this key press starts outside
  // the dropdown.
  press('ArrowDown');
  expect(document.activeElement?.textContent).toBe('Test');
});

test('a press on an action is not taken for the one that comes into its place', () => {
  const onSelect = vi.fn();
  const draw = (...labels: string[]) => (
    <DropdownSelect options={labels.map((label) => ({ label, onSelect: () => onSelect(label) }))} />
  );
  const { rerender } = renderInKit(draw('Open', 'Delete'));
  fireEvent.click(getTrigger());
  // The element is kept from before the change. If rows were keyed by position, React would reuse
  // it for "Delete", and the late click would run that action.
  const pressed = screen.getByRole('menuitem', { name: 'Open' });
  rerender(draw('Delete'));
  fireEvent.click(pressed);
  expect(onSelect).not.toHaveBeenCalled();
});
