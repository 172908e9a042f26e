import { useEffect } from 'react';
import type { CellsDispatch } from '../../types/reducer';
import type { RowMetas } from '../rowMetas/RowMetas';

/** Rebuilds both rows of each person whose meta has come, changed or gone. */
export const useRowRebuilds = (rowMetas: RowMetas, dispatch: CellsDispatch): void => {
  useEffect(() => {
    const changed = rowMetas.takeChangedRows();
    if (changed.length === 0) return;
    const logTimeRows = changed.map((rowId) => rowId.replace('person-', 'logged_time-'));
    dispatch({ type: 'REBUILD_ROWS', rowIds: [...changed, ...logTimeRows] });
  }, [rowMetas, dispatch]);
};
