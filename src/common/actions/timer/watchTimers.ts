import type { Timer } from '@/libs/types/timer';
import { timerChanges } from '../../reducers/timer';
import type { ReduxState } from '../../store/reduxState';

const isSameTimer = (timer: Timer, other: Timer) =>
  timer._id === other._id &&
  timer.active === other.active &&
  timer.start_timestamp === other.start_timestamp &&
  (timer.end_timestamp ?? null) === (other.end_timestamp ?? null);

/**
 * Tells, from now on, whether a live update was faster than an answer: then the store has what the
 * answer says, or what came after it.
 */
export const watchTimers = (getState: () => Pick<ReduxState, 'timer'>) => {
  const getChanges = timerChanges.watch(() => getState().timer);
  return (answered: Timer): boolean =>
    getChanges().some((timer) => 'active' in timer && isSameTimer(timer, answered));
};
