/*
 * Draws a single button once the company and this week's records have been loaded, and nothing
 * before that. It shows what the page costs without the day's own drawing, while the requests and
 * the loaded code stay the same.
 */
import { useEffect, useState } from 'react';
import { fetchLoggedTime } from '@/common/actions/loggedTimes/loadLoggedTimes';
import { fetchTasksWithDates } from '@/common/actions/tasks/loadTasks';
import { fetchTimeoffsWithDates } from '@/common/actions/timeoffs/loadTimeoffs';
import { getUser } from '@/common/selectors/currentUser/getUser';
import { datesCreator } from '@/libs/dates/datesCreator';
import { formatToTavroDate } from '@/libs/dates/dateText';
import { loadCompany } from '@/page/routes/Timeline/loadCompany';
import { Timeline as Day } from '@/page/routes/Timeline/Timeline';
import { useTimerAppStoreStrict } from '@/page/store/storeAccess';

/** Never; but the day's code is loaded with the rest of the stack. */
const isDayWanted = location.hash === '#day';

/** Stands where the day would: asks the service for the same, and draws one button. */
export const Timeline = () => {
  const [isLoaded, setIsLoaded] = useState(false);
  const [isPressed, setIsPressed] = useState(false);
  const { dispatch, getState } = useTimerAppStoreStrict();
  useEffect(() => {
    const load = async () => {
      // Has to finish first, because the logged time below is asked for with the user's id from
      // the state.
      await dispatch(loadCompany());
      const dates = datesCreator();
      // Takes the week that today lies in; `start` is its day 0 and `end` six days later, so seven
      // days are loaded.
      const [week] = dates.toDescriptor(formatToTavroDate(new Date()));
      const start = dates.fromDescriptor(week, 0);
      const end = dates.addDays(start, 6);
      // The three requests run side by side. If one is rejected, `setIsLoaded` is not reached and
      // the button never appears.
      await Promise.all([
        dispatch(fetchTasksWithDates(start, end)),
        dispatch(fetchLoggedTime(getUser(getState()).people_id ?? null, start, end)),
        dispatch(fetchTimeoffsWithDates(start, end)),
      ]);
      setIsLoaded(true);
    };
    void load();
  }, [dispatch, getState]);

  if (!isLoaded) return null;
  // Decided only in the browser, so the bundler cannot drop the import of the day.
  if (isDayWanted) return <Day />;
  return (
    <button type="button" id="empty" onClick={() => setIsPressed(!isPressed)}>
      {isPressed ? 'Timer is running...' : 'Start timer'}
    </button>
  );
};
