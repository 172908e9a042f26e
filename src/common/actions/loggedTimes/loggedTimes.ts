import type { LoggedTimeRequest, RawLoggedTime } from '@/libs/types/loggedTime';
import { loggedTimes as service } from '../../api3/loggedTimes';
import { trackEvent } from '../../lib/analytics';
import { requestEntranceAnimation } from '../../lib/animateEntrance';
import { isAnswerLost } from '../../lib/answers/isAnswerLost';
import { takeBackLate } from '../../lib/answers/takeBackLate';
import { isTaskReferenceId } from '../../lib/scheduled/taskReferenceId';
import { loggedTimeChanges } from '../../reducers/loggedTimes';
import { isSameEntry } from '../../reducers/loggedTimes/isSameEntry';
import {
  getLoggedTime,
  isFullLoggedTime,
  isLoggedTimeDeletePlaceholder,
} from '../../selectors/loggedTimes';
import { getLoggedTimeHasTimers, getTimers } from '../../selectors/timer';
import type { AppThunk } from '../../state/appThunk';
import { lookAnew } from '../timer/changeTimer';
import { settleTimers } from '../timer/seenRunning';
import type {
  LoggedTimeBulkCreatedAction,
  LoggedTimeBulkCreatedUndoAction,
  LoggedTimeCreatedAction,
  LoggedTimeDeletedAction,
  LoggedTimeUpdatedAction,
  SavedLoggedTime,
} from './actionRecords';
import {
  LOGGED_TIME_BULK_CREATED,
  LOGGED_TIME_BULK_CREATED_UNDO,
  LOGGED_TIME_CREATED,
  LOGGED_TIME_DELETED,
  LOGGED_TIME_UPDATED,
} from './actionTypes';
import { areHoursUntouched, type EntryBefore, followEntry } from './currentHours';
import { deleteOnce } from './deleteOnce';
import { formatForRequest, type LoggedTimeToSave } from './formatForRequest';
import { getTimedHours } from './getTimedHours';
import { reloadPersonDay } from './loadLoggedTimes';
import { latestAnswers, saveOnce } from './saveOnce';

type Previous = (EntryBefore & { sidebarItemType?: string }) | null;

const trackFeatureUsage = ({ hours, task_id }: LoggedTimeRequest, previous?: Previous) => {
  if (!hours) {
    trackEvent('Removed Suggested Task');
    return;
  }
  const { sidebarItemType } = previous ?? {};
  trackEvent(
    `Logged ${task_id ? 'Suggested' : 'New'} Task`,
    sidebarItemType ? { sidebarItemType } : undefined,
  );
};

/** Of updates those of one entry wait for each other, of new entries those of one day. */
const getPlace = ({ logged_time_id, people_id, date }: LoggedTimeRequest) =>
  logged_time_id ?? `${people_id}:${date}`;

/** Deletes entries that came late; if somebody works on them already, only their own hours go. */
const undoLateSave =
  (late: RawLoggedTime[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const ids = late.map(({ logged_time_id }) => logged_time_id);
    const areInUse = () => ids.some((id) => getLoggedTimeHasTimers(getState(), id));
    const timers = await dispatch(lookAnew());
    if (!areInUse()) {
      await dispatch(undoBulkCreateLoggedTimes(ids, areInUse));
      return;
    }
    for (const entry of late) {
      const { logged_time_id: id, hours } = entry;
      if (getTimedHours(id, timers) === Number(hours)) continue;
      const readHours = async () => getTimedHours(id, await dispatch(lookAnew()));
      await dispatch(createLoggedTime(entry, null, false, readHours));
    }
  };

/** A lost save that comes late would undo what has been timed and written since. */
const keepLaterWork =
  ({ logged_time_id: id = '', hours, notes }: LoggedTimeRequest): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const sent = Number(hours);
    // Else some of them were written by hand.
    const areTimed = getTimedHours(id, getTimers(getState())) === sent;
    latestAnswers.set(id, undefined);
    const findUndone = async () => {
      const timed = getTimedHours(id, await dispatch(lookAnew(getLoggedTime(getState(), id))));
      const entry = getLoggedTime(getState(), id);
      if (!entry) return undefined;
      const latest = (entry.notes === notes && latestAnswers.get(id)) || entry;
      const latestHours = areTimed && Number(entry.hours) === sent ? timed : entry.hours;
      const kept = { ...entry, notes: latest.notes, hours: latestHours };
      // With all that was sent it would count as the lost save, which has arrived.
      return isSameEntry(kept, entry) ? undefined : kept;
    };
    await takeBackLate(undefined, findUndone, async (entry) => {
      const readHours = async () => {
        const latest = await findUndone();
        // Its notes are sent, too.
        if (!latest || latest.notes !== entry.notes) throw new Error('Somebody has worked on it');
        return latest.hours;
      };
      await dispatch(createLoggedTime(entry, null, false, readHours));
    });
  };

/**
 * Saves an entry: a new one when it has no id or is a suggestion, whose id the given record loses.
 * Hours, day and task that the person didn't change are saved as the service has them by then; who
 * lets a person change them gives the entry from before as `previous`. `readHours` gives other hours by
 * the time that nothing else is under way. Rejects with the service's refusal.
 */
export const createLoggedTime =
  (
    loggedTime: LoggedTimeToSave,
    previous?: Previous,
    isRedo = false,
    readHours?: () => Promise<number>,
  ): AppThunk<Promise<LoggedTimeCreatedAction | LoggedTimeUpdatedAction>> =>
  async (dispatch, getState) => {
    const { logged_time_id: givenId } = loggedTime;
    const isNew = !givenId || isTaskReferenceId(givenId);
    if (isNew) delete loggedTime.logged_time_id;

    const request = formatForRequest(loggedTime);
    const change = { request, previous };
    const { loggedTimes: seen } = getState();
    const isUntouched = !isNew && (Boolean(readHours) || areHoursUntouched(change, getState()));
    const takeCurrent = followEntry(change, getState);

    let meanwhile = loggedTimeChanges.watch(getState);
    const saving = saveOnce({
      place: getPlace(request),
      requests: [request],
      prepare: async () => {
        meanwhile = loggedTimeChanges.watch(getState);
        if (!isUntouched) return;
        if (readHours) request.hours = await readHours();
        else await takeCurrent();
      },
      send: () =>
        isNew ? service.createLoggedTime(request) : service.updateLoggedTime(request, isRedo),
      getState,
      seen,
      undo: (late) => dispatch(undoLateSave(late)),
    });
    const [answered] = await saving.catch((failure) => {
      if (isUntouched && isAnswerLost(failure)) void dispatch(keepLaterWork(request));
      throw failure;
    });
    if (!answered) throw new Error('The service answered without the saved entry');
    if (!isUntouched) settleTimers(getTimers(getState()), answered.logged_time_id);

    const isDoubtful = meanwhile.isUnclear(answered);
    const stored =
      isDoubtful || meanwhile.isOvertaken(answered)
        ? getState().loggedTimes.loggedTimes[answered.logged_time_id]
        : undefined;
    const isStored = isFullLoggedTime(stored) && !isDoubtful;
    const saved: SavedLoggedTime = isStored ? { ...stored } : answered;
    const createdAt = Date.now();
    if (isNew) {
      requestEntranceAnimation(saved);
      saved.replacesTempId = givenId ?? undefined;
      trackFeatureUsage(request, previous);
    }
    const action = isNew
      ? ({ type: LOGGED_TIME_CREATED, loggedTime: saved, createdAt } as const)
      : ({ type: LOGGED_TIME_UPDATED, loggedTime: saved, createdAt, previous } as const);
    // Somebody was quick to delete the entry again.
    if (isLoggedTimeDeletePlaceholder(stored)) return action;
    dispatch<LoggedTimeCreatedAction | LoggedTimeUpdatedAction>(action);
    // Only the service knows whether its answer is newer than what the store had learnt meanwhile.
    if (isDoubtful) dispatch(reloadPersonDay(answered));
    return action;
  };

/** `tempIds` are the suggestions that the new entries take the places of, in the same order. */
export const bulkCreateLoggedTimes =
  (
    loggedTimes: LoggedTimeToSave[],
    tempIds: string[],
  ): AppThunk<Promise<LoggedTimeBulkCreatedAction>> =>
  async (dispatch, getState) => {
    const requests = loggedTimes.map(formatForRequest);
    const saved = await saveOnce({
      requests,
      send: () => service.bulkCreateLoggedTimes(requests),
      getState,
      seen: getState().loggedTimes,
      undo: (late) => dispatch(undoLateSave(late)),
    });
    return dispatch<LoggedTimeBulkCreatedAction>({
      type: LOGGED_TIME_BULK_CREATED,
      loggedTime: saved.map((entry, index) => ({
        ...entry,
        _animateEntrance: true,
        replacesTempId: tempIds[index],
      })),
      createdAt: Date.now(),
    });
  };

export const undoBulkCreateLoggedTimes =
  (ids: string[], areInUse = () => false): AppThunk<Promise<LoggedTimeBulkCreatedUndoAction>> =>
  async (dispatch, getState) => {
    const send = () => service.bulkDeleteLoggedTimes(ids);
    await deleteOnce({ ids, areInUse, send, getState });
    return dispatch({ type: LOGGED_TIME_BULK_CREATED_UNDO, ids });
  };

type EntryToDelete = { logged_time_id: string; task_id?: string | number | null };

export const deleteLoggedTime =
  (loggedTime: EntryToDelete): AppThunk<Promise<LoggedTimeDeletedAction>> =>
  async (dispatch, getState) => {
    const { logged_time_id: id, task_id } = loggedTime;
    await deleteOnce({ ids: [id], send: () => service.deleteLoggedTime(id, task_id), getState });
    return dispatch({
      type: LOGGED_TIME_DELETED,
      loggedTime,
      id,
      task_id,
      createdAt: Date.now(),
    });
  };
