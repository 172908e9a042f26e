/*
 * Keeps one dates manager per week start and pair of hidden-day counts, asking the cached creator
 * again only when a value changes.
 */
import { useMemo } from 'react';
import type { DatesManager } from '@/libs/dates/DatesManager';
import { datesCreatorWithGlobalCache } from '@/libs/dates/datesCreatorWithGlobalCache';

export const useDates = (
  mondayStart: boolean,
  leftHiddenDays: number,
  rightHiddenDays: number,
): DatesManager =>
  useMemo(
    () => datesCreatorWithGlobalCache({ mondayStart, leftHiddenDays, rightHiddenDays }),
    [mondayStart, leftHiddenDays, rightHiddenDays],
  );
