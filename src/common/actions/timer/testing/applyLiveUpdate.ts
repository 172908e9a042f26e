/*
 * Turns one live update into changes of a test's store. The update is offered to three shared
 * timer handlers in turn; after them, a long-running flag ends its timer and raises a warning, and
 * a logged-time notification becomes a created or deleted entry. Everything goes through the
 * store's dispatch, and nothing is returned.
 */
import type { GenericLiveUpdate } from '@/libs/types/liveUpdate';
import type { RawLoggedTime } from '@/libs/types/loggedTime';
import type { Timer } from '@/libs/types/timer';
import {
  handleTimerAddAndDeleteUpdates,
  handleTimerStartAndStopUpdates,
  handleTimerUpdateUpdates,
} from '../../../lib/liveUpdates';
import { getTimers } from '../../../selectors/timer';
import type { TestStore } from '../../../store/testing/createTestStore';
import type { LoggedTimeAction } from '../../loggedTimes/actionRecords';
import { LOGGED_TIME_CREATED, LOGGED_TIME_DELETED } from '../../loggedTimes/actionTypes';
import type { TimerAction } from '../actionRecords';
import { TIMER_UPDATE, TIMER_WARNING_SHOW } from '../actionTypes';

type Activity = {
  activity_type: string;
  before_data: RawLoggedTime;
  after_data: RawLoggedTime | null;
};
export type LiveUpdate = {
  event?: { type: string; payload: Timer & RawLoggedTime };
  notification?: { type: string; af_item: Activity };
};

const endDay = ({ dispatch, getState }: TestStore, ended: Timer) => {
  // With no active timer in the store, the flag changes nothing and shows no warning.
  if (!getTimers(getState()).some(({ active }) => active)) return;
  // Both flags override the payload, which may still call the timer active.
  const timer = { ...ended, active: false, long_running: true };
  dispatch<TimerAction>({ type: TIMER_UPDATE, timer });
  dispatch<TimerAction>({ type: TIMER_WARNING_SHOW, warning: 'flag-long-running' });
};

const applyActivity = ({ dispatch }: TestStore, activity: Activity) => {
  // Where after_data is null, the entry as it was before supplies the ids.
  const entry = activity.after_data ?? activity.before_data;
  const { logged_time_id: id, task_id } = entry;
  // Whatever isn't 'delete' counts as created, so an edited entry takes that road too.
  const type = activity.activity_type === 'delete' ? LOGGED_TIME_DELETED : LOGGED_TIME_CREATED;
  dispatch<LoggedTimeAction>({ type, loggedTime: [entry], id, task_id, isLiveUpdate: true });
};

/** Changes the store as the page does, whose own part of it this room can't import. */
export const applyLiveUpdate = (store: TestStore, update: LiveUpdate): void => {
  const { event, notification } = update;
  const handled = { data: update as GenericLiveUpdate, dispatch: store.dispatch };
  handleTimerStartAndStopUpdates(handled);
  handleTimerAddAndDeleteUpdates(handled);
  handleTimerUpdateUpdates(handled);
  if (event?.type === 'flag-long-running') endDay(store, event.payload);
  if (notification?.type === 'logged_time') applyActivity(store, notification.af_item);
};
