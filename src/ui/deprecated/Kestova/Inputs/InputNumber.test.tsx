/*
 * Checks the number field from its patterns up to what it shows and reports. The patterns are
 * called directly with texts; the other tests type into a drawn field, leave it where bounds
 * matter, and read back its text.
 */
import { screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { InputNumber, InputNumberPatterns } from './InputNumber';

// The second column names the patterns that accept the text, in the order in which they are
// declared.
test.each([
  ['', 'Integer IntegerPositive Decimal'],
  ['007', 'Integer IntegerPositive Decimal'],
  ['-', 'Integer Decimal'],
  ['-12', 'Integer Decimal'],
  ['1.', 'Decimal'],
  [',5', 'Decimal'],
  ['-.25', 'Decimal'],
  ['.', 'Decimal'],
  ['1.234', ''],
  ['1.2.3', ''],
  ['1e5', ''],
  ['+1', ''],
  ['٣', ''],
])('"%s" passes %s', (text, names) => {
  const passed = Object.entries(InputNumberPatterns).filter(([, accepts]) => accepts(text));
  expect(passed.map(([name]) => name).join(' ')).toBe(names);
});

const getField = () => screen.getByRole<HTMLInputElement>('textbox');

test('only accepted edits are reported', async () => {
  const onChange = vi.fn();
  const { user } = renderInKit(<InputNumber onChange={onChange} />);
  await user.type(getField(), '1.259');
  expect(getField().value).toBe('1.25');
  // The 9 would be a third decimal, so it is neither shown nor reported.
  expect(onChange.mock.calls).toEqual([['1'], ['1.'], ['1.2'], ['1.25']]);
});

test('a text that never was a number is emptied once the field is used', async () => {
  const { user } = renderInKit(
    <InputNumber defaultValue="abc" withPattern={InputNumber.Patterns.Integer} />,
  );
  expect(getField().value).toBe('abc');
  await user.click(getField());
  expect(getField().value).toBe('');
});

// Only the whole part is compared: '10.99' counts as 10 and stays under a maximum of 10, while
// '.5' and '-' have no whole part and stay as typed. An empty text gives way to a minimum but not
// to a maximum.
test.each([
  [{ min: 1 }, '', '1'],
  [{ min: 1 }, '0.5', '1'],
  [{ min: 1 }, '.5', '.5'],
  [{ min: 1 }, '-', '-'],
  [{ min: 0 }, '-3', '0'],
  [{ min: 0 }, '-0.5', '-0.5'],
  [{ max: 10 }, '12', '10'],
  [{ max: 10 }, '10.99', '10.99'],
  [{ max: 10 }, '', ''],
  [{ max: 10, onBlur: () => {} }, '12', '12'],
])('with %j, "%s" is left as "%s"', async (props, typed, left) => {
  const { user } = renderInKit(<InputNumber {...props} />);
  await user.click(getField());
  if (typed) await user.keyboard(typed);
  await user.tab();
  expect(getField().value).toBe(left);
});
