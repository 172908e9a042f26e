import { useCallback, useEffect, useRef } from 'react';
import { fetchLoggedTime } from '@/common/actions/loggedTimes/loadLoggedTimes';
import { fetchTasksWithDates } from '@/common/actions/tasks/loadTasks';
import { fetchTimeoffsWithDates } from '@/common/actions/timeoffs/loadTimeoffs';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import type { DateText } from '@/libs/types/dateText';
import type { TimerAppThunk } from '@/page/state/timerAppState';
import { noteWeekLoaded } from '../../lib/missingLoads';
import { markWhileLate, persistLoad, retryMissing } from '../../lib/persistLoad';
import { useTimerAppDispatchStrict } from '../../store/storeAccess';
import { untilInCells } from './untilInCells';

type Week = { personId: number | null; start: DateText; end: DateText };

/** Resolves with whether it's there: the loaders never reject, only the store tells of a failure. */
type Load = (week: Week) => TimerAppThunk<Promise<boolean>>;

const loadTasks: Load =
  ({ start, end }) =>
  async (dispatch, getState) => {
    const { taskError } = getState().tasks;
    await dispatch(fetchTasksWithDates(start, end));
    const { tasks } = getState();
    return Boolean(tasks.fullyHydrated) && tasks.taskError === taskError;
  };

const loadLoggedTime: Load =
  ({ personId, start, end }) =>
  async (dispatch, getState) => {
    await dispatch(fetchLoggedTime(personId, start, end));
    return !personId || `${personId}:${start}` in getState().loggedTimes.fetchedLoggedTime;
  };

const reloadLoggedTime: Load =
  ({ personId, start, end }) =>
  async (dispatch, getState) => {
    await dispatch(fetchLoggedTime(personId, start, end, true));
    return !personId || getState().loggedTimes.loadState !== 'LOAD_FAILED';
  };

const loadTimeoffs: Load =
  ({ start, end }) =>
  async (dispatch, getState) => {
    const { timeoffError } = getState().timeoffs;
    await dispatch(fetchTimeoffsWithDates(start, end));
    const { timeoffs } = getState();
    return timeoffs.fullyHydrated && timeoffs.timeoffError === timeoffError;
  };

/** Loads the week on show, however often that takes, and gives what loads its logged time again. */
export const useLoadShownWeek = () => {
  const { dates, suvWeek, suvPersonId: personId, logMyTimeView } = useScheduleContext();
  const dispatch = useTimerAppDispatchStrict();
  const start = dates.fromNum(7 * suvWeek);
  const end = dates.fromNum(7 * suvWeek + 6);
  const shown = useRef(new AbortController());

  const persist = useCallback(
    (...loads: Load[]) => {
      const week = { personId, start, end };
      const { signal } = shown.current;
      const loaded = Promise.all(
        loads.map((load) => persistLoad(() => dispatch(load(week)), signal, retryMissing)),
      );
      void markWhileLate(loaded, signal);
      return loaded;
    },
    [dispatch, personId, start, end],
  );

  useEffect(() => {
    if (!logMyTimeView) return undefined;
    const leaving = new AbortController();
    shown.current = leaving;
    const load = async () => {
      await persist(loadTasks, loadLoggedTime, loadTimeoffs);
      if (leaving.signal.aborted) return;
      await untilInCells();
      noteWeekLoaded(personId, start);
    };
    void load();
    return () => leaving.abort();
  }, [logMyTimeView, persist, personId, start]);

  return () => void persist(reloadLoggedTime);
};
