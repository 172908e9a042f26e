/*
 * Collects the open suggestions of the given people in a range of days, saves them in one request
 * and announces the outcome. A call first reserves those people in a set shared by all users of
 * the hook, then `logPeople` gathers and sorts the entries and `send` saves them. Success raises
 * an event with totals, failure opens a dialog. The reservation lasts until a delay after the
 * request has passed, because the suggestions would still contain the same entries before that.
 */
import { useState } from 'react';
import { LOGGED_TIME_BULK_CREATED } from '@/common/actions/loggedTimes/actionTypes';
import { selectIteratorOverAllLoggedTimeSuggestions } from '@/common/dunavo/Data/insights';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import { asyncProcessEvent } from '@/common/lib/asyncProcess';
import { logFailure } from '@/common/lib/logFailure';
import { delay } from '@/common/lib/promise';
import { MODAL_MANAGER_SHOW } from '@/common/lib/request/failureNotice';
import { getErrorMessage } from '@/common/lib/request/handleFail';
import { selectPersonById } from '@/common/selectors/people/peopleSlice';
import type { ReduxState } from '@/common/state/reduxState';
import { useAppStoreStrict } from '@/common/store';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import { t } from '@/libs/i18n/t';
import type { DateText } from '@/libs/types/dateText';
import { persistBulkLoggedTimes } from '../actions/persistBulkLoggedTimes';
import type { BulkLoggedTimeSuggestion } from '../types/BulkLoggedTimeSuggestion';
import { getPriority } from './getPriority';
import { sortSuggestions } from './sortSuggestions';

type Request = {
  peopleIds: readonly number[];
  /** Those of the schedule's time range, when not given. */
  start?: DateText;
  end?: DateText;
};

/** Milliseconds until the insights show what was logged: before, it could be logged again. */
const INSIGHTS_DELAY = 1000;

/** People whose time is being logged by anyone on the page. */
const processingPeopleIds = new Set<number>();

const collectSuggestions = (
  state: ReduxState,
  peopleIds: readonly number[],
  startDate: DateText,
  endDate: DateText,
): BulkLoggedTimeSuggestion[] => {
  // Made once for the state and range, then used for each person.
  const forEachSuggestion = selectIteratorOverAllLoggedTimeSuggestions(state, {
    startDate,
    endDate,
  });
  const suggestions: BulkLoggedTimeSuggestion[] = [];
  for (const id of peopleIds) {
    const person = selectPersonById(state, id);
    // Ids that the store doesn't know are skipped, and the others are still logged.
    if (!person) continue;
    forEachSuggestion(person, (entity, date) => {
      suggestions.push({ entity, date, person, priority: getPriority(entity, person) });
    });
  }
  // Sorted across all people at the end, since the loop yields them one person after another.
  return sortSuggestions(suggestions);
};

/**
 * The cause is recognised by how the message begins, so a change of that wording would lead to the
 * general text.
 */
const getFailureTexts = (failure: unknown) =>
  getErrorMessage(failure).startsWith('Max request size')
    ? {
        title: t('WaPD8l', 'Too many tasks'),
        message: t(
          'FFrt2Q',
          'Please try logging fewer tasks. You could shorten the time range or apply a filter to reduce scope.',
        ),
      }
    : {
        title: t('Vw8l6h', 'An error occurred'),
        message: t('grUUfO', 'Please reload your browser and try again.'),
      };

/** Logs, in one go, what people are scheduled for and haven't logged yet. */
export const useLogAllTasksInTimeRange = () => {
  const { timeRange } = useScheduleContext();
  const { dispatch, getState } = useAppStoreStrict();
  const [isLoading, setIsLoading] = useState(false);

  const send = async (changes: BulkLoggedTimeSuggestion[]) => {
    // Failures end here. `logPeople` therefore goes on to its delay and switches loading off,
    // whether or not the save worked.
    try {
      const { loggedTime } = await persistBulkLoggedTimes({ reduxDispatch: dispatch, changes });
      asyncProcessEvent({
        processId: 'bulk-log',
        processType: LOGGED_TIME_BULK_CREATED,
        time: loggedTime.reduce((sum, { hours }) => sum + (Number(hours) || 0), 0),
        people: new Set(loggedTime.map(({ people_id }) => people_id)).size,
      });
    } catch (failure) {
      logFailure('An error occurred while persisting bulk logged times', failure);
      dispatch({
        type: MODAL_MANAGER_SHOW,
        skipSidePanelAutoClose: false,
        modalType: 'ConfirmModal',
        modalSettings: { ...getFailureTexts(failure), hideCancel: true },
      });
    }
  };

  const logPeople = async (peopleIds: number[], start: DateText, end: DateText) => {
    try {
      const changes = collectSuggestions(getState(), peopleIds, start, end);
      // Leaves before loading starts and without the delay; the people are still released below.
      if (changes.length === 0) return;
      setIsLoading(true);
      await send(changes);
      await delay(INSIGHTS_DELAY);
      setIsLoading(false);
    } finally {
      // Runs on each way out, early return and errors included. An id left behind would keep that
      // person from being logged until the page is reloaded.
      for (const id of peopleIds) processingPeopleIds.delete(id);
    }
  };

  /** Gives nothing when all of the people are being seen to already. */
  const logAllTasksInTimeRange = useCallbackRef(({ peopleIds, ...given }: Request) => {
    // A disabled range isn't used as a fallback, so the caller must then give both days.
    const range = timeRange.disabled ? undefined : timeRange;
    const { start = range?.start_date, end = range?.end_date } = given;
    // Repeated ids are dropped, as each would add the same suggestions again. With 4, 4 and 2
    // asked for while 4 is being logged, only 2 is left.
    const free = [...new Set(peopleIds)].filter((id) => !processingPeopleIds.has(id));
    // Also ends here without a start or an end, before anyone is reserved.
    if (free.length === 0 || !start || !end) return undefined;
    // Nothing is awaited between the check above and this, so two calls can't both find the same
    // person free.
    for (const id of free) processingPeopleIds.add(id);
    return logPeople(free, start, end);
  });

  return { logAllTasksInTimeRange, isLoading };
};
