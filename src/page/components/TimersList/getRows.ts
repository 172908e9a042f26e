import { hasTimes } from '@/common/actions/timer';
import type { Timer } from '@/libs/types/timer';
import type { UnsavedTime } from '../../unsaved/unsavedWork';
import { NEW_TIMER_ID } from '../TimerRow/newTimerId';

type Given = {
  finished: readonly Timer[];
  isLocked?: boolean;
  /** As it was when somebody took it up. */
  edited?: Timer;
  waiting?: { unsaved: Pick<UnsavedTime, 'request' | 'tried'>; isSaving: boolean };
  /** What the waiting times change or have led to, also where the answer got lost. */
  stored?: Timer;
};

/** The rows of an entry, and the state of the only one that isn't at rest, if any. */
export const getRows = ({ finished, isLocked, edited, waiting, stored }: Given) => {
  const { request, tried = [] } = waiting?.unsaved ?? {};
  const wanted = request && { _id: NEW_TIMER_ID, active: false, ...request };
  // Of other times that were tried before, the service may have some without the store's knowledge.
  const isStored =
    wanted !== undefined &&
    stored !== undefined &&
    [stored, ...tried].every((times) => hasTimes(times, wanted));
  const getState = () => {
    if (edited && !isLocked) return 'edited';
    if (!wanted || isStored) return undefined;
    if (waiting?.isSaving) return 'saving';
    return isLocked ? undefined : 'refused';
  };
  const state = getState();
  const open = state === 'edited' ? edited : state && wanted;
  const isListed = finished.some(({ _id }) => _id === open?._id);
  // Its timer may be deleted by now: without a row, people would type the same time again.
  const others = finished.filter(({ _id }) => _id !== stored?._id);
  return { rows: open && !isListed ? [open, ...others] : finished, open, state, isStored };
};
