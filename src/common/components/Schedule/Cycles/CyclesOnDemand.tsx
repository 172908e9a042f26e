import { lazy, Suspense } from 'react';
import { useIsNarrowWindow } from '../hooks/useIsNarrowWindow';
import { NARROW_SIDE_COLUMN_WIDTH } from '../styles/layout';
import type { CyclesProps } from './Cycles';

const Cycles = lazy(async () => ({ default: (await import('./Cycles')).Cycles }));

/** Few companies have cycles: nobody else loads their band. */
export const CyclesOnDemand = (props: CyclesProps) => {
  const narrowBoundary = useIsNarrowWindow() ? NARROW_SIDE_COLUMN_WIDTH : undefined;
  return (
    <Suspense>
      <Cycles leftStickyBoundary={narrowBoundary} {...props} />
    </Suspense>
  );
};
