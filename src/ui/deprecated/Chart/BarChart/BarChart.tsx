import { useLayoutEffect, useRef } from 'react';
import { BarChartContainer } from './BarChartContainer';
import type { BarChartProps } from './BarChartProps';
import { drawBarChart } from './drawBarChart';

export type { BarChartProps, DateRecord } from './BarChartProps';
export { formatTickDate } from './formatTickDate';
export { getTimeoffHours } from './getTimeoffHours';

/** Hours by day, week or month. Drawn once: for other data, mount it anew under another key. */
const BarChart = (props: BarChartProps) => {
  const container = useRef<HTMLDivElement>(null);
  const firstProps = useRef(props);

  useLayoutEffect(
    () => (container.current ? drawBarChart(container.current, firstProps.current) : undefined),
    [],
  );

  return <BarChartContainer ref={container} />;
};

export default BarChart;
