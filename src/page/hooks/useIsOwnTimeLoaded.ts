import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import { useTimerAppSelectorStrict } from '../store';

/** Whether the logged time of the week on show is there, in the view of one's own time. */
export const useIsOwnTimeLoaded = (): boolean => {
  const { logMyTimeView, suvPersonId, suvWeek, dates } = useScheduleContext();
  const week = `${suvPersonId}:${dates.fromNum(7 * suvWeek)}`;
  return useTimerAppSelectorStrict(
    ({ loggedTimes }) => !logMyTimeView || !suvPersonId || week in loggedTimes.fetchedLoggedTime,
  );
};
