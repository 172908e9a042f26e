import { useEffect, useRef } from 'react';
import { useCellDataLoadEffect } from '@/common/dunavo/Data/useCellsDataLoadEffect/useCellDataLoadEffect';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import { getLockPeriodDates } from '@/common/selectors/lockLoggedTime';
import { useTimerAppSelectorStrict } from '@/page/store/storeAccess';
import { useAuth } from '../../contexts/auth/AuthContext';
import { useLockTurnover } from '../../hooks/useLockTurnover';

/** Keeps the cells in line with the lock period, the company, the time range and the store. */
export const useCellsUpkeep = (resetFetchedRanges: () => void) => {
  const { cellsWrapper, setLockPeriodDates, timeRange } = useScheduleContext();
  const { cells, dispatch, reset } = cellsWrapper;

  useLockTurnover();
  const lockPeriodDates = useTimerAppSelectorStrict(getLockPeriodDates);
  useEffect(() => {
    setLockPeriodDates(lockPeriodDates);
    dispatch({ type: 'REBUILD_ALL_CELLS' });
  }, [lockPeriodDates, setLockPeriodDates, dispatch]);

  const companyId = useAuth()?.account?.company.company_id;
  const shownCompany = useRef(companyId);
  useEffect(() => {
    if (!companyId || companyId === shownCompany.current) return;
    shownCompany.current = companyId;
    reset();
    resetFetchedRanges();
  }, [companyId, reset, resetFetchedRanges]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: cells that begin anew have none
  useEffect(() => {
    const data = timeRange.disabled ? {} : { [timeRange.time_range_id]: timeRange };
    dispatch({ type: 'LOAD_DATA', dataType: 'timeRange', data });
  }, [timeRange, dispatch, cells]);

  useCellDataLoadEffect();
};
