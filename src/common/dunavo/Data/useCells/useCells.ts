import { useEffect, useMemo, useState, useSyncExternalStore } from 'react';
import type { CellsWrapper } from '../../types/reducer';
import { useSameRecord } from '../../util/useSameRecord';
import { getNumVisibleWeeks } from '../../view/getNumVisibleWeeks';
import type { RowMetas } from '../rowMetas/RowMetas';
import { createCellsEngine, type EngineSettings } from './createCellsEngine';
import { useCalendarChanges } from './useCalendarChanges';
import { useRowRebuilds } from './useRowRebuilds';

type View = Omit<EngineSettings, 'rowMetas'> & { numDays: number; dayWidth: number };

/** Owns one cell engine. Its store changes in place: follow `cells._lastUpdatedAt`. */
export const useCells = (view: View, rowMetas: RowMetas, containerWidth: number): CellsWrapper => {
  const numVisibleWeeks = view.numVisibleWeeks || getNumVisibleWeeks(view, containerWidth);
  const settings = useSameRecord<EngineSettings>({
    dates: view.dates,
    rowMetas,
    leftHiddenDays: view.leftHiddenDays,
    rightHiddenDays: view.rightHiddenDays,
    numVisibleWeeks,
    hourHeight: view.hourHeight,
    singleUserView: view.singleUserView,
    suvSingleDay: view.suvSingleDay,
    logTimeView: view.logTimeView,
    logMyTimeView: view.logMyTimeView,
    timeIncrementUnit: view.timeIncrementUnit,
    lockPeriodDates: view.lockPeriodDates,
    hasTimeTracking: view.hasTimeTracking,
  });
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

  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever draws rows reads other blocks then
  return useMemo(
    () => ({ cells, changes, dispatch, reset }),
    [cells, changes, dispatch, reset, numVisibleWeeks],
  );
};
