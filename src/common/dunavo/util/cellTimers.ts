import { type EntryTimer, isTimerOfEntity, type TimedEntity } from './timerEntries';

/** The entity's timers of all days; `timers.ts` has those of its own day. */
export const getTimersForLoggedTime = <Item extends EntryTimer>(
  entity: TimedEntity,
  timers: readonly Item[],
): Item[] => timers.filter((timer) => isTimerOfEntity(timer, entity, 'logged_time_id'));
