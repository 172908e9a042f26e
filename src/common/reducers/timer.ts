/*
 * Keeps the list of timers, the range of dates fetched, the load state and the current warning.
 * Copies of one timer can come from loads, answers and live updates, so the list helpers merge
 * them by `_id` and let an ended copy win over a running one. Where nothing changed they return
 * the same list, on which the lookup by id is cached. The exported reducer hands the old and new
 * state to the change log with the timers the action carried.
 */
import { deepEqual, shallowEqual } from 'fast-equals';
import { weakMapMemoize } from 'reselect';
import { getMaxDate, getMinDate } from '@/libs/dates/dateRanges';
import type { Timer } from '@/libs/types/timer';
import type { TimerAction } from '../actions/timer/actionRecords';
import {
  TIMER_CREATE,
  TIMER_DELETE,
  TIMER_FETCH_BEGIN,
  TIMER_FETCH_ERROR,
  TIMER_FETCH_SUCCESS,
  TIMER_START,
  TIMER_STOP,
  TIMER_UPDATE,
  TIMER_WARNING_HIDE,
  TIMER_WARNING_SHOW,
} from '../actions/timer/actionTypes';
import { createChangeLog } from '../lib/answers/createChangeLog';
import { keyBy } from '../lib/keyBy';
import type { TimerState } from '../state/timer';

export const DEFAULT_STATE: TimerState = {
  fetchedRange: { start_date: null, end_date: null },
  timers: [],
  loadState: 'UNLOADED',
  warning: null,
};

/** Copies of a timer arrive in any order, but one that has ended never runs again. */
const isOutdated = (copy: Timer, other: Timer) => copy.active && !other.active;

/** One copy of each timer: the first, unless a later one knows that the timer has ended. */
const withoutDoubles = (timers: readonly Timer[]): readonly Timer[] => {
  const byId = new Map<string, Timer>();
  for (const timer of timers) {
    const known = byId.get(timer._id);
    // Setting a key that a Map already has keeps its position, so an ended copy takes the place of
    // the running one.
    if (!known || isOutdated(known, timer)) byId.set(timer._id, timer);
  }
  return byId.size === timers.length ? timers : [...byId.values()];
};

/** The next list with each timer that came equal still the one held; the same list when all are. */
const replaceTimers = (timers: readonly Timer[], next: readonly Timer[]): readonly Timer[] => {
  const byId = new Map(timers.map((timer) => [timer._id, timer]));
  const replaced = next.map((timer) => {
    const held = byId.get(timer._id);
    // Keeping the held object lets `shallowEqual` below find an unchanged list by comparing its
    // items by identity.
    return held && deepEqual(held, timer) ? held : timer;
  });
  return shallowEqual(timers, replaced) ? timers : replaced;
};

const putTimer = (timers: readonly Timer[], timer: Timer): readonly Timer[] => {
  // A timer without an `_id` matches nothing; index -1 reads as undefined, and the timer is
  // appended.
  const index = timer._id ? timers.findIndex(({ _id }) => _id === timer._id) : -1;
  const known = timers[index];
  if (!known) return [...timers, timer];
  // Fields that the new copy lacks are kept from the known one, and `with` returns a new array
  // rather than writing to the state.
  return isOutdated(timer, known) ? timers : timers.with(index, { ...known, ...timer });
};

const withoutTimer = (timers: readonly Timer[], timerId: string): readonly Timer[] => {
  const others = timers.filter(({ _id }) => _id !== timerId);
  // The same list back means that the id was unknown; TIMER_DELETE relies on this to leave the
  // state alone.
  return others.length === timers.length ? timers : others;
};

const reduce = (state: TimerState, action: TimerAction): TimerState => {
  const { timers, fetchedRange } = state;
  switch (action.type) {
    case TIMER_FETCH_BEGIN:
      return { ...state, loadState: 'LOADING' };
    // Held timers go before loaded ones, so in a merge the held copy stays unless the loaded one
    // shows that the timer has ended. With `shouldRefresh` only the loaded list counts, and timers
    // missing from it are dropped.
    case TIMER_FETCH_SUCCESS: {
      const { start_date, end_date } = action.fetchedRange ?? {};
      return {
        ...state,
        fetchedRange: {
          start_date: getMinDate(fetchedRange.start_date, start_date) ?? null,
          end_date: getMaxDate(fetchedRange.end_date, end_date) ?? null,
        },
        timers: replaceTimers(
          timers,
          withoutDoubles(action.shouldRefresh ? action.timers : [...timers, ...action.timers]),
        ),
        loadState: 'LOADED',
      };
    }
    case TIMER_FETCH_ERROR:
      return { ...state, loadState: 'LOAD_FAILED' };

    case TIMER_START:
      return { ...state, timers: putTimer(timers, action.timer), loadState: 'LOADED' };
    // Unlike a start or a stop, a create leaves `loadState` as it was.
    case TIMER_CREATE:
      return { ...state, timers: putTimer(timers, action.timer) };
    // The new copy replaces the held one whole, with no merging of fields, and an unknown timer is
    // not added.
    case TIMER_UPDATE: {
      const { _id } = action.timer;
      return timers.some((each) => each._id === _id)
        ? { ...state, timers: timers.map((each) => (each._id === _id ? action.timer : each)) }
        : state;
    }
    // The stopped timer goes to the end of the list, and is added even if it wasn't held.
    case TIMER_STOP:
      return {
        ...state,
        timers: [...withoutTimer(timers, action.timerId), action.timer],
        loadState: 'LOADED',
      };
    case TIMER_DELETE: {
      const others = withoutTimer(timers, action.timerId);
      return others === timers ? state : { ...state, timers: others };
    }

    case TIMER_WARNING_SHOW:
      return { ...state, warning: action.warning };
    case TIMER_WARNING_HIDE:
      return { ...state, warning: null };
    default:
      return state;
  }
};

/**
 * A missing end and a null end count as equal. Other fields, such as notes, are not compared.
 */
const isSameTimer = (timer: Partial<Timer>, other: Timer) =>
  timer._id === other._id &&
  timer.active === other.active &&
  timer.start_timestamp === other.start_timestamp &&
  (timer.end_timestamp ?? null) === (other.end_timestamp ?? null);

/**
 * Cached by the identity of the list, so the index is built anew only for a new array.
 */
const byId = weakMapMemoize((timers: readonly Timer[]) => keyBy(timers, '_id'));

export const timerChanges = createChangeLog('timer', {
  getId: ({ _id }: Timer | Pick<Timer, '_id'>) => _id,
  getStored: ({ timers }, id) => byId(timers)[id],
  isSame: isSameTimer,
  // A delete brings only an `_id`; having `active` marks a row as a complete timer.
  isWhole: (row) => 'active' in row,
});

/**
 * Starts, creates, updates and stops carry a timer. Loads and warnings bring nothing to the log.
 */
const getBrought = (action: TimerAction) => {
  if ('timer' in action) return [action.timer];
  return action.type === TIMER_DELETE ? [{ _id: action.timerId }] : [];
};

export const timer = (state: TimerState = DEFAULT_STATE, action: TimerAction): TimerState =>
  timerChanges.follow(state, reduce(state, action), action, getBrought(action));
