import { useEffect, useMemo, useState } from 'react';
import { fastObjectSpread } from '../../../lib/fast-object-spread';
import type { CellStore, HeightTable } from '../../types/engine';

/** Another copy of the height table for each change of it. */
export const useCellsHeights = (cells: CellStore): HeightTable => {
  const { _heights } = cells;
  const [stamp, setStamp] = useState(cells._heightsUpdatedAt);

  useEffect(() => {
    let isMounted = true;
    setStamp(cells._heightsUpdatedAt);
    const unsubscribe = cells._subscribeToHeightsUpdate((nextStamp) => {
      // A cell that is read while rendering tells its height then, when no state may be set.
      queueMicrotask(() => {
        if (isMounted) setStamp(nextStamp);
      });
    });
    return () => {
      isMounted = false;
      unsubscribe();
    };
  }, [cells]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the table is changed in place
  return useMemo(() => fastObjectSpread(_heights), [_heights, stamp]);
};
