import { useEffect } from 'react';
import { useStore } from 'react-redux';
import type { ScheduleReduxState } from '../../../selectors/dunavo';
import { useScheduleContext } from '../../ScheduleContext';
import { subscribeCellsToStoreChanges } from './subscribeCellsToStoreChanges';

/** Keeps the schedule's cells up to date with the store; new cells are filled from the start. */
export const useCellDataLoadEffect = (): void => {
  const store = useStore<ScheduleReduxState>();
  const { cells, dispatch } = useScheduleContext().cellsWrapper;

  // biome-ignore lint/correctness/useExhaustiveDependencies: other cells hold nothing yet
  useEffect(() => subscribeCellsToStoreChanges(store, dispatch), [store, dispatch, cells]);
};
