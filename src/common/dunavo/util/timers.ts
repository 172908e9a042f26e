import { getServiceTime } from '../../lib/timer/serviceClock';
import { type EntryTimer, isTimerOfEntity, type TimedEntity } from './timerEntries';

const isOnDayOf = (entity: TimedEntity, { external_meta }: EntryTimer): boolean =>
  external_meta?.loggedTime?.date === entity.date;

/** The entity's timers of its own day; `cellTimers.ts` has those of all days. */
export const getTimersForLoggedTime = <Item extends EntryTimer>(
  entity: TimedEntity,
  timers: readonly Item[],
  onlyActive = false,
): Item[] =>
  timers.filter(
    (timer) =>
      (timer.active || !onlyActive) &&
      isTimerOfEntity(timer, entity, 'logged_time_id') &&
      isOnDayOf(entity, timer),
  );

/**
 * The time since the start of a running timer, or between start and end. None while the start, which the
 * service's clock gave, seems to lie ahead.
 */
export const getTotalMsFromAtTimer = (
  timer: Pick<EntryTimer, 'active' | 'start_timestamp' | 'end_timestamp'> | null | undefined,
): number => {
  if (!timer) return 0;
  const end = timer.active ? getServiceTime() : (timer.end_timestamp ?? 0);
  return Math.max(0, end - (timer.start_timestamp ?? 0));
};

/** What all timers have tracked for the entity on its day, up to now. */
export const getTotalMsFromTimers = (
  entity: TimedEntity,
  timers: readonly EntryTimer[] | Readonly<Record<string, EntryTimer>>,
): number => {
  let total = 0;
  for (const timer of Object.values(timers)) {
    const isTimed = timer.active || timer.end_timestamp;
    if (!isTimed || !isOnDayOf(entity, timer)) continue;
    if (isTimerOfEntity(timer, entity, 'task_meta_id')) total += getTotalMsFromAtTimer(timer);
  }
  return total;
};
