/*
 * Checks the order of rows from both sorters, called directly with small hand-made inputs. Within
 * a test, the inputs and their `memory` are mostly carried from call to call, and changes are
 * assigned into them for good. The order of the expectations therefore matters: later ones rely on
 * what earlier calls have remembered.
 */
import { expect, test } from 'vitest';
import { datesCreator } from '@/libs/dates/datesCreator';
import { PersonType } from '@/libs/types/person';
import type { EnrichedProject } from '@/libs/types/project';
import type { CellStore } from '../../types/engine';
import { WORK_DAY } from '../useCells/calendar/workDayMarkers';
import { getPeopleSortedRows, type PeopleInputs } from './getPeopleSortedRows';
import { getProjectSortedRows, type ProjectInputs } from './getProjectSortedRows';
import type { OrderedPerson, ScheduleRow } from './ScheduleRow';
import type { SortPrefs } from './useSortPrefs';

const makePerson = (people_id: number, name: string, fields?: Partial<OrderedPerson>) =>
  ({ people_id, name, people_type_id: PersonType.EMPLOYEE, ...fields }) as OrderedPerson;

/**
 * Made anew for each set of inputs, since sorting writes into the records. The small letter in cem
 * shows that case does not count: by character code, that name would come after Dan.
 */
const makePeople = () => ({
  1: makePerson(1, 'Ann', { job_title: 'Welder' }),
  2: makePerson(2, 'Bea', { job_title: 'Baker' }),
  3: makePerson(3, 'cem'),
  4: makePerson(4, 'Dan', { job_title: 'Tailor' }),
});
const BY_NAME = {
  sked_sort_by: 'name',
  sked_sort_dir: 'asc',
  sked_projview_sort_by: 'name',
  sked_projview_sort_dir: 'asc',
} as SortPrefs;

const dates = datesCreator();
/**
 * The first part of the descriptor is the week column, which serves as the start of the loaded
 * range.
 */
const [WEEK] = dates.toDescriptor('2024-05-06');

/** The hours of each person's Monday. */
const makeCells = (hours: Record<string, number>) =>
  ({
    _allLoaded: true,
    // A key such as `person-3:12` is cut down to `3` to find the hours. They stand at index 1, and
    // the indexes after it are left out, which the reckoning takes as 0.
    _getCell: (key: string) => ({
      workDays: Array(7).fill(WORK_DAY),
      dayHours: [0, hours[key.replace(/^person-(\d+):.*/, '$1')] ?? 0],
    }),
  }) as unknown as CellStore;

const makeInputs = (prefs: Partial<SortPrefs>): PeopleInputs => ({
  visiblePeople: makePeople(),
  prefs: { ...BY_NAME, ...prefs },
  logTimeView: false,
  memory: {},
  insights: undefined,
  skipInsights: true,
  hasFetchedRange: true,
  fetchedRanges: [WEEK],
  weeksPerFetch: 1,
  cells: makeCells({}),
  numDays: 7,
  dates,
  user: { work_days_hours: [0, 8, 8, 8, 8, 8, 0] },
});
/**
 * Dropping the prefix lets the ids of people be joined into a short string such as 3412; project
 * ids keep theirs.
 */
const idsOf = (rows: ScheduleRow[]) => rows.map(({ id }) => id.replace(/^person-/, ''));

test('people stand in the chosen order, or in the one that the user arranged', () => {
  const sort = (prefs: Partial<SortPrefs>) =>
    idsOf(getPeopleSortedRows(makeInputs(prefs))).join('');
  expect(sort({})).toBe('1234');
  expect(sort({ sked_sort_dir: 'desc' })).toBe('4321');
  // Baker, Tailor and Welder come in turn, then cem, who has no job title.
  expect(sort({ sked_sort_by: 'job_title' })).toBe('2413');

  // Dan shares the place of cem, who has none of his own and so goes first.
  const arranged = { sked_custom_sort: 1, people_order: { 4: 2, 2: 2, 1: 9 } } as const;
  const custom_priority = { 2: [4] };
  // By name, cem is at position 2 and so gets order 2, ahead of Dan and Bea who were given it. Dan
  // has place 0 there, Bea is added behind him at 1, and Ann comes last with order 9.
  expect(sort({ ...arranged, custom_priority })).toBe('3421');
  // The sort has filled in the given lists itself: Bea joins Dan, Ann opens a list for 9, and cem
  // gets no entry.
  expect(custom_priority).toEqual({ 2: [4, 2], 9: [1] });
  expect(sort({ ...arranged, sked_custom_sort: 0 })).toBe('1234');
});

test('by availability, people keep their places while tasks move between them', () => {
  const inputs = makeInputs({ sked_sort_by: 'avail' });
  const sort = (changes: Partial<PeopleInputs>) =>
    idsOf(getPeopleSortedRows(Object.assign(inputs, changes))).join('');
  // Before the range is fetched no availability is reckoned or remembered, so the order by name is
  // seen.
  expect(sort({ hasFetchedRange: false })).toBe('1234');
  // With 8 hours booked cem is the least free, then Dan with 4; Ann and Bea have nothing booked
  // and stay in order of name.
  expect(sort({ hasFetchedRange: true, cells: makeCells({ 3: 8, 4: 4 }) })).toBe('3412');
  // Ann's new hours change nothing, as the figures for this direction are remembered.
  expect(sort({ cells: makeCells({ 1: 8 }) })).toBe('3412');
  // The other direction reckons anew, now from the cells of the step before: Ann is the least free
  // and comes last.
  expect(sort({ prefs: { ...inputs.prefs, sked_sort_dir: 'desc' } })).toBe('2341');
});

const makeProject = (project_id: number, fields: Partial<EnrichedProject>) =>
  ({ project_id, active: true, all_people_ids: [], client_name: '', ...fields }) as EnrichedProject;

test('projects have their people under them, in an order that later dates leave alone', () => {
  const early = makeProject(1, { project_name: 'Yard', start_date: '2024-05-01' });
  const late = makeProject(2, { project_name: 'Quay', start_date: '2024-06-01' });
  const inputs: ProjectInputs = {
    visibleProjects: [
      makeProject(3, { project_name: 'Past', active: false }),
      { ...late, all_people_ids: [4, 3, 1, 99] },
      { ...early, all_people_ids: [2], tentative: true },
    ],
    visiblePeople: makePeople(),
    prefs: {
      ...BY_NAME,
      sked_projview_sort_by: 'start_date',
      projview_people_order: { 2: { 1: 1, 4: 1 } },
      projview_people_custom_priority: { 2: { 1: [4, 1] } },
    },
    logTimeView: false,
    filters: [],
    expandedProjectIds: { 2: true },
    memory: {},
  };
  const list = (changes: Partial<ProjectInputs>) =>
    getProjectSortedRows(Object.assign(inputs, changes));

  // By name, Ann, cem and Dan are at 0, 1 and 2. All three end up with order 1: cem by position
  // and therefore first, then Dan and Ann by their places 0 and 1. The inactive project is absent,
  // and project 1 is collapsed.
  expect(idsOf(list({}))).toEqual(['project-1', 'project-2', '3', '4', '1']);
  expect(list({})[1]).toMatchObject({ isCollapsed: false, numActivePeople: 3, numTotalPeople: 4 });
  expect(list({})[2]).toMatchObject({ key: 'person-2-3', projectId: 2 });

  const moved = [{ ...early, start_date: '2024-07-01' }, late];
  const collapsed = { visibleProjects: moved, expandedProjectIds: undefined };
  // Yard now starts after Quay but stays first, because type, direction and filters are those of
  // the snapshot.
  expect(idsOf(list(collapsed))).toEqual(['project-1', 'project-2']);
  // A new empty list is another filter list, so the July date is read at last and Yard moves
  // behind Quay.
  expect(idsOf(list({ filters: [] }))).toEqual(['project-2', 'project-1']);
  const tentative = [late, { ...early, tentative: true }];
  expect(idsOf(list({ visibleProjects: tentative, logTimeView: true }))).toEqual(['project-2']);
});
