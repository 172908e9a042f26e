import { lazy, Suspense } from 'react';
import type { CyclesProps } from './Cycles';

const Cycles = lazy(async () => ({ default: (await import('./Cycles')).Cycles }));

/** Few companies have cycles: nobody else loads their band. */
export const CyclesOnDemand = (props: CyclesProps) => (
  <Suspense>
    <Cycles {...props} />
  </Suspense>
);
