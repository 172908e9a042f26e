import type { RawLoggedTime } from '@/libs/types/loggedTime';
import type { Timer } from '@/libs/types/timer';
import type { TestStore } from '../../../store/testing/createTestStore';
import type { LoggedTimeAction } from '../../loggedTimes/actionRecords';
import { LOGGED_TIME_CREATED, LOGGED_TIME_DELETED } from '../../loggedTimes/actionTypes';
import type { TimerAction } from '../actionRecords';
import { TIMER_UPDATE, TIMER_WARNING_SHOW } from '../actionTypes';
import {
  createTimerFromLiveUpdate,
  deleteTimerFromLiveUpdate,
  startTimerFromLiveUpdate,
  stopTimerFromLiveUpdate,
  updateTimerFromLiveUpdate,
} from '../liveTimers';

type TimerEvent = { type: string; payload: Timer & RawLoggedTime };
type Activity = {
  activity_type: string;
  before_data: RawLoggedTime;
  after_data: RawLoggedTime | null;
};
export type LiveUpdate = {
  event?: TimerEvent;
  notification?: { type: string; af_item: Activity };
};

const applyTimerEvent = ({ dispatch, getState }: TestStore, { type, payload }: TimerEvent) => {
  if (type === 'start') dispatch(startTimerFromLiveUpdate(payload));
  if (type === 'stop') dispatch(stopTimerFromLiveUpdate(payload));
  if (type === 'create') dispatch(createTimerFromLiveUpdate(payload));
  if (type === 'edit') dispatch(updateTimerFromLiveUpdate(payload));
  if (type === 'delete') dispatch(deleteTimerFromLiveUpdate(payload._id));
  if (type === 'flag-long-running' && getState().timer.timers.some(({ active }) => active)) {
    const timer = { ...payload, active: false, long_running: true };
    dispatch<TimerAction>({ type: TIMER_UPDATE, timer });
    dispatch<TimerAction>({ type: TIMER_WARNING_SHOW, warning: type });
  }
};

const applyActivity = ({ dispatch }: TestStore, activity: Activity) => {
  const entry = activity.after_data ?? activity.before_data;
  const { logged_time_id: id, task_id } = entry;
  const type = activity.activity_type === 'delete' ? LOGGED_TIME_DELETED : LOGGED_TIME_CREATED;
  dispatch<LoggedTimeAction>({ type, loggedTime: [entry], id, task_id, isLiveUpdate: true });
};

/** Changes the store as the page does when the update arrives on the live channel. */
export const applyLiveUpdate = (store: TestStore, { event, notification }: LiveUpdate): void => {
  if (event) applyTimerEvent(store, event);
  if (notification?.type === 'logged_time') applyActivity(store, notification.af_item);
};
