import { useEffect, useRef, useState } from 'react';
import type { DatesSettings } from '@/libs/dates/DatesManager';
import type { WorkHoursPattern } from '../util/getTimeBasedWorkHours';
import { RowMetas } from './rowMetas/RowMetas';
import { type RowPerson, updateRowMetas } from './rowMetas/updateRowMetas';

/** One meta for each person, empty at first; another container when one of them has changed. */
export const useRowMetas = (
  { mondayStart, leftHiddenDays, rightHiddenDays }: DatesSettings,
  user: WorkHoursPattern,
  allPeople: Readonly<Record<string, RowPerson>>,
): RowMetas => {
  const [rowMetas, setRowMetas] = useState(() => new RowMetas());
  // Another container alone is no reason to compare everybody again.
  const latest = useRef(rowMetas);

  useEffect(() => {
    const params = { mondayStart, leftHiddenDays, rightHiddenDays, user };
    // The cells hold the former container, and learn of the changes through it at once.
    if (!updateRowMetas(latest.current, allPeople, params)) return;
    latest.current = latest.current.clone();
    setRowMetas(latest.current);
  }, [allPeople, user, mondayStart, leftHiddenDays, rightHiddenDays]);

  return rowMetas;
};
