import { useEffect } from 'react';
import { useStore } from 'react-redux';
import type { ScheduleReduxState } from '../../../selectors/dunavo';
import { useScheduleContext } from '../../ScheduleContext';
import { type ReadableStore, subscribeCellsToStoreChanges } from './subscribeCellsToStoreChanges';

/** New cells hold nothing yet, and the next change of the store may be long in coming. */
const withFirstChange = ({ getState, subscribe }: ReadableStore): ReadableStore => ({
  getState,
  subscribe(listener) {
    listener();
    return subscribe(listener);
  },
});

/** Keeps the schedule's cells up to date with the store. */
export const useCellDataLoadEffect = (): void => {
  const store = useStore<ScheduleReduxState>();
  const { cells, dispatch } = useScheduleContext().cellsWrapper;

  // biome-ignore lint/correctness/useExhaustiveDependencies: other cells begin anew
  useEffect(
    () => subscribeCellsToStoreChanges(withFirstChange(store), dispatch),
    [store, dispatch, cells],
  );
};
