import { getServiceTime } from '../../lib/timer/serviceClock';
import { getTimerById } from '../../selectors/timer';
import type { AppThunk } from '../../state/appThunk';
import {
  type OnProhibited,
  type SentChange,
  sendTimerChange,
  type TimerChange,
} from './changeTimer';
import { keepLatestTimer } from './keepLatestTimer';
import { notePressedEnd } from './overruns';
import { stopping } from './stopping';

/** Milliseconds by which a press may come late: the service counts whole minutes. */
export const LONG_WAIT = 60_000;

const isLongAgo = (time: number) => getServiceTime() - time > LONG_WAIT;

/** A stop that had to wait, for a save that hung or because the machine slept, counts from its press. */
export const sendStop =
  (timerId: string, onProhibited?: OnProhibited): AppThunk<SentChange> =>
  (dispatch, getState) => {
    const pressedAt = getServiceTime();
    const change = stopping(timerId);
    const send: TimerChange['send'] = async (tellStore) => {
      await change.send(tellStore);
      const { end_timestamp } = getTimerById(getState(), timerId) ?? {};
      // Else another device has ended it.
      const isEndedNow = end_timestamp && !isLongAgo(end_timestamp);
      if (!isEndedNow || !isLongAgo(pressedAt)) return;
      notePressedEnd(timerId, pressedAt);
      dispatch(keepLatestTimer());
    };
    return dispatch(sendTimerChange({ ...change, send, onProhibited }));
  };

export const stopTimer =
  (timerId: string, onProhibited?: OnProhibited): AppThunk<Promise<boolean>> =>
  (dispatch) =>
    dispatch(sendStop(timerId, onProhibited)).isTaken;
