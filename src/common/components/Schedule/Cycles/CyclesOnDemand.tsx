import { lazy, Suspense } from 'react';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import { useSideColumnWidth } from '../hooks/useSideColumnWidth';
import type { CyclesProps } from './Cycles';

const Cycles = lazy(async () => ({ default: (await import('./Cycles')).Cycles }));

/** Few companies have cycles: nobody else loads their band. */
export const CyclesOnDemand = (props: CyclesProps) => {
  const sideColumnWidth = useSideColumnWidth(useScheduleContext().singleUserView);
  return (
    <Suspense>
      <Cycles leftStickyBoundary={sideColumnWidth} {...props} />
    </Suspense>
  );
};
