import type { ScheduleReduxState } from '../../../selectors/dunavo';
import type { CellsDispatch } from '../../types/reducer';

type Ranges = readonly number[];

export const handleSetFetchedRanges = (
  { schedule: { fetchedRanges } }: ScheduleReduxState,
  dispatch: CellsDispatch,
  last: Ranges | undefined,
): Ranges => {
  if (fetchedRanges !== last) dispatch({ type: 'SET_FETCHED_RANGES', fetchedRanges });
  return fetchedRanges;
};
