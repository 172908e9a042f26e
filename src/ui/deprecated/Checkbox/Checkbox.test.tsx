import { screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { Checkbox } from '.';

test.each([
  ['plain', {}, 2, 2],
  ['read-only', { readOnly: true }, 0, 0],
  ['disabled', { disabled: true }, 0, 1],
])('%s: one press and one key', async (_, props, changes, clicks) => {
  const onChange = vi.fn();
  const onClick = vi.fn();
  const { user } = renderInKit(
    <Checkbox label="Weekends" onChange={onChange} onClick={onClick} {...props} />,
  );
  await user.click(screen.getByText('Weekends'));
  await user.keyboard(' ');
  expect(onChange.mock.calls).toEqual(Array(changes).fill([true]));
  expect(onClick).toHaveBeenCalledTimes(clicks);
  expect(screen.getByRole('checkbox')).toHaveProperty('checked', false);
});

test('a press that its handler cancels changes nothing, and the next key counts', async () => {
  const onChange = vi.fn();
  const onClick = vi.fn((event) => event.preventDefault());
  const { user } = renderInKit(<Checkbox label="Weekends" onChange={onChange} onClick={onClick} />);
  await user.click(screen.getByText('Weekends'));
  expect(onChange).not.toHaveBeenCalled();
  screen.getByRole('checkbox').focus();
  await user.keyboard(' ');
  expect(onClick).toHaveBeenCalledTimes(2);
});
