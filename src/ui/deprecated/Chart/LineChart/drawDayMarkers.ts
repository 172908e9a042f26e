import type { ScaleLinear } from 'd3-scale';
import { differenceInCalendarDays } from 'date-fns';
import { toLocalDay } from '@/libs/dates/dateRanges';
import { parseTavroDate } from '@/libs/dates/dateText';
import { addDayMarker } from '../addDayMarker';
import type { Drawing } from '../patterns';
import type { Datapoint, DayHighlights } from './LineChartProps';
import { MARKERS_TOP } from './plotSize';

type DayMarkersOptions = {
  x: ScaleLinear<number, number>;
  datapoints: readonly Datapoint[];
  highlights: readonly DayHighlights[];
  plotWidth: number;
};

export const drawDayMarkers = (plot: Drawing, options: DayMarkersOptions) => {
  const { x, datapoints, highlights, plotWidth } = options;
  const [first = '', last = ''] = [datapoints[0]?.key, datapoints.at(-1)?.key];
  const days = differenceInCalendarDays(parseTavroDate(last), parseTavroDate(first));
  const width = plotWidth / (days || 1);

  for (const { date, highlights: ofDay } of highlights) {
    const midnight = toLocalDay(date);
    // A single day fills the axis, which has no place for any other.
    if (days === 0 && Number(midnight) !== Number(parseTavroDate(first))) continue;
    addDayMarker(plot, { x: x(midnight) - width / 2, y: MARKERS_TOP, width, highlights: ofDay });
  }
};
