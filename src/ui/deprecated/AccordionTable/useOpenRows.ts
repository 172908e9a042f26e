/*
 * Keeps a map of which row keys are open and derives from it the map in force, whether some row
 * has children and whether all such rows are open. Both toggles write the map first and then tell
 * the listener.
 */
import { useCallback, useMemo, useState } from 'react';
import type { TableRow } from './AccordionTableData';
import { getRowOpenKey, hasChildren, isRowOpen, type OpenRows, type RowKey } from './openRows';

const NONE_OPEN: OpenRows = new Map();

/** Which rows show their children. The listener, who never changes, hears of each press. */
export const useOpenRows = (
  rows: readonly TableRow[],
  disableAccordion: boolean,
  onToggle: () => void,
) => {
  const [opened, setOpened] = useState(NONE_OPEN);
  const openRows = disableAccordion ? NONE_OPEN : opened;
  const isOpenable = useMemo(() => rows.some(hasChildren), [rows]);
  const isAllOpen = useMemo(
    () => rows.length > 0 && rows.every((row) => !hasChildren(row) || isRowOpen(row, openRows)),
    [rows, openRows],
  );

  const toggleOpen = useCallback(
    (rowKey: RowKey) => {
      const key = getRowOpenKey(rowKey);
      // A key not yet in the map reads as undefined, so its first press stores true, the second
      // false.
      setOpened((all) => new Map(all).set(key, !all.get(key)));
      onToggle();
    },
    [onToggle],
  );
  /** Rows within rows close, whichever way it goes. */
  const toggleAllOpen = () => {
    setOpened(isAllOpen ? NONE_OPEN : new Map(rows.map((row) => [getRowOpenKey(row), true])));
    onToggle();
  };

  return { openRows, isOpenable, isAllOpen, toggleOpen, toggleAllOpen };
};
