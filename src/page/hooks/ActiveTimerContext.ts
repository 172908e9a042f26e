import { createContext } from 'react';
import type { TimerWithLoggedTime } from '@/common/selectors/timer';
import type { TimerEntity } from './toTimerStartRequest';

export type ActiveTimer = {
  /** The running timer of the current account. */
  activeTimer: TimerWithLoggedTime | undefined;
  /** How long it has run, in milliseconds; 0 without one. */
  activeMs: number;
  /** Resolves before the service has answered. `toToday` shows today, for work of another day. */
  startTimer: (entity: TimerEntity, toToday: () => void) => Promise<void>;
  /** Stops the entity's own running timer, without an entity `activeTimer`. */
  stopTimer: (entity?: TimerEntity) => void;
  /** The entity's own running timer, of whatever account. */
  getActiveTimerForLoggedTime: (entity: TimerEntity) => TimerWithLoggedTime | undefined;
  /** Grows whenever no start or stop is under way any more, also after a failure. */
  settledCommands: number;
};

export const ActiveTimerContext = createContext<ActiveTimer | null>(null);
