import { useLayoutEffect, useRef } from 'react';
import type { CellsEngine, EngineSettings } from './createCellsEngine';

/**
 * Another week start moves every record to other cells, and time tracking gives them further ones,
 * so that the engine begins anew; hidden days only change how the cells look.
 */
export const useCalendarChanges = (
  { dispatch, reset }: CellsEngine,
  { dates, hasTimeTracking }: EngineSettings,
): void => {
  const last = useRef({ dates, hasTimeTracking });

  useLayoutEffect(() => {
    const former = last.current;
    last.current = { dates, hasTimeTracking };
    const isRenewed =
      former.hasTimeTracking !== hasTimeTracking ||
      former.dates.serialize().mondayStart !== dates.serialize().mondayStart;
    if (isRenewed) reset();
    else if (former.dates !== dates) dispatch({ type: 'REBUILD_ALL_CELLS' });
  }, [dates, hasTimeTracking, dispatch, reset]);
};
