import { addDaysToDateText } from '@/libs/dates/dateText';
import { getTodaysDate } from '@/libs/dates/getTodaysDate';
import { PURPLE, TEAL } from '../constants';
import type { Datapoint } from './LineChartProps';

export type ChartLine = {
  /** Its place among the `values` of a day; without it the line follows `value`. */
  index?: number;
  covers: (datapoint: Datapoint) => boolean;
  color: string;
  circleColor: string;
  /** In pixels. */
  width: number;
};

type LinesOptions = { count: number; forecast?: boolean; color?: string };

const getForecastLines = (color: string = TEAL): ChartLine[] => {
  const yesterday = addDaysToDateText(getTodaysDate(), -1);
  return [
    { covers: ({ key }) => key <= yesterday, color: PURPLE, circleColor: PURPLE, width: 4 },
    { covers: ({ key }) => key >= yesterday, color: TEAL, circleColor: color, width: 2 },
  ];
};

/** In the order of drawing; the circles of each group lie on top of all its lines. */
export const getLineGroups = ({ count, forecast, color }: LinesOptions): ChartLine[][] => {
  if (forecast) return [getForecastLines(color)];
  return Array.from({ length: count }, (_, index) => {
    const lineColor = color ?? (index === 1 ? PURPLE : TEAL);
    return [{ index, covers: () => true, color: lineColor, circleColor: lineColor, width: 2 }];
  });
};
