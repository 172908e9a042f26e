/*
 * Supplies random store changes for tests that keep a schedule up to date through many edits. Each
 * returned function dispatches one action when called, built from random draws and often from a
 * record that the store holds at that moment. Ids, people and days come from small ranges, so that
 * later changes often hit records that earlier ones made.
 */
import type { LoggedTime } from '@/libs/types/loggedTime';
import { RepeatState } from '@/libs/types/repeatState';
import type { Timeoff } from '@/libs/types/timeoff';
import { HOLIDAYS_LOAD_FINISH } from '../../actions/holidays/actionTypes';
import { LOGGED_TIME_DELETED, LOGGED_TIME_UPDATED } from '../../actions/loggedTimes/actionTypes';
import { ONEOFF_CREATED, ONEOFF_DELETED } from '../../actions/oneOffs/actionTypes';
import { PEOPLE_UPDATED } from '../../actions/people/actionTypes';
import { PROJECTS_UPDATED } from '../../actions/projects/actionTypes';
import { STATUSES_LOAD_FINISH } from '../../actions/statuses/actionTypes';
import {
  DELETE_TASK_SUCCESS,
  FETCH_TASKS_SUCCESS,
  UPDATE_TASK,
} from '../../actions/tasks/actionTypes';
import {
  CREATE_TIMEOFF_SUCCESS,
  DELETE_TIMEOFF_SUCCESS,
  UPDATE_TIMEOFF,
} from '../../actions/timeoffs/actionTypes';
import { TIMER_START, TIMER_STOP } from '../../actions/timer/actionTypes';
import { getFullLoggedTimesList } from '../../selectors/loggedTimes';
import { getFullTasksMap } from '../../selectors/tasks/tasks';
import { getFullTimeoffsList } from '../../selectors/timeoffs';
import { getActiveTimer } from '../../selectors/timer';
import type { createRandom } from '../../store/testing/createRandom';
import {
  makeHoliday,
  makeLoggedTime,
  makeOneOff,
  makeStatus,
  makeTask,
  makeTimeoff,
} from './records';
import type { ScheduleStore } from './renderSchedule';

/**
 * Few people, so that their records often share a cell.
 */
export const PEOPLE = [3, 4, 8];
/**
 * Four whole weeks, from Sunday 2024-03-03 to Saturday 2024-03-30. Both building and printing use
 * UTC, so the local time zone cannot shift a day.
 */
export const DAYS = Array.from({ length: 28 }, (_day, index) =>
  new Date(Date.UTC(2024, 2, 3 + index)).toISOString().slice(0, 10),
);

/** Edits, loads and pushes that change what a few people's schedules show. */
export const createScheduleChanges = (
  { dispatch, getState }: ScheduleStore,
  { below, pick }: ReturnType<typeof createRandom>,
): (() => unknown)[] => {
  const getSpan = () => {
    const start = below(DAYS.length);
    // Keeps the end within `DAYS`: a start of 25 with 8 more days would be 33 and becomes 27,
    // which is 2024-03-30.
    const end = Math.min(start + below(9), DAYS.length - 1);
    return { start_date: DAYS[start] ?? '', end_date: DAYS[end] ?? '' };
  };
  // Decides for each person separately, so the list may also come out empty.
  const getPeople = () => PEOPLE.filter(() => below(2) === 0);
  // The repetition ends within `DAYS`, so a span drawn from the last days can begin after it.
  const getRepetition = () =>
    below(4) === 0
      ? { repeat_state: RepeatState.Weekly, repeat_end_date: '2024-03-27' }
      : { repeat_state: RepeatState.None, repeat_end_date: null };
  const getFields = () => ({
    ...getSpan(),
    people_ids: getPeople(),
    hours: 1 + below(8),
    start_time: pick(['', '', '09:00', '10:30']) ?? '',
    priority_info: { 4: below(3) },
  });
  const getDay = () => pick(DAYS) ?? '';

  // This and the next two getters read the store on each call, because earlier changes may have
  // replaced or removed records. A pick can come up with nothing, hence the `?.` at their uses;
  // spreading `undefined` just adds no fields.
  const getTask = () => pick(Object.values(getFullTasksMap(getState())));
  const getTimeoff = () => pick(getFullTimeoffsList(getState()));
  const getEntry = () => pick(getFullLoggedTimesList(getState()));

  // With so few ids, an entry often replaces one that is already stored. It refers to a scheduled
  // task if there is one, and else to project 1 alone.
  const makeEntry = (): LoggedTime => {
    const task = getTask();
    const date = getDay();
    return makeLoggedTime(`e${below(9)}`, {
      people_id: pick(PEOPLE) ?? 4,
      task_id: task?.task_id,
      project_id: task?.project_id ?? 1,
      date,
      reference_date: pick([date, getDay()]),
      hours: below(3),
    });
  };
  // The order of the spreads matters: `hours` has to come after `getFields()`, whose hours would
  // otherwise remain on a full day.
  const makeOff = (): Timeoff => {
    const isWhole = below(2) === 0;
    return makeTimeoff(600 + below(5), {
      ...getFields(),
      ...getRepetition(),
      full_day: isWhole,
      hours: isWhole ? null : 3,
      status: pick([1, 2, 2]) as Timeoff['status'],
      region_holiday_id: below(5) === 0 ? 900 : null,
    });
  };

  // The draws happen inside the functions, not while the list is built, so calling the same one
  // again gives another change.
  return [
    // An own edit spreads the stored record, with all that the engine has written into it.
    () => dispatch({ type: UPDATE_TASK, item: { ...getTask(), ...getFields() } }),
    () => dispatch({ type: UPDATE_TASK, item: { ...getTask(), ...getRepetition() } }),
    () =>
      dispatch({
        type: FETCH_TASKS_SUCCESS,
        items: [makeTask(String(2000 + below(6)), { ...getFields(), ...getRepetition() })],
        rebuild: true,
      }),
    () => dispatch({ type: DELETE_TASK_SUCCESS, item: { task_id: getTask()?.task_id } }),
    () => dispatch({ type: CREATE_TIMEOFF_SUCCESS, item: makeOff() }),
    () => dispatch({ type: UPDATE_TIMEOFF, item: { ...getTimeoff(), ...getSpan() } }),
    () =>
      dispatch({ type: DELETE_TIMEOFF_SUCCESS, item: { timeoff_id: getTimeoff()?.timeoff_id } }),
    () => dispatch({ type: LOGGED_TIME_UPDATED, loggedTime: makeEntry() }),
    () => dispatch({ type: LOGGED_TIME_UPDATED, loggedTime: { ...getEntry(), date: getDay() } }),
    () => {
      // Picked once, so that the id and the record belong to the same entry.
      const entry = getEntry();
      return dispatch({ type: LOGGED_TIME_DELETED, id: entry?.logged_time_id, loggedTime: entry });
    },
    () =>
      dispatch({
        type: ONEOFF_CREATED,
        oneOff: makeOneOff(30 + below(4), getDay(), { people_id: pick(PEOPLE) }),
      }),
    () => dispatch({ type: ONEOFF_DELETED, oneOff: { oneoff_id: 30 + below(4) } }),
    () =>
      dispatch({
        type: HOLIDAYS_LOAD_FINISH,
        holidays: [1, 2].slice(below(3)).map((id) => makeHoliday(id, getDay())),
      }),
    () =>
      dispatch({
        type: STATUSES_LOAD_FINISH,
        statuses: [makeStatus(below(4) + 1, { ...getSpan(), people_id: pick(PEOPLE) })],
      }),
    () =>
      dispatch({
        type: PEOPLE_UPDATED,
        person: {
          people_id: pick(PEOPLE),
          end_date: pick([null, getDay()]),
          work_days_hours_history: pick([undefined, [['2024-03-10', [0, 4, 4, 4, 4, 0, 4]]]]),
        },
      }),
    () => {
      const { projects } = getState().projects;
      const project = pick(Object.values(projects));
      return dispatch({ type: PROJECTS_UPDATED, project: { ...project, active: below(2) } });
    },
    () => {
      // Stops the running timer if there is one and starts one otherwise, so this change does not
      // start a second beside it.
      const timer = getActiveTimer(getState());
      if (timer) {
        // A copy, as the stored timer must not be changed outside the reducers.
        const stopped = { ...timer, active: false, end_timestamp: 1 };
        return dispatch({ type: TIMER_STOP, timerId: timer._id, timer: stopped });
      }
      const { account_id = 0 } = getState().currentUser;
      const external_meta = { id: getEntry()?.logged_time_id ?? '', account_id };
      const started = { _id: `t${below(99)}`, active: true, start_timestamp: 0, external_meta };
      return dispatch({ type: TIMER_START, timer: started });
    },
  ];
};
