import { expect, test } from 'vitest';
import type { CurrentUser } from '@/libs/types/currentUser';
import type { LoggedTime } from '@/libs/types/loggedTime';
import { SEARCH_SET_FILTERS } from '../actions/search/actionTypes';
import { getFiltersFromQueryString } from './helpers/filterQuery';
import { type FilteredEntities, matchFilteredEntity } from './helpers/matchFilteredEntity';
import { getFilteredEntities } from './selectors/filteredEntities';
import { getSearchFilteredPeopleIds } from './selectors/people';
import { getSearchFilteredProjectsIds } from './selectors/projects';
import { createSearchedStore } from './testing/createSearchedStore';
import { OWNER, SMALL_COMPANY } from './testing/smallCompany';

const search = (query: string, user: Partial<CurrentUser> = OWNER) => {
  const store = createSearchedStore(SMALL_COMPANY, user);
  store.dispatch({ type: SEARCH_SET_FILTERS, filters: getFiltersFromQueryString(query) });
  const state = store.getState();
  const entities = getFilteredEntities(state);
  const list = (ids: ReadonlySet<unknown>) => [...ids].join(' ');
  const find = (type: keyof FilteredEntities, records: object) => {
    const found = Object.keys(records).filter((id) => matchFilteredEntity(entities, type, id));
    // Asked one by one and listed, they are the same.
    expect([...entities[type]]).toEqual(found);
    return found.join(' ');
  };
  return {
    people: list(getSearchFilteredPeopleIds(state)),
    projects: list(getSearchFilteredProjectsIds(state)),
    tasks: find('task', SMALL_COMPANY.tasks),
    timeoffs: find('timeoff', SMALL_COMPANY.timeoffs),
    logged: find('loggedTime', SMALL_COMPANY.loggedTimes),
  };
};

const EVERYTHING = {
  people: '1 2 3 4',
  projects: '1 2 3',
  tasks: '10 20 30 40',
  timeoffs: '1 2 3',
  logged: 'a b',
};

type Found = Partial<typeof EVERYTHING>;

test.each<[query: string, found: Found]>([
  ['', EVERYTHING],
  // People, and what belongs to them.
  ['person=ana', { people: '1', projects: '1', tasks: '10 20', timeoffs: '1', logged: 'a' }],
  ['person=Cyd', { projects: '1', timeoffs: '2' }],
  ['person=Cyd,Bob', { people: '2 3', projects: '1 2 3' }],
  ['personTag=print', { people: '1', tasks: '10 20' }],
  ['personType=part-time', { people: '2' }],
  ['personType=full-time', { people: '1 4' }],
  ['personType=placeholder', { people: '3', timeoffs: '2' }],
  ['jobTitle=None', { people: '3', timeoffs: '2' }],
  ['manager=Olga', { people: '2', projects: '2 3' }],
  ['department=Studio', { people: '1 4', tasks: '10 20', logged: 'a' }],
  ['department=Field', { people: '2' }],
  ['department=None', { people: '3', timeoffs: '2', tasks: '' }],
  ['role=5', { ...EVERYTHING, people: '3' }],
  ['role=none', { people: '1 2 4' }],
  // Projects, and what belongs to them.
  [
    'project=Site',
    { people: '1 2 3', projects: '1 3', tasks: '10 30', timeoffs: '1 2 3', logged: 'a' },
  ],
  ['project=None', { people: '4', projects: '' }],
  ['projectTag=fast', { people: '1 3', projects: '1', tasks: '10' }],
  ['projectOwner=Max', { people: '2', projects: '2 3', tasks: '20 30', logged: 'b' }],
  ['projectStatus=Mine', { people: '1 3', projects: '1', tasks: '10' }],
  ['projectStatus=Archived', { projects: '3', tasks: '30' }],
  ['projectStatus=Non-billable', { projects: '2', logged: 'b' }],
  ['client=Acme', { people: '1 3', projects: '1', tasks: '10', logged: 'a' }],
  ['client=No Client', { people: '', projects: '', tasks: '20 30', logged: 'b' }],
  ['phase=Build', { people: '3', projects: '1', tasks: '10', logged: 'a' }],
  ['task=Draw', { people: '1 2', projects: '1 2', tasks: '10 20', logged: 'a' }],
  ['task=No task used', { people: '2', projects: '3', tasks: '30', logged: 'b' }],
  ['taskStatus=Completed', { people: '2', projects: '3', tasks: '30', logged: 'b' }],
  ['taskStatus=Non-Billable', { people: '1 2', projects: '2', tasks: '20' }],
  ['timeoff=Sick', { people: '2 3', projects: '1 2 3', tasks: '', timeoffs: '2', logged: '' }],
  ['timeoffStatus=Declined', { people: '2 3', timeoffs: '2' }],
  ['timeoffStatus=Confirmed', { people: '1', timeoffs: '1' }],
  ['timeoffStatus=Approved', { people: '', timeoffs: '' }],
  // Parts of names.
  ['contains=dra', { people: '1 2', projects: '1 2', tasks: '10 20', timeoffs: '', logged: 'a' }],
  ['contains=sic', { people: '2 3', timeoffs: '2', projects: '' }],
  ['contains=*', { projects: '1 2 3', tasks: '10 20 30 40' }],
  // Expressions.
  ['project=Site&person=-Bob', { tasks: '10', people: '1 3' }],
  ['project=Shop&phase=|Build', { tasks: '10 20' }],
  ['phase=|Build', { tasks: '10' }],
  ['project=Site&phase=%2BBuild', { tasks: '10' }],
  ['project=Shop&project=|-Site', { tasks: '20 40' }],
  // Work that Bob shares stays, and so does what a filter can't say anything about.
  [
    'person=-Bob',
    { people: '1 3 4', projects: '1 2 3', tasks: '10 20', timeoffs: '1 2', logged: 'a' },
  ],
  ['project=-Site', { ...EVERYTHING, projects: '2', tasks: '20 40', logged: 'b' }],
  ['taskStatus=-Completed', { people: '1 2 3 4', projects: '1 2 3', tasks: '10 20 40' }],
  ['timeoff=-Sick', { ...EVERYTHING, timeoffs: '1 3' }],
  ['role=-5', { ...EVERYTHING, people: '1 2 4' }],
])('%s', (query, found) => {
  expect(search(query)).toMatchObject(found);
});

const ONLY_MINE = { prefs: { me_filter: 1 } } as const;

test.each<[query: string, found: Found]>([
  ['', { people: '1', projects: '1', tasks: '10 20', timeoffs: '1', logged: 'a' }],
  ['person=Bob', { tasks: '10 20' }],
  ['person=Bob&project=|Shop', { tasks: '20' }],
  ['project=Site&person=|Bob&phase=Build', { tasks: '10' }],
])('of my own: %s', (query, found) => {
  expect(search(query, { ...OWNER, ...ONLY_MINE })).toMatchObject(found);
});

test('in the log-time view, what was logged counts and a task logged with 0 hours does not', () => {
  const entry = { ...SMALL_COMPANY.loggedTimes.a, task_name: 'Elsewhere' } as LoggedTime;
  const loggedTimes = {
    c: { ...entry, logged_time_id: 'c', people_id: 4 },
    d: { ...entry, logged_time_id: 'd', people_id: 2, task_id: 40, hours: 0 },
  };
  const store = createSearchedStore({ ...SMALL_COMPANY, loggedTimes }, OWNER);
  store.dispatch({
    type: SEARCH_SET_FILTERS,
    filters: getFiltersFromQueryString('task=Elsewhere'),
  });
  const state = store.getState();
  expect([...getSearchFilteredPeopleIds(state)]).toEqual([2]);
  const router = { location: { pathname: '/log-time' } };
  expect([...getSearchFilteredPeopleIds({ ...state, router })]).toEqual([4]);
});

test("the company's preference decides whether time off is approved or confirmed", () => {
  const store = createSearchedStore(SMALL_COMPANY, { ...OWNER, timeoff_approvals: false });
  const find = (query: string) => {
    store.dispatch({ type: SEARCH_SET_FILTERS, filters: getFiltersFromQueryString(query) });
    const state = store.getState();
    const companyPrefs = { ...state.companyPrefs, timeoff_approvals: true };
    return [...getFilteredEntities({ ...state, companyPrefs }).timeoff];
  };
  expect(find('timeoffStatus=Approved')).toEqual(['1']);
  expect(find('timeoffStatus=Confirmed')).toEqual([]);
});
