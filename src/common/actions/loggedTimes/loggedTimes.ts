import type { RawLoggedTime } from '@/libs/types/loggedTime';
import { trackEvent } from '../../lib/analytics';
import { requestEntranceAnimation } from '../../lib/animateEntrance';
import { isAnswerLost } from '../../lib/answers/isAnswerLost';
import { withRenewedToken } from '../../lib/answers/withRenewedToken';
import { request } from '../../lib/request/request';
import { isTaskReferenceId } from '../../lib/taskReferenceId';
import { loggedTimeChanges } from '../../reducers/loggedTimes';
import { isFullLoggedTime, isLoggedTimeDeletePlaceholder } from '../../selectors/loggedTimes';
import type { AppThunk } from '../../store/types';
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
import { findSavedEntry } from './findSavedEntry';
import { formatForRequest, type LoggedTimeToSave } from './formatForRequest';

const BULK_TIMEOUT = 60_000;

type Previous = { sidebarItemType?: string } | null;

const trackFeatureUsage = ({ hours, task_id }: LoggedTimeToSave, previous?: Previous) => {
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

const sendEntry = async (loggedTime: LoggedTimeToSave, isRedo: boolean): Promise<RawLoggedTime> => {
  const { logged_time_id: id } = loggedTime;
  const body = [formatForRequest(loggedTime)];
  const [saved] = id
    ? await request.put<RawLoggedTime[]>(`logged-time/${id}${isRedo ? '?redo=1' : ''}`, body, {
        version: 'f3',
      })
    : await request.post<RawLoggedTime[]>('logged-time', body, { version: 'f3' });
  if (!saved) throw new Error('The service answered without the saved entry');
  return saved;
};

/**
 * Saves an entry: a new one when it has no id or is a suggestion, whose id the given record loses.
 * Rejects with the service's refusal.
 */
export const createLoggedTime =
  (
    loggedTime: LoggedTimeToSave,
    previous?: Previous,
    isRedo = false,
  ): AppThunk<Promise<LoggedTimeCreatedAction | LoggedTimeUpdatedAction>> =>
  async (dispatch, getState) => {
    const { logged_time_id: givenId } = loggedTime;
    const isNew = !givenId || isTaskReferenceId(givenId);
    if (isNew) delete loggedTime.logged_time_id;

    const { loggedTimes: known } = getState().loggedTimes;
    const { isKnown } = loggedTimeChanges.watch(getState);
    const answered = await withRenewedToken(() => sendEntry(loggedTime, isRedo)).catch(
      async (failure) => {
        const found =
          isAnswerLost(failure) && (await findSavedEntry(formatForRequest(loggedTime), known));
        if (!found) throw failure;
        return found;
      },
    );

    const stored = isKnown(answered)
      ? getState().loggedTimes.loggedTimes[answered.logged_time_id]
      : undefined;
    const saved: SavedLoggedTime = isFullLoggedTime(stored) ? { ...stored } : answered;
    const createdAt = Date.now();
    if (isNew) {
      requestEntranceAnimation(saved);
      saved.replacesTempId = givenId ?? undefined;
      trackFeatureUsage(loggedTime, previous);
    }
    const action = isNew
      ? ({ type: LOGGED_TIME_CREATED, loggedTime: saved, createdAt } as const)
      : ({ type: LOGGED_TIME_UPDATED, loggedTime: saved, createdAt, previous } as const);
    // Somebody was quick to delete the entry again.
    if (isLoggedTimeDeletePlaceholder(stored)) return action;
    return dispatch<LoggedTimeCreatedAction | LoggedTimeUpdatedAction>(action);
  };

/** `tempIds` are the suggestions that the new entries take the places of, in the same order. */
export const bulkCreateLoggedTimes =
  (
    loggedTimes: LoggedTimeToSave[],
    tempIds: string[],
  ): AppThunk<Promise<LoggedTimeBulkCreatedAction>> =>
  async (dispatch) => {
    const saved = await request.post<RawLoggedTime[]>(
      'logged-time',
      loggedTimes.map(formatForRequest),
      { version: 'f3', timeout: BULK_TIMEOUT },
    );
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
  (ids: string[]): AppThunk<Promise<LoggedTimeBulkCreatedUndoAction>> =>
  async (dispatch) => {
    await request.post('logged-time/delete', ids, { version: 'f3', timeout: BULK_TIMEOUT });
    return dispatch({ type: LOGGED_TIME_BULK_CREATED_UNDO, ids });
  };

type EntryToDelete = { logged_time_id: string; task_id?: string | number | null };

export const deleteLoggedTime =
  (loggedTime: EntryToDelete): AppThunk<Promise<LoggedTimeDeletedAction>> =>
  async (dispatch) => {
    const { logged_time_id: id, task_id } = loggedTime;
    await request.del(`logged-time/${id}?task_id=${task_id ?? ''}`, undefined, { version: 'f3' });
    return dispatch({
      type: LOGGED_TIME_DELETED,
      loggedTime,
      id,
      task_id,
      createdAt: Date.now(),
    });
  };
