import { isTimerOf } from '@/common/selectors/timer';
import type { Company } from '../../dev/service/company/company';
import { minutesOf } from '../../dev/service/timers/hours';
import { SAMS_ID } from './makeWork';
import type { Day } from './readDay';

const SAMS_ACCOUNT = 100 + SAMS_ID;

/** What the service has of Sam's day, in the day's own words. */
export const getServiceSums = ({ loggedTimes, timers }: Company, today: string) => {
  const logged = loggedTimes.filter(
    ({ people_id, date }) => people_id === SAMS_ID && date === today,
  );
  const minutes = logged.reduce((sum, { hours }) => sum + minutesOf(hours), 0);
  const clock = [minutes / 60, minutes % 60].map((part) => `${Math.floor(part)}`.padStart(2, '0'));
  return {
    logged: `${clock.join(':')}h logged`,
    running: timers.filter((timer) => timer.active && isTimerOf(SAMS_ACCOUNT, timer)).length,
  };
};

export const NOTHING = { logged: '00:00h logged', running: 0 };

/** A timer counts as running where it can be stopped. */
export const getShownSums = ({ logged, cards }: Day) => ({
  logged,
  running: cards.filter((card) => card.includes('[Stop timer]')).length,
});
