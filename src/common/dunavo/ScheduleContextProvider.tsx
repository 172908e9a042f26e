/*
 * Puts a schedule's state together in a fixed order: the view comes first, the rows are made from
 * it, and the cells from both. Everything is then handed down as one context value.
 */
import { type ReactNode, useEffect } from 'react';
import type { RowPerson } from './Data/rowMetas/updateRowMetas';
import { useCells } from './Data/useCells/useCells';
import { useRowMetas } from './Data/useRowMetas';
import { ScheduleContext } from './ScheduleContext';
import { useSameRecord } from './util/useSameRecord';
import { type ScheduleViewProps, useScheduleView } from './view/useScheduleView';

type ProviderProps = ScheduleViewProps & {
  allPeople: Readonly<Record<string, RowPerson>>;
  children?: ReactNode;
};

/** Holds one schedule screen: how it looks, whose rows it has, and their cells. */
export const ScheduleContextProvider = ({ allPeople, children, ...props }: ProviderProps) => {
  const { view, preferredHourHeight } = useScheduleView(props);
  const rowMetas = useRowMetas(view, props.user, allPeople);
  const cellsWrapper = useCells(view, rowMetas, window.innerWidth);

  const { dispatch, cells } = cellsWrapper;
  const { singleUserView, logMyTimeView } = view;
  // biome-ignore lint/correctness/useExhaustiveDependencies: items have another least height then
  useEffect(() => {
    // Also runs after the first render, not just when one of the three values changes.
    dispatch({ type: 'REBUILD_ALL_CELLS' });
  }, [preferredHourHeight, singleUserView, logMyTimeView]);

  // The cells keep their identity when they change, so only their time stamp can tell that a new
  // value is due.
  const value = useSameRecord({ ...view, rowMetas, cellsWrapper }, cells._lastUpdatedAt);
  return <ScheduleContext value={value}>{children}</ScheduleContext>;
};
