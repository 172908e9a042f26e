import type { Datapoint } from './LineChartProps';

/** NaN for whatever tells no number. */
const toAmount = (value: unknown) =>
  value === null || value === undefined || value === '' ? Number.NaN : Number(value);

/** The height of the day on one of the lines; NaN where it has none. */
export const getAmount = ({ value, values }: Datapoint, line?: number) =>
  toAmount(values && line !== undefined ? values[line] : value);

/** The largest of them; NaN without any. */
export const getLargest = (amounts: readonly number[]) => {
  const numbers = amounts.filter((amount) => !Number.isNaN(amount));
  return numbers.length > 0 ? Math.max(...numbers) : Number.NaN;
};

/** The highest of the day's points. */
export const getMaximum = ({ value, values }: Datapoint) =>
  values ? getLargest(values.map(toAmount)) : toAmount(value);
