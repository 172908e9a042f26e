import { useEffect, useState } from 'react';
import type { DatesSettings } from '@/libs/dates/DatesManager';
import type { WorkHoursPattern } from '../util/getTimeBasedWorkHours';
import { RowMetas } from './rowMetas/RowMetas';
import { type RowPerson, updateRowMetas } from './rowMetas/updateRowMetas';

/** One meta for each person; another container when one that is in use has changed. */
export const useRowMetas = (
  { mondayStart, leftHiddenDays, rightHiddenDays }: DatesSettings,
  user: WorkHoursPattern,
  allPeople: Readonly<Record<string, RowPerson>>,
): RowMetas => {
  const update = (metas: RowMetas) =>
    updateRowMetas(metas, allPeople, { mondayStart, leftHiddenDays, rightHiddenDays, user });
  const [rowMetas, setRowMetas] = useState(() => {
    const metas = new RowMetas();
    update(metas);
    return metas;
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: all that the metas are made of
  useEffect(() => {
    // The cells learn of the changes at once.
    if (update(rowMetas)) setRowMetas(rowMetas.share());
  }, [allPeople, user, mondayStart, leftHiddenDays, rightHiddenDays]);

  return rowMetas;
};
