import { useEffect, useState } from 'react';
import type { SortDirection } from '@/libs/types/userPreferences';
import type { SortStore } from './AccordionTableData';

/** The column that the rows are sorted by, and which way; kept in the store if there is one. */
export const useSort = (store?: SortStore) => {
  const [stored] = useState(() => store?.get());
  const [sortCol, setSortCol] = useState(stored?.col ?? 0);
  const [sortDir, setSortDir] = useState<SortDirection>(stored?.dir ?? 'asc');

  useEffect(() => {
    if (!store) return;
    const { col, dir } = store.get() ?? {};
    if (col !== sortCol || dir !== sortDir) store.set(sortCol, sortDir);
  }, [store, sortCol, sortDir]);

  return { sortCol, setSortCol, sortDir, setSortDir };
};
