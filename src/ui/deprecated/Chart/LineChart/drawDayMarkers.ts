/*
 * Places a marker beneath the plot for each highlighted day and returns what `addDayMarkers` makes
 * of them. A marker is as wide as the distance between two days and centred on its own.
 */
import type { ScaleLinear } from 'd3-scale';
import { differenceInCalendarDays } from 'date-fns';
import { toLocalDay } from '@/libs/dates/dateRanges';
import { parseTavroDate } from '@/libs/dates/dateText';
import { addDayMarkers } from '../addDayMarkers';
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
  // Counts the steps between the days, not the days: four days make three steps, so 300 px give
  // markers of 100. Without a step the division is by 1 and the marker takes the full width.
  const days = differenceInCalendarDays(parseTavroDate(last), parseTavroDate(first));
  const width = plotWidth / (days || 1);

  const markers = highlights
    .map((day) => ({ ...day, midnight: toLocalDay(day.date) }))
    // A single day fills the axis, which has no place for any other.
    .filter(({ midnight }) => days > 0 || Number(midnight) === Number(parseTavroDate(first)))
    .map(({ midnight, highlights: ofDay }) => ({
      x: x(midnight) - width / 2,
      y: MARKERS_TOP,
      width,
      highlights: ofDay,
    }));
  return addDayMarkers(plot, markers);
};
