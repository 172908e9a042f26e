import { startOfDay } from 'date-fns';
import type { Company } from '../company/company';
import { findRow, putRow } from '../company/rows';
import { makeActivity } from '../live/activity';
import type { LiveChannel } from '../live/liveChannel';
import { pushTimerEvent } from '../routes/timerEvents';
import { hoursOf, minutesBetween, minutesOf } from './hours';

/** No timer runs past midnight: the service ends it there and tells every page. */
export const endLongRunningTimers = (company: Company, live: LiveChannel) => {
  const midnight = startOfDay(Date.now()).getTime();
  const push = (update: object) => live.push(company.company_id, { ...update });

  for (const timer of company.timers) {
    if (!timer.active || timer.start_timestamp >= midnight) continue;
    const end = startOfDay(timer.start_timestamp);
    end.setDate(end.getDate() + 1);
    const ended = putRow(company.timers, '_id', {
      ...timer,
      active: false,
      long_running: true,
      end_timestamp: end.getTime(),
    });
    pushTimerEvent({ push }, 'flag-long-running', ended);

    const before = findRow(company.loggedTimes, 'logged_time_id', timer.external_meta?.id);
    if (!before) continue;
    const minutes = minutesBetween(timer.start_timestamp, end.getTime());
    const after = putRow(company.loggedTimes, 'logged_time_id', {
      ...before,
      hours: hoursOf(minutesOf(before.hours) + minutes),
    });
    const change = { entity: 'logged_time' as const, id: before.logged_time_id, before, after };
    const af_item = makeActivity(change, { account_id: 0, name: '' });
    push({ notification: { type: 'logged_time', action: 'update', af_item } });
  }
};
