/*
 * Checks the search filters from the query string down to the names found, on stores that
 * createCompanyStore fills with records. The function search sets the filters of a query, reads
 * the passing ids through the selectors and turns them into names, so the expected results are
 * plain lists of names. Two tables of queries run for each kind of record, one for what is found
 * and one for what is hidden, and share a single store. Tests that need other records, another
 * user or other preferences make a store of their own.
 */
import { describe, expect, test } from 'vitest';
import type { TaskSearchGroup } from '@/libs/types/searchContext';
import { getRow } from '../../../dev/service/company/rows';
import type { SearchContextLoadFinishAction } from '../actions/search/actionRecords';
import { SEARCH_CONTEXT_LOAD_FINISH } from '../actions/search/actionTypes';
import { setFilters } from '../actions/search/filters';
import { getFullLoggedTimesList } from '../selectors/loggedTimes';
import { getPeopleListRaw } from '../selectors/people/peopleSlice';
import { getProjectsRawList } from '../selectors/projects/projectsSlice';
import { getTasksMapRaw } from '../selectors/tasks/getTasksList';
import { getFullTasksList } from '../selectors/tasks/tasks';
import { getFullTimeoffsList } from '../selectors/timeoffs';
import { createCompanyStore } from '../store/testing/createCompanyStore';
import { forPeople, forProjects } from './core';
import type { FilterContext } from './core/types';
import { getFiltersFromQueryString } from './helpers/filterQuery';
import { selectPeopleContext } from './selectors/filterContexts';
import { getFilteredEntities } from './selectors/filteredEntities';
import { getSearchFilteredPeopleIds } from './selectors/people';
import { getSearchFilteredProjectsIds } from './selectors/projects';
import { sendDerive } from './service/deriveContextMiddleware';

const KINDS = ['people', 'projects', 'tasks', 'timeoffs', 'loggedTimes'] as const;
type Kind = (typeof KINDS)[number];
type Row = [query: string, names: string];
type Named = [id: unknown, name: string | undefined];

const olivias = createCompanyStore('Olivia');

/** The names of what passes the filters, and of what they hide. */
const search = (kind: Kind, query: string, { dispatch, getState } = olivias) => {
  // The filters live in the store, so they have to be set before the state is read. A state taken
  // earlier would still answer the query of the previous call.
  dispatch(setFilters(getFiltersFromQueryString(query)));
  const state = getState();
  const firstNameOf = (id: number) => state.people.people[id]?.name.split(' ')[0];
  const { task, timeoff, loggedTime } = getFilteredEntities(state);
  // Pairs the ids that pass with every record of the kind, as id and name. Both ids must have the
  // same form, since has() doesn't take 7 for '7'; the ids of time offs are therefore turned into
  // strings, as forTimeoffs does.
  const results: Record<Kind, [passing: ReadonlySet<unknown>, all: Named[]]> = {
    people: [
      getSearchFilteredPeopleIds(state),
      getPeopleListRaw(state).map(({ people_id: id }) => [id, firstNameOf(id)]),
    ],
    projects: [
      getSearchFilteredProjectsIds(state),
      getProjectsRawList(state).map(({ project_id: id, project_name }) => [id, project_name]),
    ],
    tasks: [task, getFullTasksList(state).map(({ task_id: id, name }) => [id, name || 'unnamed'])],
    timeoffs: [
      timeoff,
      getFullTimeoffsList(state).map((each) => [String(each.timeoff_id), each.timeoff_type_name]),
    ],
    loggedTimes: [
      loggedTime,
      getFullLoggedTimesList(state).map(({ logged_time_id: id, people_id, task_name }) => [
        id,
        `${firstNameOf(people_id)}: ${task_name}`,
      ]),
    ],
  };
  const [passing, all] = results[kind];
  // Each id is asked for with has() before the set is spread below. A FilteredIds set tests ids
  // singly only until something lists it and then answers from that list, so in the other order
  // the two ways could no longer disagree.
  const found = all.filter(([id]) => passing.has(id));
  // Asked one by one and listed, they are the same.
  expect([...passing]).toEqual(found.map(([id]) => id));
  // Names are joined in the order of the records and duplicates stay, so 'Vacation, Vacation'
  // stands for two time offs, and an empty text means that no record was left.
  const toText = (records: Named[]) => records.map(([, name]) => name).join(', ');
  return { found: toText(found), hidden: toText(all.filter(([id]) => !passing.has(id))) };
};

/**
 * A row gives a query and the names that pass, in the order of the records rather than of the
 * query: 'person=Tom Becker,Ines Simões' yields 'Ines, Tom'. Values between commas are
 * alternatives, and case and accents don't count, so 'ines simoes' finds Ines Simões.
 */
const FOUND: Record<Kind, Row[]> = {
  people: [
    ['person=ines simoes', 'Ines'],
    ['person=Tom Becker,Ines Simões', 'Ines, Tom'],
    ['personTag=remote', 'Sam, Tom'],
    ['personType=part-time', 'Ines'],
    ['personType=full-time', 'Olivia, Anton, Priya, Sam, Dana, Milo, Tom, Rosa'],
    ['personType=placeholder', 'Motion'],
    ['jobTitle=Designer', 'Ines'],
    ['jobTitle=None', 'Tom'],
    ['manager=Milo Hart', 'Priya, Sam, Ines, Motion'],
    ['department=Design', 'Priya, Ines, Motion'],
    ['department=None', 'Rosa'],
    ['role=4', 'Motion, Rosa'],
    ['role=none', 'Tom'],
    ['client=Copper Kettle', 'Olivia, Anton, Priya, Sam, Dana, Milo, Tom'],
    ['client=No Client', ''],
    ['project=Audio guide', 'Dana, Milo, Motion'],
    ['project=None', 'Rosa'],
    ['projectTag=launch', 'Priya, Sam, Milo, Ines, Tom'],
    ['projectOwner=Milo Hart', 'Priya, Sam, Dana, Tom'],
    ['projectStatus=Draft', 'Priya'],
    ['phase=Build', 'Sam, Tom'],
    ['task=Prototype', 'Sam, Dana, Milo, Ines, Motion'],
    ['task=No task used', 'Priya'],
    ['taskStatus=Completed', 'Sam, Ines'],
    ['timeoff=Sick leave', 'Sam'],
    ['timeoffStatus=Declined', 'Priya'],
    ['contains=audio', 'Dana, Milo, Motion'],
    ['contains=sick', 'Sam'],
  ],
  projects: [
    ['person=Ines Simões', 'Website relaunch, Studio'],
    ['personType=contractor', 'Website relaunch, Ordering app'],
    ['department=None', ''],
    ['project=Audio guide', 'Audio guide'],
    ['project=None', ''],
    ['client=Copper Kettle', 'Ordering app, Brand refresh, Website relaunch'],
    ['client=No Client', ''],
    ['projectTag=retainer', 'Brand refresh'],
    ['projectOwner=Milo Hart', 'Ordering app'],
    ['projectStatus=Mine', 'Studio'],
    ['projectStatus=Archived', 'Spring campaign'],
    ['projectStatus=Non-billable', 'Studio'],
    ['phase=Build', 'Website relaunch'],
    ['task=Prototype', 'Website relaunch, Audio guide'],
    ['task=No task used', 'Ordering app'],
    ['taskStatus=Completed', 'Website relaunch, Ordering app'],
    ['contains=proto', 'Website relaunch, Audio guide'],
    ['contains=sick', ''],
  ],
  tasks: [
    ['person=Ines Simões', 'Stand-up, User interviews, Prototype'],
    ['person=Tom Becker,Motion designer', 'Accessibility audit, Prototype'],
    ['jobTitle=None', 'Accessibility audit'],
    ['department=Brand', 'Stand-up, User interviews, Prototype, Prototype'],
    ['project=Ordering app', 'Checkout, Release plan, Support, unnamed'],
    ['project=None', ''],
    ['client=Northfield Museum', 'Prototype'],
    ['client=No Client', 'Stand-up, Budget planning, Hiring'],
    ['projectTag=retainer', 'Design review, Logo sketches'],
    ['projectOwner=Milo Hart', 'Checkout, Release plan, Support, unnamed'],
    ['projectStatus=Non-billable', 'Stand-up, Budget planning, Hiring'],
    ['phase=Design', 'Page templates, Prototype, Prototype, Usability test'],
    ['task=Stand-up', 'Stand-up'],
    ['task=No task used', 'unnamed'],
    ['taskStatus=Completed', 'Prototype, Support'],
    ['taskStatus=Non-Billable', 'Stand-up, Budget planning, Hiring'],
    ['timeoff=Vacation', ''],
    ['contains=usab', 'Usability test'],
    ['contains=sick', ''],
    // Several filters: all of them, or those before an "or" or those behind it.
    ['project=Website relaunch&person=Tom Becker', 'Accessibility audit'],
    ['project=Website relaunch&phase=%2BBuild', 'Accessibility audit'],
    ['project=Audio guide&phase=|Build', 'Accessibility audit, Prototype'],
    ['phase=|Build', 'Accessibility audit'],
    ['client=Alder Books&phase=-Design', 'User interviews, Accessibility audit'],
    ['task=Hiring&client=|-Copper Kettle&phase=Build', 'Accessibility audit, Hiring'],
  ],
  timeoffs: [
    ['person=Ines Simões', 'Vacation, Public holiday'],
    ['department=Design', 'Vacation, Public holiday, Sabbatical'],
    ['timeoff=Vacation', 'Vacation, Vacation'],
    ['timeoffStatus=Tentative', 'Vacation'],
    ['timeoffStatus=Declined', 'Sabbatical'],
    ['timeoffStatus=Approved', 'Vacation, Sick leave'],
    ['timeoffStatus=Confirmed', ''],
    ['contains=sick', 'Sick leave'],
    ['contains=proto', ''],
  ],
  loggedTimes: [
    ['department=Design', 'Priya: User interviews, Priya: Design review, Ines: User interviews'],
    ['project=Ordering app', 'Sam: Checkout, Sam: Support, Sam: Support'],
    ['client=No Client', 'Olivia: Budget planning'],
    ['phase=Discovery', 'Priya: User interviews, Ines: User interviews'],
    ['task=Logo sketches', 'Milo: Logo sketches'],
    ['taskStatus=Completed', 'Sam: Prototype'],
    ['timeoff=Vacation', ''],
    ['contains=logo', 'Milo: Logo sketches'],
  ],
};

// Work that others share stays, and so does what a filter can't say anything about.
const HIDDEN: Record<Kind, Row[]> = {
  people: [
    ['', ''],
    ['contains=*', ''],
    ['person=-Sam Okafor', 'Sam'],
    ['role=-4', 'Motion, Rosa'],
    ['project=-Audio guide', ''],
    ['taskStatus=-Completed', ''],
    ['timeoff=-Vacation', ''],
  ],
  projects: [
    ['', ''],
    ['role=4', ''],
    ['role=-4', ''],
    ['project=-Website relaunch', 'Website relaunch, Website relaunch'],
    ['person=-Sam Okafor', ''],
    ['taskStatus=-Completed', ''],
    ['timeoff=Vacation', ''],
  ],
  tasks: [
    ['', ''],
    ['role=4', ''],
    ['role=-4', ''],
    ['person=-Milo Hart', 'Prototype, Usability test, Logo sketches'],
    ['project=-Ordering app', 'Checkout, Release plan, Support, unnamed'],
    ['taskStatus=-Completed', 'Prototype, Support'],
    ['timeoff=-Vacation', ''],
  ],
  timeoffs: [
    ['', ''],
    ['role=4', ''],
    ['role=-4', ''],
    ['person=-Sam Okafor', 'Sick leave, Vacation'],
    ['timeoff=-Vacation', 'Vacation, Vacation'],
    ['project=Audio guide', ''],
    ['project=-Audio guide', ''],
  ],
  loggedTimes: [
    ['', ''],
    ['role=4', ''],
    ['role=-4', ''],
    ['person=-Sam Okafor&project=|Website relaunch&project=|Ordering app', 'Sam: Design review'],
    ['task=-Support', 'Sam: Support, Sam: Support'],
  ],
};

describe.each(KINDS)('%s', (kind) => {
  test.each(FOUND[kind])('%j finds %j', (query, names) => {
    expect(search(kind, query).found).toBe(names);
  });

  // Hidden names are those of the records that fail, so an empty text here expects every record of
  // the kind to pass, as for 'role=4' on tasks.
  test.each(HIDDEN[kind])('%j hides %j', (query, names) => {
    expect(search(kind, query).hidden).toBe(names);
  });
});

const OWN_TASKS =
  'Page templates, Stand-up, Checkout, Design review, Accessibility audit, Prototype, Support';

// A filter of people isn't merely passed by all records here, it drops out. If it stayed as a test
// that is always true, 'person=Milo Hart&project=|Ordering app' would find all of OWN_TASKS
// through its first alternative; instead only Checkout and Support are left, the tasks of the
// project.
test.each<[kind: Kind, query: string, names: string]>([
  ['people', '', 'Sam'],
  ['projects', '', 'Website relaunch, Ordering app, Brand refresh, Studio, Spring campaign'],
  ['tasks', '', OWN_TASKS],
  ['timeoffs', '', 'Sick leave, Vacation, Public holiday'],
  // Filters of people count for nothing then.
  ['tasks', 'person=Milo Hart', OWN_TASKS],
  ['tasks', 'person=Milo Hart&project=|Ordering app', 'Checkout, Support'],
  ['tasks', 'project=Website relaunch&person=|Milo Hart&phase=Build', 'Accessibility audit'],
])("of Sam's own %s, %j finds %j", (kind, query, names) => {
  // Each row gets a store that carries the preference, so the shared one goes on showing
  // everyone's records.
  const sams = createCompanyStore('Sam', { user: { prefs: { me_filter: 1 } } });
  expect(search(kind, query, sams).found).toBe(names);
});

// One query is answered twice from the same records. Outside the view 'task=Support' finds Sam,
// who has the task; inside it the person of the logged entry counts, which is the one with id 9.
test('in the log-time view, what was logged counts and a task logged with 0 hours does not', () => {
  const store = createCompanyStore('Olivia', {
    change: ({ loggedTimes }) => {
      // Of two entries named "Support", Tom's counts; Sam's drops the task.
      getRow(loggedTimes, 'logged_time_id', 'lt3').people_id = 9;
      Object.assign(getRow(loggedTimes, 'logged_time_id', 'lt7'), { task_id: 1015, hours: 0 });
    },
  });
  expect(search('people', 'task=Support', store).found).toBe('Sam');
  // The path in the router switches the view, so a copy of the state with another path will do.
  // Its filters are still those that the search above has set, so that call has to come first.
  const router = { location: { pathname: '/log-time' } };
  expect([...getSearchFilteredPeopleIds({ ...store.getState(), router })]).toEqual([9]);
});

// Each query runs in two ways that must agree: through the selectors, and through forPeople and
// forProjects on a context changed by hand.
test.each(['task=Prototype', 'task=No task used', 'contains=proto', 'projectStatus=Draft'])(
  '%j finds the same among tasks that nobody grouped by name, and passes over missing records',
  (query) => {
    const { dispatch, getState } = olivias;
    const filters = getFiltersFromQueryString(query);
    dispatch(setFilters(filters));
    const state = getState();
    const { taskGroups: _, ...ungrouped } = selectPeopleContext(state);
    // Adds a key without a record to tasks and projects, and a list of logged times that holds
    // nothing but a missing one. None of these may cause an error or change the result.
    const context: FilterContext = {
      ...ungrouped,
      tasks: { ...getTasksMapRaw(state), gone: undefined },
      projects: { ...ungrouped.projects, gone: undefined },
      loggedTimes: [undefined],
      isLogTimeView: true,
    };
    const people = forPeople(context, getPeopleListRaw(state), filters);
    const projects = forProjects(context, getProjectsRawList(state), filters);
    expect([...people]).toEqual([...getSearchFilteredPeopleIds(state)]);
    expect([...projects]).toEqual([...getSearchFilteredProjectsIds(state)]);
  },
);

// The setting of the user says true and that of the company 0, so the result tells which one
// counts. The two time offs that FOUND lists under Approved turn up under Confirmed, and Approved
// finds none.
test("the company's preference decides whether time off is approved or confirmed", () => {
  const store = createCompanyStore('Olivia', {
    user: { timeoff_approvals: true },
    change: ({ preferences }) => {
      preferences.timeoff_approvals = 0;
    },
  });
  expect(search('timeoffs', 'timeoffStatus=Confirmed', store).found).toBe('Vacation, Sick leave');
  expect(search('timeoffs', 'timeoffStatus=Approved', store).found).toBe('');
});

// The task comes in through the search context alone and names person 11 and project 3. Those two
// are loaded records and can be found, but there is no task record to list.
test('a task that only the search knows of finds its people and its project, not itself', () => {
  const store = createCompanyStore('Olivia');
  const voices: TaskSearchGroup = {
    val: 'Voices',
    ids: { 1: { personIds: [11], projectId: 3, phaseId: 0, billable: 1, status: 2 } },
  };
  store.dispatch<SearchContextLoadFinishAction>({
    type: SEARCH_CONTEXT_LOAD_FINISH,
    context: { tasks: [voices], timeoffs: [], savedSearches: {} },
    rebuild: false,
  });
  // Comes after the load and before the searches, since the lookups read lists derived from the
  // context that the load brings in.
  sendDerive(store);
  const find = (kind: Kind) => search(kind, 'task=Voices', store).found;
  // The expected names follow the order of KINDS: people, projects, tasks.
  expect(KINDS.slice(0, 3).map(find)).toEqual(['Rosa', 'Audio guide', '']);
});

test('records that lead nowhere or in a circle do no harm', () => {
  const store = createCompanyStore('Olivia', {
    change: ({ departments, tasks }) => {
      getRow(departments, 'department_id', 1).parent_id = 2;
      getRow(departments, 'department_id', 2).parent_id = 1;
      getRow(tasks, 'task_id', 1001).project_id = 99;
    },
  });
  // Each of the two departments now lies below the other, so a match on one brings in both and all
  // below them. For the same query FOUND has only Priya, Ines and Motion.
  const everybodyBelow = 'Priya, Sam, Dana, Ines, Tom, Motion';
  expect(search('people', 'department=Design', store).found).toBe(everybodyBelow);
  // A task whose project is missing goes with no known client. That isn't the same as having none,
  // so 'No Client' hides it, while the negated filter below lets it pass.
  expect(search('tasks', 'client=No Client', store).hidden).toMatch(/^Page templates/);
  expect(search('tasks', 'client=-Alder Books', store).found).toMatch(/^Page templates/);
});
