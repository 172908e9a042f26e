import type { Datapoint } from './LineChartProps';

/** NaN for whatever tells no number. */
const toAmount = (value: unknown) =>
  value === null || value === undefined || value === '' ? Number.NaN : Number(value);

/** The height of the day on one of the lines; NaN where it has none. */
export const getAmount = ({ value, values }: Datapoint, line?: number) =>
  toAmount(values && line !== undefined ? values[line] : value);

/** All numbers of the day. */
export const getAmounts = ({ value, values }: Datapoint) =>
  (values ?? [value]).map(toAmount).filter((amount) => !Number.isNaN(amount));
