import { useCallback, useEffect, useState } from 'react';
import { useLocation } from 'react-router';
import { ScheduleContextProvider } from '@/common/dunavo/ScheduleContextProvider';
import { delay } from '@/common/lib/promise';
import { getUser } from '@/common/selectors/currentUser/getUser';
import { getLockPeriodDates } from '@/common/selectors/lockLoggedTime';
import { getPeopleMapRaw } from '@/common/selectors/people/peopleSlice';
import { todayManager } from '@/libs/dates/todayManager';
import { TimerSchedule } from '../../components/TimerSchedule';
import { StartNotice } from '../../components/TimerSchedule/ConnectionNotice';
import { useAuth } from '../../contexts/auth/AuthContext';
import { LATE } from '../../lib/persistLoad';
import { catchUp } from '../../store/liveUpdates/catchUp';
import { useTimerAppSelectorStrict, useTimerAppStoreStrict } from '../../store/storeAccess';
import { loadCompany } from './loadCompany';
import { ShownOneOffs } from './ShownOneOffs';

/** Whether the lists of the selected company are there; what the service doesn't give follows later. */
const useCompanyLoad = (): boolean => {
  const companyId = useAuth()?.account?.company.company_id;
  const { dispatch } = useTimerAppStoreStrict();
  const [isLoaded, setIsLoaded] = useState(false);

  useEffect(() => {
    const leaving = new AbortController();
    const load = async () => {
      // A list that doesn't come keeps nobody from the others, nor from the menu.
      if (companyId) await Promise.race([dispatch(loadCompany(leaving.signal)), delay(LATE)]);
      // The sign-in screen may have been open since yesterday.
      todayManager.updateToday();
      setIsLoaded(true);
    };
    void load();
    return () => leaving.abort();
  }, [companyId, dispatch]);

  return isLoaded;
};

/** Mounted once the lists are there, so that no list on its way is searched again for each other. */
const LoadedTimeline = () => {
  const { dispatch } = useTimerAppStoreStrict();
  const user = useTimerAppSelectorStrict(getUser);
  const people = useTimerAppSelectorStrict(getPeopleMapRaw);
  const lockPeriodDates = useTimerAppSelectorStrict(getLockPeriodDates);
  const location = useLocation();
  const reload = useCallback(() => dispatch(catchUp()), [dispatch]);
  return (
    <ScheduleContextProvider
      isLogTimeView
      singleDayView
      user={user}
      allPeople={people}
      location={location}
      isSidebarOpen={false}
      isSharedLink={false}
      lockPeriodDates={lockPeriodDates}
    >
      <ShownOneOffs />
      <TimerSchedule reload={reload} />
    </ScheduleContextProvider>
  );
};

/** The day of whoever is signed in. */
export const Timeline = () => (useCompanyLoad() ? <LoadedTimeline /> : <StartNotice />);
