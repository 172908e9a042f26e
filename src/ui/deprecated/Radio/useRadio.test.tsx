/*
 * Checks that `useRadio` and `Radio` agree on the chosen option. `Choice` joins them and prints
 * the label of the option the hook returns, so that `getReturned` can be compared with the radio
 * that `getDrawn` finds checked. The last test drives `Radio` alone, with a fixed value and a spy.
 */
import { screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import Radio, { useRadio } from '.';

type Options = Parameters<typeof useRadio>[0];

const Choice = ({ options }: { options: Options }) => {
  const [chosen, radioProps] = useRadio(options);
  return (
    <>
      <Radio {...radioProps} />
      <output>{String(chosen?.label)}</output>
    </>
  );
};

const getDrawn = () => screen.queryByRole('radio', { checked: true })?.textContent;
/**
 * An `output` element has the role `status`.
 */
const getReturned = () => screen.getByRole('status').textContent;

const name = (options: Omit<Options[number], 'label'>[]) =>
  options.map((option, position) => ({ ...option, label: 'abc'[position] }));

// With numbers from 1, a value taken for a position would show: choosing b gives 2, which as an
// index is c. Empty values count as values; only undefined is replaced by the position.
test.each([
  ['no values', name([{}, {}, {}]), 'a', 'c'],
  ['a default', name([{}, { default: true }, {}]), 'b', 'c'],
  ['numbers from 1', name([{ value: 1 }, { value: 2 }, { value: 3 }]), 'a', 'b'],
  ['texts', name([{ value: 'x' }, { value: 'y', default: true }, { value: 'z' }]), 'b', 'a'],
  ['empty values', name([{ value: '' }, { value: null }, { value: false }]), 'a', 'b'],
])('with %s, what is drawn as chosen is what the hook returns', async (_, options, start, next) => {
  const { user } = renderInKit(<Choice options={options} />);
  expect([getDrawn(), getReturned()]).toEqual([start, start]);
  await user.click(screen.getByText(next, { selector: '[role="radio"] *' }));
  expect([getDrawn(), getReturned()]).toEqual([next, next]);
});

test('options may come later', () => {
  // The start is position 0 even with no options, so it finds a as soon as there is one.
  const { rerender } = renderInKit(<Choice options={[]} />);
  expect(getReturned()).toBe('undefined');
  rerender(<Choice options={name([{ value: 'x' }, { value: 'y' }])} />);
  expect([getDrawn(), getReturned()]).toEqual(['a', 'a']);
});

test('Space chooses, also what is chosen already, and other keys do not', async () => {
  const onChange = vi.fn();
  const { user } = renderInKit(
    <Radio options={[{ label: 'a', value: 1 }, { value: 2 }]} value={1} onChange={onChange} />,
  );
  await user.tab();
  await user.keyboard('{Enter}{ArrowDown} ');
  await user.tab();
  await user.keyboard(' ');
  expect(onChange.mock.calls).toEqual([[1], [2]]);
});
