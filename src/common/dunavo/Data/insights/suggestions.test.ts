import type { Action } from 'redux';
import { expect, test } from 'vitest';
import { RepeatState } from '@/libs/types/repeatState';
import { TaskStatusEnum } from '@/libs/types/taskStatus';
import type { Company } from '../../../../../dev/service/company/company';
import { FETCH_LOCK_LOGGED_TIME_CONFIG_SUCCESS } from '../../../actions/lockLoggedTime/actionTypes';
import { selectPersonById } from '../../../selectors/people/peopleSlice';
import { createCompanyStore } from '../../../store/testing/createCompanyStore';
import { selectIteratorOverAllLoggedTimeSuggestions } from './selectIteratorOverAllLoggedTimeSuggestions';

const SAM = 4;
const WEEK = { startDate: '2024-03-11', endDate: '2024-03-17' };

const LOCKED_TO_TUESDAY = {
  type: FETCH_LOCK_LOGGED_TIME_CONFIG_SUCCESS,
  payload: {
    config: {
      active: 1,
      calendar: [{ triggerDate: '2024-03-13T00:00:00', endDate: '2024-03-12' }],
    },
  },
};

/** The days of March that are offered to Sam for logging, by task. */
const suggest = (change?: (company: Company) => void, user = 'Olivia', action?: Action) => {
  const store = createCompanyStore(user, { change });
  if (action) store.dispatch(action);
  const state = store.getState();
  const person = selectPersonById(state, SAM) ?? expect.unreachable('no Sam');
  const days: Record<string, number[]> = {};
  selectIteratorOverAllLoggedTimeSuggestions(state, WEEK)(person, ({ task_id }, date) => {
    days[task_id] = [...(days[task_id] ?? []), Number(date.slice(-2))];
  });
  return days;
};

const set = <Key extends 'tasks' | 'people' | 'projects'>(
  company: Company,
  kind: Key,
  id: number,
  fields: Partial<Company[Key][number]>,
) => {
  const record = company[kind].find((each) => Object.values(each)[0] === id);
  Object.assign(record ?? expect.unreachable(`no ${id} in ${kind}`), fields);
};

const ALL = { 1001: [11, 12, 13, 14, 15], 1002: [11], 1003: [13], 1005: [13] };
const { 1003: _1003, ...WITHOUT_1003 } = ALL;

test.each<[string, (company: Company) => void, object]>([
  ['the scheduled work days, repetitions from earlier weeks too', () => {}, ALL],
  [
    'a person who has only just joined',
    (company) => set(company, 'people', SAM, { start_date: '2024-03-14' }),
    { 1001: [14, 15] },
  ],
  [
    'a tentative task',
    (company) => set(company, 'tasks', 1003, { status: TaskStatusEnum.Tentative }),
    WITHOUT_1003,
  ],
  ['an archived project', (company) => set(company, 'projects', 2, { active: 0 }), WITHOUT_1003],
  [
    'what was dismissed with 0 hours, on a Saturday that counts as a work day by that',
    (company) => {
      const [entry] = company.loggedTimes;
      const fields = { people_id: SAM, task_id: 1003, reference_date: '2024-03-13', hours: 0 };
      company.loggedTimes = [{ ...(entry ?? expect.unreachable()), ...fields, date: '2024-03-16' }];
      set(company, 'tasks', 1001, { end_date: '2024-03-17' });
    },
    { ...WITHOUT_1003, 1001: [11, 12, 13, 14, 15, 16] },
  ],
  [
    'a day that a task covers twice',
    (company) =>
      set(company, 'tasks', 1003, {
        start_date: '2024-03-05',
        end_date: '2024-03-12',
        repeat_state: RepeatState.Weekly,
        repeat_end_date: '2024-03-12',
      }),
    { ...ALL, 1003: [11, 12, 13, 14, 15] },
  ],
])('offered for logging: %s', (_, change, days) => expect(suggest(change)).toEqual(days));

test('a member is offered nothing of others', () => {
  expect(suggest(undefined, 'Sam')).toEqual(ALL);
  expect(suggest((company) => set(company, 'tasks', 1001, { people_ids: [8] }), 'Sam')).toEqual({
    1002: [11],
    1003: [13],
    1005: [13],
  });
});

test('locked days are not offered', () => {
  expect(suggest(undefined, 'Olivia', LOCKED_TO_TUESDAY)).toEqual({
    1001: [13, 14, 15],
    1003: [13],
    1005: [13],
  });
});
