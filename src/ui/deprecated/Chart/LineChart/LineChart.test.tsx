/*
 * Draws the chart into a test document and reads the result back from the SVG: label texts, circle
 * positions and classes, and inline opacity. `getDays` makes consecutive days starting from `NOW`,
 * and `draw` renders them with settings that a test can override, returning helpers to query and
 * to point. The expected numbers rest on a plot 300 px wide and 210 px high, which a width of 410
 * leaves inside the margins. Tests that point need fake timers first, since the tooltip waits for
 * its delay.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { addDays } from 'date-fns';
import { createRef } from 'react';
import { describe, expect, it, test, vi } from 'vitest';
import { formatToTavroDate } from '@/libs/dates/dateText';
import { NOW, renderInKit } from '@/ui/testing/renderInKit';
import LineChart, { type LineChart as Chart } from './LineChart';
import type { Datapoint, LineChartData, LineChartProps } from './LineChartProps';

/**
 * Counts from the day of `NOW`, so a `from` of -1 starts yesterday. An empty amount makes a day
 * that has a place on the axis but tells no number.
 */
const getDays = (amounts: object[], from = 0): Datapoint[] =>
  amounts.map((amount, index) => {
    const date = addDays(new Date(NOW).setUTCHours(0, 0, 0, 0), from + index);
    return { date, key: formatToTavroDate(date), ...amount };
  });

/**
 * Several values are joined by commas, as in "2024-05-15: 5,5".
 */
const PointTooltip = ({ data: { key, value, values } }: { data: Datapoint }) => (
  <b>{`${key}: ${value ?? values}`}</b>
);

type Options = Partial<Omit<LineChartProps, 'data'>> & { data?: Partial<LineChartData> };

/**
 * What a test passes in `data` replaces single fields of the defaults, while other options replace
 * whole props.
 */
const draw = (datapoints: Datapoint[] | undefined, { data, ...props }: Options = {}) => {
  const chart = createRef<Chart>();
  const { container, ...rest } = renderInKit(
    <LineChart
      ref={chart}
      data={{
        datapoints,
        // Months are counted from 0, so 4 is May. Any other month is left out, which is why 30
        // June reads "30 " with a blank at its end.
        xTickFormat: (day) => `${day.getDate()} ${day.getMonth() === 4 ? 'May' : ''}`,
        xMaxTicks: 10,
        // Takes more than its axis may tell.
        yTickFormat: (value, unit = 'h') => `${value}${unit}`,
        PointTooltip,
        ...data,
      }}
      unit="day"
      highlights={[]}
      width={410}
      {...props}
    />,
  );
  const getTexts = (selector: string) =>
    [...container.querySelectorAll(selector)].map(({ textContent }) => textContent);
  const find = (selector: string) => [...container.querySelectorAll<SVGElement>(selector)];
  // Relies on the inline opacity that the chart sets on whatever belongs to the active day. The
  // second class holds the index, as in "circle-0".
  const getShown = () =>
    find('[class*="circle-"], [class*="line-vertical-"]')
      .filter(({ style }) => style.opacity === '1')
      .map((element) => element.getAttribute('class')?.split(' ')[1]);
  // `clientX` is also the distance within the plot, as the surface's left edge is at 0 here. The
  // 80 ms outlast the tooltip's delay of 75.
  const pointAt = (clientX: number) => {
    const [surface] = find('.overlay');
    if (!surface) throw new Error('There is no surface.');
    act(() => void fireEvent.pointerMove(surface, { clientX }));
    act(() => void vi.advanceTimersByTime(80));
  };
  const leave = () => {
    for (const surface of find('.overlay')) act(() => void fireEvent.pointerOut(surface));
  };
  return { chart, find, getTexts, getShown, pointAt, leave, ...rest };
};

const values = (...days: number[][]) => days.map((ofDay) => ({ values: ofDay }));

// The top of the plot is the highest value itself and not a round tick: 37 stands at 0 px although
// the last label is 30. With nothing but zeros, both circles lie at the bottom.
test.each([
  [37, ['0h', '10h', '20h', '30h']],
  [8, ['0h', '2h', '4h', '6h', '8h']],
  [0, ['0h']],
])('the value axis for at most %d', (highest, labels) => {
  const { getTexts, find } = draw(getDays([{ value: highest }, { value: 0 }]));
  expect(getTexts('.y text')).toEqual(labels);
  expect(find('.grid line')).toHaveLength(labels.length);
  expect(find('.data-circle').map((circle) => circle.getAttribute('cy'))).toEqual(
    highest ? ['0', '210'] : ['210', '210'],
  );
});

// From 30 down to -60 the plot spans 90 hours, so -10 lies 40/90 of the way down. Only the first
// day gets a dot, since its neighbour tells no number, while -60 and -10 form a line.
it('holds what lies below zero, and draws a dot where a day stands alone', () => {
  const days = getDays([{ value: 30 }, {}, { value: -60 }, { value: -10 }, { values: [null] }]);
  const { getTexts, find } = draw(days);
  expect(getTexts('.y text')).toEqual(['-60h', '-40h', '-20h', '0h', '20h']);
  expect(find('.data-circle').map((circle) => Number(circle.getAttribute('cy')))).toEqual([
    0,
    210,
    expect.closeTo((210 * 40) / 90),
  ]);
  expect(find('.lone-point').map((dot) => dot.getAttribute('cy'))).toEqual(['0']);
});

// The days run from 15 to 29 May. In 300 px every third one is named, counted back from the last;
// in 170 px two labels remain, eight days apart.
test.each([
  [410, ['17 May', '20 May', '23 May', '26 May', '29 May']],
  [280, ['21 May', '29 May']],
])('names as many days as have room in %i px', (width, labels) => {
  const { getTexts } = draw(getDays(Array(15).fill({ value: 1 })), { width });
  expect(getTexts('.x text')).toEqual(labels);
});

// The days run from 26 May to 2 September at about 3 px each. Both ends are named first, so 31 May
// and 31 August, which stand 15 and 6 px away from them, give way; what stays between is 30 June
// and 31 July.
it('names as many month ends as it is asked for, where they have room', () => {
  const { getTexts } = draw(getDays(Array(100).fill({ value: 1 }), 11), { unit: 'month' });
  expect(getTexts('.x text')).toEqual(['26 May', '30 ', '31 ', '2 ']);
});

// With 80 as the top, 40 lies halfway down the 210 px. The value is passed as text to show that it
// is read as a number.
it('raises the plot to the reference line', () => {
  const referenceLine = { value: '80', text: 'Budget: 80h' };
  const { getTexts, find } = draw(getDays([{ value: 40 }, { value: 20 }]), {
    data: { referenceLine },
  });
  expect(getTexts('.y text').at(-1)).toBe('80h');
  expect(find('.data-circle')[0]?.getAttribute('cy')).toBe('105');
  expect(getTexts('#ReferenceLabel')).toEqual(['Budget: 80h']);
});

it('marks today among the labels that are written as a day and a month', () => {
  const { getTexts } = draw(getDays([{ value: 1 }, { value: 2 }, { value: 3 }], -1));
  expect(getTexts('.x text')).toEqual(['14 May', '15 May', '16 May']);
  expect(getTexts('.today-label')).toEqual(['15 May']);
});

describe('pointing', () => {
  it('shows the nearest day, with its tooltip at the highest point', () => {
    vi.useFakeTimers({ now: NOW });
    const { find, getShown, pointAt, leave } = draw(getDays(values([5, 5], [1, 9], [7, 2])));
    // The circles come line by line and not day by day: the first line has the highest point of
    // the first and third day, the second line that of the second. Of the two equal fives only the
    // first counts.
    expect(find('.data-circle-tooltip').map((circle) => circle.getAttribute('cy'))).toEqual([
      String(210 * (1 - 5 / 9)),
      String(210 * (1 - 7 / 9)),
      '0',
    ]);

    // The days stand at 0, 150 and 300.
    pointAt(75);
    // At 75 both days are equally near and the earlier one wins; one pixel further it is the next.
    expect(getShown()).toEqual(['circle-0', 'circle-0', 'line-vertical-0']);
    expect(screen.getByRole('tooltip').textContent).toBe('2024-05-15: 5,5');
    pointAt(76);
    expect(getShown()).toEqual(['circle-1', 'circle-1', 'line-vertical-1']);
    expect(screen.getByRole('tooltip').textContent).toBe('2024-05-16: 1,9');
    pointAt(900);
    expect(getShown()).toEqual(['circle-2', 'circle-2', 'line-vertical-2']);

    leave();
    expect(getShown()).toEqual([]);
    expect(screen.queryByRole('tooltip')).toBeNull();
  });

  it('keeps the last tooltip over a day that tells no number', () => {
    vi.useFakeTimers({ now: NOW });
    const { pointAt } = draw(getDays([{ value: 3 }, {}, { value: 4 }]));
    pointAt(0);
    pointAt(150);
    expect(screen.getByRole('tooltip').textContent).toBe('2024-05-15: 3');
  });

  it('finds a single day everywhere', () => {
    vi.useFakeTimers({ now: NOW });
    const { find, getShown, pointAt, chart } = draw(getDays(values([5, 8])));
    // A single day is given a neighbour on either side to spread the axis, which puts it in the
    // middle, at 150. Only the day itself can be pointed at.
    expect(chart.current?.getFilteredDatapoints()).toHaveLength(3);
    expect(find('.data-circle').map((circle) => circle.getAttribute('cx'))).toEqual(['150', '150']);
    pointAt(290);
    expect(getShown()).toEqual(['circle-0', 'circle-0', 'line-vertical-0']);
    expect(screen.getByRole('tooltip').textContent).toBe('2024-05-15: 5,8');
  });

  it('takes its tooltip along when it goes', () => {
    vi.useFakeTimers({ now: NOW });
    const { pointAt, unmount } = draw(getDays([{ value: 3 }, { value: 4 }]));
    pointAt(0);
    unmount();
    expect(screen.queryByRole('tooltip')).toBeNull();
  });
});

it('lets the two lines of a forecast meet yesterday', () => {
  // Both lines follow `value`, also where a day tells more.
  const amounts = [1, 2, 3, 4].map((value) => ({ value, values: [0, value] }));
  const { find } = draw(getDays(amounts, -2), { forecast: true, color: 'red' });
  // Cuts off "data-circle " with its 12 characters, leaving the index, the tooltip class if there
  // is one, and the colour.
  const circles = find('.data-circle').map(
    (circle) => `${circle.getAttribute('class')?.slice(12)} ${circle.getAttribute('stroke')}`,
  );
  // Yesterday, at index 1, has a circle on both lines. The second lacks the tooltip class because
  // the day already has its tooltip.
  expect(circles).toEqual([
    'circle-0 data-circle-tooltip #9b8cff',
    'circle-1 data-circle-tooltip #9b8cff',
    'circle-1 red',
    'circle-2 data-circle-tooltip red',
    'circle-3 data-circle-tooltip red',
  ]);
});

// The other line would consist of yesterday alone, and would leave a lone dot on top of the first.
test.each([
  ['ends', -3],
  ['begins', -1],
])('a forecast that %s yesterday is one line', (_, from) => {
  const days = getDays([{ value: 1 }, { value: 2 }, { value: 3 }], from);
  expect(draw(days, { forecast: true }).find('.lone-point')).toEqual([]);
});

// Four days stand 100 px apart, so a marker is 100 px wide and starts 50 px before its day: 16
// May, at 100, gives 50. A day without highlights still gets its empty place.
it('puts the marks of a day under its place', () => {
  const { find } = draw(getDays([{ value: 1 }, { value: 2 }, { value: 3 }, { value: 4 }]), {
    highlights: [
      { date: '2024-05-16', highlights: [{ holiday_id: 1, name: 'Summer party' }] },
      { date: addDays(NOW, 2), highlights: [] },
    ],
  });
  expect(find('.marker').map((marker) => marker.getAttribute('x'))).toEqual(['50', '150']);
  expect(find('.marker-content').map(({ childElementCount }) => childElementCount)).toEqual([1, 0]);
});

test.each([[undefined], [[]]])('draws nothing of %j', (datapoints) => {
  const { find, chart } = draw(datapoints);
  expect(find('svg')).toEqual([]);
  expect(chart.current?.getFilteredDatapoints()).toBeUndefined();
});
