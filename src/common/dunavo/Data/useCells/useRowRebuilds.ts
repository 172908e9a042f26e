import { useEffect, useRef } from 'react';
import type { RowId } from '../../types/cell';
import type { CellsDispatch } from '../../types/reducer';
import type { RowMetas } from '../rowMetas/RowMetas';

/** Rebuilds both rows of each person whose meta has come, changed or gone. */
export const useRowRebuilds = (rowMetas: RowMetas, dispatch: CellsDispatch): void => {
  const versions = useRef(new Map<RowId, number>());

  useEffect(() => {
    const former = versions.current;
    const current = new Map<RowId, number>();
    rowMetas.forEach((meta, rowId) => {
      if ('version' in meta) current.set(rowId, meta.version);
    });
    versions.current = current;

    const changed = [...new Set([...former.keys(), ...current.keys()])].filter(
      (rowId) => former.get(rowId) !== current.get(rowId),
    );
    if (changed.length === 0) return;
    const logTimeRows = changed.map((rowId) => rowId.replace('person-', 'logged_time-'));
    dispatch({ type: 'REBUILD_ROWS', rowIds: [...changed, ...logTimeRows] });
  }, [rowMetas, dispatch]);
};
