import type { Datapoint } from './LineChartProps';

/** The position of the point that is nearest in time; halfway it is the earlier one. */
export const getNearestIndex = (points: readonly Datapoint[], time: number) => {
  const distances = points.map(({ date }) => Math.abs(Number(date) - time));
  return distances.indexOf(Math.min(...distances));
};
