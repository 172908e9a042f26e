import { useEffect } from 'react';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import { persistLoad } from '../../lib/persistLoad';
import { loadOneOffsOf } from '../../store/liveUpdates/weekLoads';
import { useTimerAppDispatchStrict } from '../../store/storeAccess';

/** Loads the extra work days of each week that is shown: planned work stands on them. */
export const ShownOneOffs = () => {
  const { dates, suvWeek } = useScheduleContext();
  const dispatch = useTimerAppDispatchStrict();
  const start = dates.fromNum(7 * suvWeek);
  const end = dates.fromNum(7 * suvWeek + 6);

  useEffect(() => {
    const leaving = new AbortController();
    void persistLoad(() => dispatch(loadOneOffsOf(start, end)), leaving.signal);
    return () => leaving.abort();
  }, [dispatch, start, end]);

  return null;
};
