import type { LoggedTimeLock, LoggedTimeLockPeriod } from '@/libs/types/loggedTimeLock';
import { getField, isRecord } from '@/libs/utils/records';
import { logWarning } from '../../lib/logFailure';

const NO_LOCK: LoggedTimeLock = { active: 0, interval: 1, frequency: 'week', calendar: [] };

/** One that can't be read leaves the others as they are. */
const isPeriod = (period: unknown): period is LoggedTimeLockPeriod =>
  isRecord(period) &&
  ['triggerDate', 'endDate'].every((field) => typeof (period[field] ?? '') === 'string');

/** The lock that the service answered; none where it can't be read. */
export const readLock = (answer: unknown): LoggedTimeLock => {
  const calendar = getField(answer, 'calendar') ?? [];
  if (!isRecord(answer) || !Array.isArray(calendar)) {
    logWarning("The lock of logged time can't be read");
    return NO_LOCK;
  }
  // Numbers may come as texts.
  const active = Number(answer.active) ? 1 : 0;
  return { ...NO_LOCK, ...answer, active, calendar: calendar.filter(isPeriod) };
};
