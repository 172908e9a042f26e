/*
 * Applies timer updates in two stages. Three shared handlers look at every message first; then
 * events that the service raised itself delete or end timers and may show a warning. That second
 * stage is skipped for updates that the current user initiated, unless they are to be processed
 * all the same. Both stages are given the state from when the message came, or only the message.
 */
import { TIMER_DELETE, TIMER_UPDATE, TIMER_WARNING_SHOW } from '@/common/actions';
import type { TimerAction } from '@/common/actions/timer/actionRecords';
import {
  handleTimerAddAndDeleteUpdates,
  handleTimerStartAndStopUpdates,
  handleTimerUpdateUpdates,
} from '@/common/lib/liveUpdates';
import { getTimerById, getTimers } from '@/common/selectors/timer';
import type { AppDispatch } from '@/common/state/appThunk';
import type { ReduxState } from '@/common/state/reduxState';
import type { LiveUpdateWithSource } from '@/libs/types/liveUpdate';
import type { Timer } from '@/libs/types/timer';
import { timersToldOf } from '../timersToldOf';
import { isInitiatedByCurrentUser } from './isInitiatedByCurrentUser';
import { shouldNotificationBeProcessedForCurrentUser } from './shouldNotificationBeProcessedForCurrentUser';

type Handled = {
  data: LiveUpdateWithSource;
  dispatch: AppDispatch;
  /** As it was when the update came. */
  state: ReduxState;
};

type NamedTimer = Pick<Timer, '_id'> & Partial<Timer>;

/** A timer whose owner nobody knows may be the user's. */
const mayBeOwn = (state: ReduxState, { _id, external_meta }: NamedTimer) => {
  // The admin_id stands in only when account_id is undefined.
  const { admin_id, account_id = admin_id } = state.currentUser;
  // The owner named in the message wins over the one of the stored timer.
  const owner = external_meta?.account_id ?? getTimerById(state, _id)?.external_meta?.account_id;
  // Both sides become numbers, so the text '104' matches the account 104.
  return !owner || Number(owner) === Number(account_id);
};

/** What the service does by itself, with a warning unless it is known to concern others alone. */
const handleServiceEvent = ({ data: { event }, dispatch, state }: Handled) => {
  if (event?.type !== 'flag-long-running' && event?.type !== 'delete-by-association') return;
  const { type } = event;
  // The payload may be one timer or a list of them; both end up as a flat list.
  const timers: NamedTimer[] = [event.payload].flat();
  const change = (action: TimerAction) => dispatch(action);
  const warn = () => {
    // One timer that may be the user's is enough. The lookup uses the earlier state, so it still
    // finds the owner after the deletions have been dispatched.
    if (timers.some((timer) => mayBeOwn(state, timer))) {
      change({ type: TIMER_WARNING_SHOW, warning: type });
    }
  };

  if (type === 'delete-by-association') {
    for (const { _id } of timers) change({ type: TIMER_DELETE, timerId: _id });
    warn();
    return;
  }
  const running = getTimers(state).filter(({ active }) => active);
  console.log('Stopping long running timers', running);
  for (const timer of timers) {
    const stored = getTimerById(state, timer._id);
    // A timer that is not stored is still passed on if some other timer was running when the
    // message came.
    if (!stored && running.length === 0) continue;
    // The order of the spreads matters: fields from the message replace the stored ones, and the
    // two flags replace both. A timer sent with active: true still ends up stopped.
    const ended = { ...stored, ...timer, long_running: true, active: false } as Timer;
    change({ type: TIMER_UPDATE, timer: ended });
  }
  // The page may have noticed the end of the day by itself, and by now have loaded the timer again.
  const isNews = timers.some(({ _id }) => !timersToldOf.has(_id));
  // Needs a timer that was running and at least one that is not in timersToldOf; warn then still
  // checks the owner.
  if (running.length > 0 && isNews) warn();
};

export const handleTimerUpdates = ({ data, dispatch, state }: Handled): void => {
  handleTimerStartAndStopUpdates({ data, dispatch });
  handleTimerAddAndDeleteUpdates({ data, dispatch });
  handleTimerUpdateUpdates({ data, dispatch });

  // Covers only the service events; the three handlers above have run by now, whoever sent the
  // message.
  const isDoneAlready =
    isInitiatedByCurrentUser(data, state.currentUser) &&
    !shouldNotificationBeProcessedForCurrentUser(data);
  if (!isDoneAlready) handleServiceEvent({ data, dispatch, state });
};
