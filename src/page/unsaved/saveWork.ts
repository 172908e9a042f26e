import { createLoggedTime } from '@/common/actions/loggedTimes';
import type { LoggedTimeToSave } from '@/common/actions/loggedTimes/formatForRequest';
import { createTimer, deleteTimer, stopTimer, updateTimer } from '@/common/actions/timer';
import type { OnProhibited } from '@/common/actions/timer/changeTimer';
import { fetchWholeNotesOfEntry } from '@/common/components/Schedule/actions/fetchWholeNotes';
import { rememberSession } from '@/common/lib/request/sessionCaches';
import { getLoggedTime } from '@/common/selectors/loggedTimes';
import type { AppThunk } from '@/common/state/appThunk';
import { logEvent } from '@/libs/web/analytics/analytics';
import { lookForUnsaved } from './findUnsaved';
import {
  canBeAdded,
  findTimer,
  findTimerOf,
  getFormer,
  getWantedTimes,
  isEntryGone,
  isSettled,
} from './isSettled';
import { toTimerCreateRequest, toTimerUpdateRequest } from './toTimerRequests';
import {
  findUnsavedTime,
  isStart,
  isTime,
  keepUntilSaved,
  type UnsavedDeletion,
  type UnsavedNotes,
  type UnsavedTime,
} from './unsavedWork';
import type { WorkEntry } from './workEntry';

/** The service books no time without an entry: one that is gone, or that a start was to make, is made. */
const ensureEntry =
  (entry: WorkEntry): AppThunk<Promise<WorkEntry>> =>
  async (dispatch, getState) => {
    const isNamed = entry.logged_time_id || entry.task_id;
    if (isNamed && !isEntryGone(getState(), entry.logged_time_id)) return entry;
    // The task may have gone, too.
    const { task_id } = getState().tasks.tasks[String(entry.task_id)] ?? {};
    // A start may have named them as text.
    const project_id = Number(entry.project_id);
    const phase_id = entry.phase_id && Number(entry.phase_id);
    // The time that follows brings its own hours.
    const { loggedTime } = await dispatch(
      createLoggedTime({ ...entry, logged_time_id: null, project_id, phase_id, task_id, hours: 0 }),
    );
    const [made] = [loggedTime].flat();
    return made ? { ...entry, logged_time_id: made.logged_time_id, isTaskReference: false } : entry;
  };

const changeTimer =
  (time: UnsavedTime, _id: string, onProhibited: OnProhibited): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isSameSession = rememberSession();
    const isRunning = findTimer(getState(), _id)?.active;
    // It ends now, which isn't what was wanted.
    if (isRunning && !(await dispatch(stopTimer(_id, onProhibited)))) return false;
    if (!isSameSession()) return false;
    const request = toTimerUpdateRequest({ ...getWantedTimes(getState(), time), _id });
    const isTaken = await dispatch(updateTimer(request, onProhibited));
    if (isTaken) logEvent('UPDATE_TIMER', request);
    return isTaken;
  };

const addTimer =
  (time: UnsavedTime, entry: WorkEntry, onProhibited: OnProhibited): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const request = toTimerCreateRequest(entry, getWantedTimes(getState(), time));
    const isTaken = await dispatch(createTimer(request, `time of ${time.work}`, onProhibited));
    if (isTaken) logEvent('NEW_MANUAL_TIMER', request);
    return isTaken;
  };

/** What a press on Start was to end ends with it. */
const endFormer =
  (start: UnsavedTime, onProhibited: OnProhibited): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const end_timestamp = start.request.start_timestamp;
    for (const { _id, start_timestamp } of getFormer(getState(), start)) {
      const stop = { ...start, work: _id, request: { _id, start_timestamp, end_timestamp } };
      if (!(await dispatch(changeTimer(stop, _id, onProhibited)))) return false;
    }
    return true;
  };

/** An earlier attempt may have arrived unheard, and has made the entry anew if that was gone. */
const continueAttempt = (time: UnsavedTime, earlier: UnsavedTime): UnsavedTime => ({
  ...time,
  entry: earlier.entry ?? time.entry,
  known: earlier.known,
  tried: [...(earlier.tried ?? []), earlier.request],
});

export const saveTime =
  (wanted: UnsavedTime): AppThunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const earlier = findUnsavedTime(wanted);
    const time = earlier && earlier !== wanted ? continueAttempt(wanted, earlier) : wanted;
    return keepUntilSaved(time, async (onProhibited) => {
      const isSameSession = rememberSession();
      const isLookedFor = !earlier || (await dispatch(lookForUnsaved(time)));
      // The next person's store tells nothing of it.
      if (!isLookedFor || !isSameSession()) return false;
      if (isStart(time)) {
        if (isSettled(getState(), time)) return true;
        const isFree = await dispatch(endFormer(time, onProhibited));
        if (!isFree || !isSameSession()) return false;
      } else {
        const timer = findTimerOf(getState(), time);
        if (timer) return dispatch(changeTimer(time, timer._id, onProhibited));
      }
      if (!canBeAdded(time)) return true;
      const entry = await dispatch(ensureEntry(time.entry));
      const notes = entry.notes && (await fetchWholeNotesOfEntry(entry, dispatch));
      const add = async (tell: OnProhibited) =>
        isSameSession() && dispatch(addTimer(time, { ...entry, notes }, tell));
      // The next attempt needs no other one, also after a restart.
      return entry === time.entry ? add(onProhibited) : keepUntilSaved({ ...time, entry }, add);
    });
  };

/** Writes them on what the entry is by now; `known` is the one that they were written for. */
export const saveNotes =
  (unsaved: UnsavedNotes, known?: LoggedTimeToSave): AppThunk<Promise<boolean>> =>
  (dispatch, getState) =>
    keepUntilSaved(unsaved, async () => {
      const { work, notes } = unsaved;
      const entry = getLoggedTime(getState(), work) ?? known;
      if (!entry || isEntryGone(getState(), work)) return false;
      await dispatch(createLoggedTime({ ...entry, notes }));
      return true;
    });

export const saveDeletion =
  (deletion: UnsavedDeletion): AppThunk<Promise<boolean>> =>
  (dispatch) =>
    keepUntilSaved(deletion, (onProhibited) => dispatch(deleteTimer(deletion.work, onProhibited)));

/** Saves what somebody was asked about, and wants: of a start no later end than was shown. */
export const saveUnsaved =
  (unsaved: UnsavedTime | UnsavedNotes): AppThunk<Promise<boolean>> =>
  (dispatch, getState) => {
    if (!isTime(unsaved)) return dispatch(saveNotes(unsaved));
    if (!isStart(unsaved)) return dispatch(saveTime(unsaved));
    const { end_timestamp } = getWantedTimes(getState(), unsaved);
    return dispatch(saveTime({ ...unsaved, request: { ...unsaved.request, end_timestamp } }));
  };
