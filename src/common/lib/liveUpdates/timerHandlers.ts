import type { GenericLiveUpdate, TimerEvent } from '@/libs/types/liveUpdate';
import {
  createTimerFromLiveUpdate,
  deleteTimerFromLiveUpdate,
  startTimerFromLiveUpdate,
  stopTimerFromLiveUpdate,
  updateTimerFromLiveUpdate,
} from '../../actions/timer/liveTimers';
import type { AppDispatch } from '../../state/appThunk';
import { isTimerLiveUpdate } from './predicates';

type Handled = { data: GenericLiveUpdate; dispatch: AppDispatch };

const getTimerEvent = (data: GenericLiveUpdate): TimerEvent | undefined =>
  isTimerLiveUpdate(data) ? data.event : undefined;

export const handleTimerStartAndStopUpdates = ({ data, dispatch }: Handled): void => {
  const event = getTimerEvent(data);
  if (event?.type === 'start') dispatch(startTimerFromLiveUpdate(event.payload));
  if (event?.type === 'stop') dispatch(stopTimerFromLiveUpdate(event.payload));
};

export const handleTimerAddAndDeleteUpdates = ({ data, dispatch }: Handled): void => {
  const event = getTimerEvent(data);
  if (event?.type === 'create') dispatch(createTimerFromLiveUpdate(event.payload));
  if (event?.type !== 'delete') return;
  for (const { _id } of [event.payload].flat()) dispatch(deleteTimerFromLiveUpdate(_id));
};

export const handleTimerUpdateUpdates = ({ data, dispatch }: Handled): void => {
  const event = getTimerEvent(data);
  if (event?.type === 'edit') dispatch(updateTimerFromLiveUpdate(event.payload));
};
