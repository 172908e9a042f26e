/*
 * Drives both toggles as a user would and checks what they report. `PillToggle` keeps its own
 * state, so two clicks in a row go off and on again; `TextToggle` shows what its owner passes, so
 * the tests play the owner with `rerender`. The last test covers the ids by which the others find
 * the segments.
 */
import { screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { getOptionId } from './getOptionId';
import { PillToggle } from './PillToggle';
import { TextToggle } from './TextToggle';

// The stub never runs its callback, so `useHighlight` doesn't measure or observe anything when a
// toggle is mounted.
beforeEach(() => {
  vi.stubGlobal('requestIdleCallback', vi.fn());
  vi.stubGlobal('cancelIdleCallback', vi.fn());
});

// Both rows begin switched on, so the first click reports off: 0 from the pair of values, or false
// without one.
test.each([
  [1, [0, 1] as const, [[0], [1]]],
  [true, undefined, [[false], [true]]],
])('a switch that begins at %j, with the values %j', async (checked, values, calls) => {
  const onChange = vi.fn();
  const { user } = renderInKit(
    <PillToggle checked={checked} values={values} onChange={onChange} />,
  );
  // The query by `checked` also proves the state before each click.
  await user.click(screen.getByRole('switch', { checked: true }));
  await user.click(screen.getByRole('switch', { checked: false }));
  expect(onChange.mock.calls).toEqual(calls);
});

const options = [1, 2, 3].map((value) => ({ label: `Step ${value}`, value }));
const base = { options, name: 'steps' };

// '2' finds the number 2 by loose comparison; undefined and 9 match no option and fall back to the
// first.
test.each([
  ['2', 'Step 2'],
  [undefined, 'Step 1'],
  [9, 'Step 1'],
])('the value %j shows as %s', (value, label) => {
  renderInKit(<TextToggle {...base} value={value} />);
  expect(screen.getByRole('radio', { checked: true })).toBe(screen.getByLabelText(label));
});

test('a click reports its option, and the owner decides', async () => {
  const onChange = vi.fn();
  const { user, rerender } = renderInKit(<TextToggle {...base} value={2} onChange={onChange} />);
  await user.click(screen.getByTestId('steps-step-3'));
  expect(onChange.mock.calls).toEqual([[options[2], 'steps']]);
  // Still the second step, because the new choice was not passed back as `value`.
  expect(screen.getByRole('radio', { checked: true }).id).toBe('steps-step-2');

  // `disabled` outdoes `toggle`: there is no overlay, and the count of calls stays at the one from
  // before.
  rerender(<TextToggle {...base} value={2} onChange={onChange} disabled toggle />);
  await user.click(screen.getByTestId('steps-step-1'));
  expect(screen.queryByTestId('TextToggleOverlay')).toBeNull();
  expect(onChange).toHaveBeenCalledOnce();
});

test('in toggle mode the next option is previewed and chosen, after the last the first', async () => {
  const onChange = vi.fn();
  const { user, rerender } = renderInKit(
    <TextToggle {...base} value={2} onChange={onChange} toggle />,
  );
  // Gives undefined when no segment is marked, as after a click or when the pointer leaves.
  const getPreviewed = () => document.querySelector('[data-hover="true"]')?.textContent;
  await user.hover(screen.getByTestId('TextToggleOverlay'));
  expect(getPreviewed()).toBe('Step 3');
  await user.click(screen.getByTestId('TextToggleOverlay'));
  expect(getPreviewed()).toBeUndefined();
  // Now the last step is selected, index 2, so the next is (2 + 1) % 3 = 0.
  rerender(<TextToggle {...base} value={3} onChange={onChange} toggle />);
  await user.click(screen.getByTestId('TextToggleOverlay'));
  expect(onChange.mock.calls.map(([option]) => option)).toEqual([options[2], options[0]]);
});

// A capital after a small letter begins a new word, brackets fall away, and letters beyond ASCII
// are kept.
test.each([
  ['Log Time', 'view-log-time'],
  ['logTime (all)', 'view-log-time-all'],
  ['Über uns', 'view-über-uns'],
])('the id of "%s"', (label, id) => expect(getOptionId('view', label)).toBe(id));
