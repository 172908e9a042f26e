import { addDays, startOfDay } from 'date-fns';
import type { GenericLiveUpdate } from '@/libs/types/liveUpdate';
import type { Company } from '../company/company';
import { findRow, putRow } from '../company/rows';
import { changeUpdate } from '../live/activity';
import type { LiveChannel } from '../live/liveChannel';
import { pushTimerEvent } from '../routes/timerEvents';
import { bookMinutes, minutesOfTimer } from './hours';

const THE_SERVICE = { account_id: 0, name: '' };

/** No timer runs past midnight: the service ends it there and tells every page. */
export const endLongRunningTimers = (company: Company, live: LiveChannel) => {
  const midnight = startOfDay(Date.now()).getTime();
  const push = (update: GenericLiveUpdate) => live.push(company.company_id, update);

  for (const timer of company.timers) {
    if (!timer.active || timer.start_timestamp >= midnight) continue;
    const ended = putRow(company.timers, '_id', {
      ...timer,
      active: false,
      long_running: true,
      end_timestamp: startOfDay(addDays(timer.start_timestamp, 1)).getTime(),
    });
    pushTimerEvent({ push }, { type: 'flag-long-running', payload: ended });

    const before = findRow(company.loggedTimes, 'logged_time_id', timer.external_meta?.id);
    if (!before) continue;
    const after = bookMinutes(company, before, minutesOfTimer(ended));
    const id = before.logged_time_id;
    push(changeUpdate({ entity: 'logged_time', id, before, after }, THE_SERVICE));
  }
};
