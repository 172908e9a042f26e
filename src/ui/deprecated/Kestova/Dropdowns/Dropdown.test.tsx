/*
 * Checks the dropdown through the page as a user meets it: which label it begins with, what it
 * reports after each choice, and how it behaves while disabled. The cases share `unit`, whose
 * labels stand for the values 1 and 7.
 */
import { screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { Dropdown } from './Dropdown';

const unit = { options: ['Hours', 'Days'], mapToValues: [1, 7] };

test.each([
  ['a value', { ...unit, value: 7 }, 'Days'],
  ['a label', { ...unit, value: 'Days' }, 'Days'],
  ['nothing', unit, 'Hours'],
  ['0, which counts as nothing', { ...unit, value: 0 }, 'Hours'],
  ['no options', {}, ''],
])('begins with %s', (_, props, label) => {
  renderInKit(<Dropdown {...props} />);
  expect(screen.getByRole('button').textContent).toBe(label);
  // The list stays mounted while closed, so its selected row can be read without opening it. With
  // no options there is no such row, and the fallback is the empty label.
  expect(screen.queryByRole('option', { selected: true })?.textContent ?? '').toBe(label);
});

test('reports each change, and submits no form', async () => {
  const onChange = vi.fn();
  const onSubmit = vi.fn((event) => event.preventDefault());
  const { user } = renderInKit(
    <form onSubmit={onSubmit}>
      <Dropdown {...unit} value={7} onChange={onChange} />
    </form>,
  );
  for (const label of ['Days', 'Hours', 'Hours']) {
    await user.click(screen.getByRole('button'));
    await user.click(screen.getByRole('option', { name: label }));
    expect(screen.getByRole('button', { expanded: false }).textContent).toBe(label);
  }
  // From Days, choosing Days changes nothing, Hours is reported, and the second Hours changes
  // nothing again: one call for three choices.
  expect(onChange.mock.calls).toEqual([[{ label: 'Hours', value: 1 }]]);
  expect(onSubmit).not.toHaveBeenCalled();
});

test('closes when it is disabled, and stays closed', async () => {
  const { user, rerender } = renderInKit(<Dropdown {...unit} />);
  await user.click(screen.getByRole('button'));
  rerender(<Dropdown {...unit} disabled />);
  // The query is itself a check: it throws unless the rerender has already collapsed the button.
  await user.click(screen.getByRole('button', { expanded: false }));
  rerender(<Dropdown {...unit} />);
  expect(screen.getByRole('button', { expanded: false })).toBeTruthy();
});
