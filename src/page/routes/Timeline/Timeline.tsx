import { useCallback, useEffect, useRef, useState } from 'react';
import { useLocation } from 'react-router';
import { ScheduleContextProvider } from '@/common/dunavo/ScheduleContextProvider';
import { getUser } from '@/common/selectors/currentUser/getUser';
import { getLockPeriodDates } from '@/common/selectors/lockLoggedTime';
import { getPeopleMap } from '@/common/selectors/people/people';
import { TimerSchedule } from '../../components/TimerSchedule';
import { useAuth } from '../../contexts/auth/AuthContext';
import { loadQuietly } from '../../lib/connection';
import { retryLoad } from '../../lib/persistLoad';
import { useTimerAppSelectorStrict, useTimerAppStoreStrict } from '../../store/storeAccess';
import { isCompanyLoaded, loadCompany, loadMissing } from './loadCompany';

/** Ends with the lists of the selected company; what the service refuses follows later. */
const useCompanyLoad = () => {
  const companyId = useAuth()?.account?.company.company_id;
  const { dispatch, getState } = useTimerAppStoreStrict();
  const waiting = useRef(new AbortController());

  const load = useCallback(async () => {
    waiting.current.abort();
    if (!companyId) return;
    waiting.current = new AbortController();
    const { signal } = waiting.current;
    await loadQuietly(() => dispatch(loadCompany()));
    if (!isCompanyLoaded(getState())) void retryLoad(() => dispatch(loadMissing()), signal);
  }, [companyId, dispatch, getState]);

  useEffect(() => () => waiting.current.abort(), []);
  return load;
};

/** Mounted once the lists are there, so that no list on its way is searched again for each other. */
const LoadedTimeline = ({ reload }: { reload: () => Promise<void> }) => {
  const user = useTimerAppSelectorStrict(getUser);
  const people = useTimerAppSelectorStrict(getPeopleMap);
  const lockPeriodDates = useTimerAppSelectorStrict(getLockPeriodDates);
  const location = useLocation();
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
      <TimerSchedule reload={reload} />
    </ScheduleContextProvider>
  );
};

/** The day of whoever is signed in. */
export const Timeline = () => {
  const [isLoaded, setIsLoaded] = useState(false);
  const load = useCompanyLoad();
  useEffect(() => {
    void load().then(() => setIsLoaded(true));
  }, [load]);

  return isLoaded && <LoadedTimeline reload={load} />;
};
