/*
 * Tests the figures by themselves and then the badges as a user meets them: the button's text, the
 * tooltip after hovering, and what a press does. Entries start from an empty one and set just the
 * fields that matter. Time is faked, so a tooltip opens when the test moves the clock on.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeAll, beforeEach, expect, it, test, vi } from 'vitest';
import {
  createInsightsEntry,
  type InsightsEntry,
} from '@/common/dunavo/Data/insights/createInsightsEntry';
import { initializeTestConfig } from '@/common/lib/request/testing/initializeTestConfig';
import { config } from '@/libs/config/config';
import { TIME_FORMAT } from '@/libs/constants/time';
import { NOW, renderInKit } from '@/ui/testing/renderInKit';
import {
  convertNumberToLocaleString,
  getUtilization,
  InsightForLogTeam,
  InsightForProjectPlan,
  InsightForSchedule,
} from '.';

beforeAll(initializeTestConfig);
beforeEach(() => vi.useFakeTimers({ now: NOW }));

/**
 * The locale is read anew at each formatting, so this works in the middle of a test.
 */
const speakGerman = () => vi.spyOn(config, 'locale', 'get').mockReturnValue('de-DE');

/**
 * Fields left out keep the values of a new entry, which the rows with {} show to read as 0h.
 */
const entry = (fields: Partial<InsightsEntry>) => ({ ...createInsightsEntry(), ...fields });

/** The tooltip's lines, and its colours as the kit names them. */
const readTooltip = async () => {
  // The move bubbles from the button to the span around it, which is the tooltip's trigger, so it
  // works for a disabled badge too.
  fireEvent.pointerMove(screen.getByRole('button'), { pointerType: 'mouse' });
  // Waits for the opening delay inside act, so that the tooltip is drawn before it is looked for.
  await act(() => vi.advanceTimersByTimeAsync(400));
  // The second one is for screen readers.
  const [tooltip] = document.querySelectorAll('[data-radix-popper-content-wrapper] > *');
  // Takes child elements, not loose text: an empty separator counts as a line, and a sentence that
  // isn't wrapped in its own element gives just its stressed part.
  const lines = [...(tooltip?.firstElementChild?.children ?? [])];
  return {
    text: lines.map(({ textContent }) => textContent).join(' | '),
    look: /color_(\w+?)__/.exec(tooltip?.className ?? '')?.[1],
  };
};

// Rounding is to a tenth: 1 of 3 is 333.3 thousandths, rounded to 333, so 33.3. More than 100 is
// not cut off, and no capacity gives 0 instead of infinity.
test.each([
  [6, 8, 75],
  [1, 3, 33.3],
  [2, 3, 66.7],
  [0.5, 3, 16.7],
  [10, 8, 125],
  [5, 0, 0],
])('%d of %d hours are %d %%', (scheduled, totalCapacity, utilization) => {
  expect(getUtilization({ scheduled, totalCapacity })).toBe(utilization);
});

it('writes numbers in the user’s language, with up to three decimals', () => {
  expect(convertNumberToLocaleString(1234.5678)).toBe('1,234.568');
  speakGerman();
  expect(convertNumberToLocaleString(1234.5678)).toBe('1.234,568');
});

/**
 * Has something of everything, so it brings out all the lines of both metrics. 30 of 34 hours are
 * 882.35 thousandths, so 88.2%.
 */
const UNEVEN = { capacity: 4, h: 30, overtime: 2, totalCapacity: 34 };

// The columns are metric, fields, badge, tooltip and tooltip colour. The second row has no
// capacity left, so its badge shows the overtime, signed; in the seventh, overtime colours the
// dash but gets no line.
test.each([
  ['capacity', { capacity: 12, totalCapacity: 40 }, '12h', '12h unscheduled', 'default'],
  [
    'capacity',
    { h: 9, overtime: -3, totalCapacity: 6 },
    '-3h',
    '9h scheduled | 3h overtime',
    'error',
  ],
  ['capacity', UNEVEN, '4h', '4h unscheduled | 30h scheduled | 2h overtime', 'warning'],
  ['capacity', {}, '0h', '0h unscheduled', 'default'],
  ['utilization', { h: 8, totalCapacity: 8 }, '100%', '100% utilized', 'default'],
  ['utilization', { h: 8.008, totalCapacity: 8 }, '100.1%', '100.1% utilized', 'error'],
  ['utilization', { overtime: 2 }, '—', '0 capacity for this date range', 'warning'],
  ['utilization', UNEVEN, '88.2%', '88.2% utilized | 2h overtime', 'warning'],
] as const)('the %s of %j', async (displayMetric, fields, value, text, look) => {
  renderInKit(<InsightForSchedule insight={entry(fields)} displayMetric={displayMetric} />);
  expect(screen.getByRole('button').textContent).toBe(value);
  expect(await readTooltip()).toEqual({ text, look });
});

// The handler is passed in every row, so the last column shows that having nothing to log is
// enough to disable the badge. The empty middle part in the first row is the separator.
test.each([
  [{ h: 6, logged: 2 }, TIME_FORMAT.decimal, '6h', 'Log 6h |  | 2h logged', true],
  [{ h: 6.5 }, TIME_FORMAT.time, '06:30', 'Log 06:30', true],
  [{ logged: 3.25 }, TIME_FORMAT.time, '03:15', '03:15 logged', false],
  [{}, TIME_FORMAT.decimal, '0h', '', false],
])('what is to log: %j, %s', async (fields, hoursDisplayFormat, value, text, isPressable) => {
  const onClick = vi.fn<() => void>();
  renderInKit(<InsightForLogTeam insight={entry(fields)} {...{ hoursDisplayFormat, onClick }} />);
  const badge = screen.getByRole('button');
  expect(badge.textContent).toBe(value);
  expect((await readTooltip()).text).toBe(text);
  fireEvent.click(badge);
  expect(onClick).toHaveBeenCalledTimes(isPressable ? 1 : 0);
});

it('can’t log twice at once, and has no tooltip until the pointer comes back', async () => {
  const draw = (isLoading: boolean) => (
    <InsightForLogTeam
      insight={entry({ h: 6 })}
      hoursDisplayFormat={TIME_FORMAT.decimal}
      isLoading={isLoading}
      onClick={onClick}
    />
  );
  // Can stand below draw, which reads it when called and not before.
  const onClick = vi.fn<() => void>();
  const { rerender } = renderInKit(draw(false));
  expect((await readTooltip()).text).toBe('Log 6h');
  // The pointer hasn't moved: loading alone has to shut the open tooltip and disable the button.
  rerender(draw(true));
  fireEvent.click(screen.getByRole('button'));
  expect(onClick).not.toHaveBeenCalled();
  expect(screen.queryByRole('tooltip')).toBeNull();
  // The tooltip may open again from here on, but its state was reset while loading, so it waits
  // for a new hover.
  rerender(draw(false));
  expect(screen.queryByRole('tooltip')).toBeNull();
});

// The badge writes its utilization with a plain point, 85.5%, and the tooltip with the locale's
// comma.
it('tells of one project in the user’s language, but for the badge itself', async () => {
  speakGerman();
  const insight = entry({ h: 34.2, totalCapacity: 40 });
  renderInKit(
    <InsightForProjectPlan insight={insight} displayMetric="utilization" isForSingleProject />,
  );
  expect(screen.getByRole('button').textContent).toBe('85.5%');
  expect((await readTooltip()).text).toContain('85,5%');
  // The whole sentence is read by role, as readTooltip gives just the stressed figure of it.
  expect(screen.getByRole('tooltip').textContent).toBe('85,5% utilized on this Project');
});
