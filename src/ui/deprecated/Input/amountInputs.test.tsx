/*
 * Renders the currency and hours fields and checks what they show, and what they report while
 * typing and on leaving.
 */
import { fireEvent, screen } from '@testing-library/react';
import { beforeAll, expect, test, vi } from 'vitest';
import { initializeTestConfig } from '@/common/lib/request/testing/initializeTestConfig';
import { renderInKit } from '@/ui/testing/renderInKit';
import { CurrencyInput, HoursInput } from '.';

beforeAll(initializeTestConfig);

const OWNER = { account_tid: 1, locale: 'en-US', currency_symbol: '€' } as const;
/**
 * Differs from `OWNER` in the account type alone, so the missing field can be put down to that.
 */
const MEMBER = { ...OWNER, account_tid: 4 } as const;

test('who may not see budgets gets no field', () => {
  const { container } = renderInKit(<CurrencyInput currentUser={MEMBER} label="Fee" value="5" />);
  expect(container.innerHTML).toBe('');
});

// Text and number differ with `allowZero`: the text "0" stays as a value, while the number 0 still
// moves to the placeholder.
test.each([
  [{ value: '0' }, '', '0'],
  [{ value: 0, allowZero: true }, '', '0'],
  [{ value: '0', allowZero: true }, '0', ''],
  [{ value: 12 }, '12', ''],
  [{ placeholder: 'Fee' }, '', 'Fee'],
])('%j shows "%s", or "%s" in its place', (props, value, placeholder) => {
  renderInKit(<CurrencyInput currentUser={OWNER} label="Fee" {...props} />);
  expect(screen.getByLabelText('Fee')).toMatchObject({ value, placeholder });
});

test.each([
  ['en-US', {}, ['€', '']],
  ['de-DE', {}, ['', '€']],
  ['en-US', { prefix: 'CHF' }, ['CHF', '']],
])('in %s with %j what stands around the amount is %j', (locale, props, around) => {
  renderInKit(<CurrencyInput currentUser={{ ...OWNER, locale }} {...props} />);
  const container = screen.getByRole('textbox').closest('.input-container');
  const [before, after] = [container?.previousSibling, container?.nextSibling];
  // A missing element before the amount counts as empty, but a missing one after it gives
  // undefined and fails. The first "0" is cut from the text behind, so it doesn't disturb the
  // comparison.
  expect([before?.textContent ?? '', after?.textContent?.replace('0', '')]).toEqual(around);
});

// Without `limit`, 30 is brought down to 24. 1.239 is rounded to 1.24, and an emptied field
// reports the empty text, not 0.
test.each([
  ['30', {}, 24],
  ['9', { limit: 8 }, 8],
  ['1.239', {}, 1.24],
  ['', {}, ''],
])('"%s" typed with %j is reported as %s', (text, props, hours) => {
  const onChange = vi.fn();
  renderInKit(<HoursInput value={5} onChange={onChange} onBlur={() => {}} {...props} />);
  fireEvent.change(screen.getByRole('spinbutton'), { target: { value: text } });
  expect(onChange.mock.calls).toEqual([[hours]]);
});

// Leaving settles unfinished text first: empty becomes 0 and "7." becomes 7. The number 7.5 needs
// no correction, so no change is reported.
test.each([
  ['', [['changed', 0], ['left']]],
  ['7.', [['changed', 7], ['left']]],
  [7.5, [['left']]],
])('a field with "%s" is left with %j', (value, reports) => {
  // One list for both callbacks, so that their order is checked too.
  const heard: unknown[][] = [];
  renderInKit(
    <HoursInput
      value={value}
      onChange={(hours) => heard.push(['changed', hours])}
      onBlur={(...args) => heard.push(['left', ...args])}
    />,
  );
  fireEvent.blur(screen.getByRole('spinbutton'));
  expect(heard).toEqual(reports);
});
