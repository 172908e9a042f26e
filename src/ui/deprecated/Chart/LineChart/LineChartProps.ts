import type { ComponentType } from 'react';
import type { DefaultTheme } from 'styled-components';
import type { DateText } from '@/libs/types/dateText';
import type { Highlight } from '../../DayMarkers/highlight';
import type { Unit } from '../constants';

type Amount = number | string | null | undefined;

/** What is told of one day. */
export type Datapoint = {
  /** The day's local midnight. */
  date: Date;
  key: DateText;
  value?: Amount;
  /** One for each line; they stand in place of `value`. */
  values?: readonly Amount[];
  /** Whatever else the tooltip tells. */
  [field: string]: unknown;
};

export type DayHighlights = { date: Date | DateText; highlights: readonly Highlight[] };

export type LineChartData = {
  /** One for each day, in their order; without them nothing is drawn. */
  datapoints?: readonly Datapoint[];
  xTickFormat: (day: Date) => string;
  /** At least 1. */
  xMaxTicks: number;
  yTickFormat: (value: number) => string;
  PointTooltip: ComponentType<{ data: Datapoint }>;
  referenceLine?: { value: number | string; text: string } | null;
};

export type LineChartProps = {
  data: LineChartData;
  unit: Unit;
  /** 0 is Sunday. */
  weekStart?: number;
  /** Draws what is past and what is to come as two lines that meet yesterday. */
  forecast?: boolean;
  /** Of all lines and circles; in a forecast, of the circles to come. */
  color?: string;
  highlights: readonly DayHighlights[];
  /** In pixels, of the whole drawing. */
  width: number;
  theme?: DefaultTheme;
};
