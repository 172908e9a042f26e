import { useEffect, useMemo, useState, useSyncExternalStore } from 'react';
import type { CellsWrapper } from '../../types/reducer';
import type { RowMetas } from '../rowMetas/RowMetas';
import { createCellsEngine, type EngineSettings } from './createCellsEngine';
import { getNumVisibleWeeks } from './getNumVisibleWeeks';
import { useCalendarChanges } from './useCalendarChanges';
import { useRowRebuilds } from './useRowRebuilds';

/** `numVisibleWeeks` may be 0. */
type View = Omit<EngineSettings, 'rowMetas'> & { numDays: number; dayWidth: number };

/** Owns one cell engine. Its store changes in place: follow `cells._lastUpdatedAt`. */
export const useCells = (view: View, rowMetas: RowMetas, containerWidth: number): CellsWrapper => {
  const {
    dates,
    leftHiddenDays,
    rightHiddenDays,
    hourHeight,
    singleUserView,
    suvSingleDay,
    logTimeView,
    logMyTimeView,
    timeIncrementUnit,
    lockPeriodDates,
    hasTimeTracking,
  } = view;
  const numVisibleWeeks = getNumVisibleWeeks(view, containerWidth);

  const settings = useMemo(
    (): EngineSettings => ({
      dates,
      rowMetas,
      leftHiddenDays,
      rightHiddenDays,
      numVisibleWeeks,
      hourHeight,
      singleUserView,
      suvSingleDay,
      logTimeView,
      logMyTimeView,
      timeIncrementUnit,
      lockPeriodDates,
      hasTimeTracking,
    }),
    [
      dates,
      rowMetas,
      leftHiddenDays,
      rightHiddenDays,
      numVisibleWeeks,
      hourHeight,
      singleUserView,
      suvSingleDay,
      logTimeView,
      logMyTimeView,
      timeIncrementUnit,
      lockPeriodDates,
      hasTimeTracking,
    ],
  );
  const [engine] = useState(() => createCellsEngine(settings));
  // While rendering, as whoever is rendered below reads cells already.
  engine.configure(settings);

  const { cells, changes } = useSyncExternalStore(engine.subscribe, engine.getState);
  const { dispatch, reset } = engine;

  useCalendarChanges(engine, settings);
  useRowRebuilds(rowMetas, dispatch);
  // biome-ignore lint/correctness/useExhaustiveDependencies: heights are those of whole blocks
  useEffect(() => {
    dispatch({ type: 'REBUILD_HEIGHTS' });
  }, [numVisibleWeeks, dispatch]);

  return useMemo(() => ({ cells, changes, dispatch, reset }), [cells, changes, dispatch, reset]);
};
