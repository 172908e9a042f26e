/*
 * Compares the bare text of small elements, one per row, so wrapping tags don't count.
 */
import { expect, test } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { NavIconBtn } from '../NavIconBtn';
import { HoursAndMinutes } from './HoursAndMinutes';
import JoinComponents from './JoinComponents';

// 90,061,000 ms is 25 h, 1 min and 1 s; the full day and the second drop out. With icon given,
// NavIconBtn leaves out iconLeft.
test.each([
  [<HoursAndMinutes key="" milliseconds={90_061_000} isBlinking />, '01:01'],
  [<HoursAndMinutes key="" milliseconds={Number.NaN} />, '00:00'],
  [<JoinComponents key="" components={['A', <b key="">B</b>, 'C']} />, 'A / B / C'],
  [<JoinComponents key="" components={['A', 'B']} separator="|" />, 'A | B'],
  [<NavIconBtn key="" icon="1" iconLeft="2" />, '1'],
  [
    <NavIconBtn key="" iconLeft="1" iconRight="3">
      2
    </NavIconBtn>,
    '123',
  ],
])('what is shown, %#', (element, text) => {
  expect(renderInKit(element).container.textContent).toBe(text);
});
