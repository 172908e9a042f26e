/*
 * Checks which period counts as the latest locked and which comes next, at a fixed time so that
 * the result does not depend on the clock.
 */
import { expect, test } from 'vitest';
import type { LoggedTimeLock } from '@/libs/types/loggedTimeLock';
import { getLockPeriodDates } from './lockLoggedTime';

const time = new Date('2024-03-13T12:00').getTime();

const period = (triggerDate: string, endDate: string) => ({ triggerDate, endDate });
const PAST = period('2024-03-01', '2024-02-25');
const PAST_WITH_TIME = period('2024-03-13T11:59:00', '2024-03-03T00:00:00');
const FUTURE = period('2024-03-13T12:01:00', '2024-03-10');
const LATER = period('soon', '2024-03-17');

// The last locked period gives latest and the one after it gives next, cut to the day. In the
// final row none has locked yet, so the first period still counts as latest.
test.each<[LoggedTimeLock['active'], LoggedTimeLock['calendar'], string | null, string | null]>([
  [0, [PAST], null, null],
  [1, [], null, null],
  [1, [PAST, PAST_WITH_TIME], '2024-03-03', null],
  [1, [PAST, PAST_WITH_TIME, FUTURE], '2024-03-03', '2024-03-10'],
  [true, [FUTURE, LATER], '2024-03-10', '2024-03-17'],
])('with the lock %s and periods %o', (active, calendar, latest, next) => {
  const config = { active, calendar, interval: 1, frequency: 'week' };
  const lockLoggedTime = { loaded: true, isUpdating: false, updateComplete: false, config, time };
  expect(getLockPeriodDates({ lockLoggedTime })).toEqual({ latest, next });
});
