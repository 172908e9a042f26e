/*
 * Draws the line chart from made-up days around today: with one or two lines, marks, a forecast,
 * gaps, negative values and no data at all. getDays makes the dates and asks a callback for the
 * values of each, and chart wraps the result in shared defaults that a state can override. The
 * numbers follow from the day's index and, in some states, the weekday, with nothing random in
 * them.
 */
import { addDays, format, getDay, startOfDay } from 'date-fns';
import { formatToTavroDate } from '@/libs/dates/dateText';
import LineChart from '@/ui/deprecated/Chart/LineChart';
import type { Datapoint, LineChartProps } from '@/ui/deprecated/Chart/LineChart/LineChartProps';
import type { Entry } from '../Entry';

/**
 * Taken once, at load, so all states agree on the day even if midnight passes while the page is
 * open.
 */
const TODAY = startOfDay(new Date());

/**
 * A day with `values` is told as two figures, in the order scheduled, logged. Without them its
 * single `value` is shown.
 */
const PointTooltip = ({ data: { date, value, values } }: { data: Datapoint }) => (
  <div style={{ textAlign: 'left' }}>
    <strong>{format(date, 'd MMMM')}</strong>
    {values ? (
      <>
        <div>Scheduled {values[0]}h</div>
        <div>Logged {values[1]}h</div>
      </>
    ) : (
      <div>{value}h</div>
    )}
  </div>
);

/** Hours that swing with the seasons, and rest at weekends. */
const getHours = (day: number, date: Date) =>
  [0, 6].includes(getDay(date)) ? 0 : Math.round(40 + 12 * Math.sin(day / 5) + ((day * 7) % 9));

/**
 * `from` is an offset from today, but `tell` gets the index, which starts at 0. getDays(-14, 21,
 * …) runs from 14 days ago to 6 days ahead and passes 0 to 20.
 */
const getDays = (from: number, count: number, tell: (day: number, date: Date) => object) =>
  Array.from({ length: count }, (_, index): Datapoint => {
    const date = addDays(TODAY, from + index);
    return { date, key: formatToTavroDate(date), ...tell(index, date) };
  });

/**
 * `data` is taken out of the props so that it adds to the defaults instead of replacing them and
 * losing the datapoints. The other props are spread last and so win over the unit, highlights and
 * width.
 */
const chart = (
  datapoints: Datapoint[],
  { data, ...props }: Partial<Omit<LineChartProps, 'data'>> & { data?: object } = {},
) => (
  <LineChart
    data={{
      datapoints,
      xTickFormat: (day) => format(day, 'dd MMM'),
      xMaxTicks: 8,
      yTickFormat: (value) => `${value}h`,
      PointTooltip,
      ...data,
    }}
    unit="day"
    highlights={[]}
    width={720}
    {...props}
  />
);

const asOneLine = (day: number, date: Date) => ({ value: getHours(day, date) });
/**
 * The second line is the first, three days on and 6 lower, but never below 0. On a weekday, day 0
 * gives 40 and 50 - 6 = 44. At a weekend both are 0, as the same date is passed twice.
 */
const asTwoLines = (day: number, date: Date) => ({
  values: [getHours(day, date), Math.max(0, getHours(day + 3, date) - 6)],
});

/**
 * The values are picked to strain the scale. The forecast ends at 20 + 19 * 12 = 248, so the
 * budget line at 320 lies above every point. Below zero, the first line turns negative at day 8
 * (30 - 32 = -2), while the second climbs from -30, has a gap at day 9 and reaches 0 at day 15. A
 * mark's date may be a Date or formatted text, and its list may be empty.
 */
export default {
  title: 'Line chart',
  group: 'Older kit',
  isAlwaysLight: true,
  states: {
    'scheduled and logged, with marked days': chart(getDays(-14, 21, asTwoLines), {
      highlights: [
        {
          date: addDays(TODAY, -9),
          highlights: [
            {
              milestone_id: 1,
              name: 'Launch',
              project_id: 1,
              project_name: 'Website relaunch',
              color: '3451b2',
            },
            { holiday_id: 2, name: 'Summer party' },
          ],
        },
        { date: addDays(TODAY, -5), highlights: [] },
        {
          date: formatToTavroDate(addDays(TODAY, 2)),
          highlights: [{ holiday_id: 3, name: 'Midsummer Day' }],
        },
      ],
    }),
    'forecast, with a budget': chart(
      getDays(-10, 20, (day) => ({ value: 20 + day * 12 })),
      {
        forecast: true,
        data: { referenceLine: { value: 320, text: 'Budget: 320h' } },
      },
    ),
    'a year by months': chart(getDays(-180, 365, asOneLine), { unit: 'month' }),
    'a year by weeks': chart(
      getDays(-180, 365, (day) => ({ value: 180 + Math.round(40 * Math.sin(day / 30)) })),
      { unit: 'week', weekStart: 1 },
    ),
    'every other day': chart(getDays(-10, 21, (day) => (day % 2 ? {} : { value: 20 + day }))),
    'below zero': chart(
      getDays(-10, 21, (day) => ({ values: [30 - day * 4, day === 9 ? null : day * 2 - 30] })),
    ),
    'in a narrow window': chart(getDays(-180, 365, asTwoLines), { unit: 'month', width: 380 }),
    'one day': chart(
      getDays(0, 1, () => ({ value: 37 })),
      {
        highlights: [{ date: TODAY, highlights: [{ holiday_id: 3, name: 'Midsummer Day' }] }],
      },
    ),
    'one day, scheduled and logged': chart(getDays(0, 1, () => ({ values: [37, 21] }))),
    'one outlier': chart(getDays(-14, 28, (day) => ({ value: day === 9 ? 5200 : 8 }))),
    'all zero': chart(getDays(-14, 28, () => ({ value: 0 }))),
    nothing: chart([]),
  },
} satisfies Entry;
