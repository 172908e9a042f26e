/*
 * Tests the suggestions on a test store, and the truncation of a category also by itself. Most
 * cases call suggest, which reduces an answer to its names and one short text per category. They
 * share the state of an admin whose person id is 1, unless a case builds another.
 */
import { expect, test } from 'vitest';
import { AccountType } from '@/libs/constants/accounts';
import type { SearchDerivedContext } from '@/libs/types/searchTokens';
import { normalize } from '../../../lib/normalize';
import { EMPTY_CONTEXT } from '../../../reducers/search/emptyContext';
import { createTestStore, type TestState } from '../../../store/testing/createTestStore';
import type { RemoteQueryItem } from '../../api/types';
import { projectStatuses, taskStatuses } from '../../context/fixedTokens';
import { type AutocompleteParams, getSearchAutocompleteResults, truncateCandidates } from './index';

const token = <Rest extends object>(type: string, val: string, rest?: Rest) => ({
  type,
  val,
  normalizedVal: normalize(val),
  ...(rest as Rest),
});

/**
 * All people here share the id 1, which does no harm: for an admin outside the single-user view,
 * the visibility check passes before it looks at ids.
 */
const person = (val: string, isActive: boolean) => token('person', val, { ids: [1], isActive });
const department = (id: number, name: string, parent_id?: number) => ({ id, name, parent_id });

/**
 * A2 stands ahead of its parent A and the names are unsorted, so the expected order can't come
 * from the input.
 */
const DEPARTMENTS = [
  department(1, 'C'),
  department(2, 'b'),
  department(3, 'A2', 4),
  department(4, 'A'),
  department(5, 'A1', 4),
];

/**
 * The slices are spread last, so a currentUser given by a test replaces the default one as a
 * whole, its saved searches included.
 */
const createState = (context: Partial<SearchDerivedContext>, slices: TestState = {}) =>
  createTestStore({
    currentUser: {
      account_type_id: AccountType.Admin,
      people_id: 1,
      savedSearches: { 'My bill': [{ type: 'client', val: 'Acme' }], Other: [] },
    },
    departments: { departments: Object.fromEntries(DEPARTMENTS.map((each) => [each.id, each])) },
    search: { _derivedContext: { ...EMPTY_CONTEXT, ...context } },
    ...slices,
  }).getState();

/**
 * The saved search here, "Draft plans", differs from those of the user above, so a result shows
 * which of the two sources was read.
 */
const context: Partial<SearchDerivedContext> = {
  departments: [
    ...DEPARTMENTS.map(({ id, name, parent_id }) => token('department', name, { id, parent_id })),
    token('department', 'None'),
  ],
  people: [person('Zoë', true), person('Adam', false), person('Bea', true)],
  projectStatuses,
  savedSearches: [token('savedSearch', 'Draft plans', { filters: [] })] as never,
  taskStatuses,
  timeoffs: [token('timeoff', 'Sick', { allPeopleIds: [], isActive: true })],
};
const state = createState(context);

const suggest = (params: AutocompleteParams, from = state) => {
  const found = getSearchAutocompleteResults(from, params);
  const { categoryIndices, categorySizes, result } = found;
  // "5: 3 of 3" says that the category begins at index 5 of the names, shows 3 and has 3 in all.
  const sizes = Object.entries(categorySizes).map(([key, { shown, total }]) => [
    key,
    `${categoryIndices[key as 'people']}: ${shown} of ${total}`,
  ]);
  return { names: result.map(({ val }) => val), sizes: Object.fromEntries(sizes) };
};

test('categories stand in their order, each with its first names', () => {
  // Departments have six tokens, but "None" isn't counted, hence 5; C is cut by the limit of 4.
  // Each start is the previous start plus the number shown: 1 + 4 = 5 for people, 5 + 3 = 8 for
  // time off. Adam is archived and stays, since three people are within the limit.
  expect(suggest({ truncateResults: true, subDepartments: true })).toEqual({
    names: [
      'Draft plans',
      ...['A', 'A1', 'A2', 'b'],
      ...['Bea', 'Zoë', 'Adam'],
      'Sick',
      ...['Mine', 'Billable', 'Non-billable', 'Active'],
      ...['Billable', 'Non-Billable', 'Draft', 'Tentative'],
    ],
    sizes: {
      savedSearches: '0: 1 of 1',
      departments: '1: 4 of 5',
      people: '5: 3 of 3',
      timeoffs: '8: 1 of 1',
      projectStatuses: '9: 4 of 8',
      taskStatuses: '13: 4 of 6',
    },
  });
});

test('a name is found by any part, whatever its case and accents', () => {
  // The typed text loses its space, case and accents before matching, and the contains item
  // carries this folded form.
  const { names, sizes } = suggest({ rawInput: ' OE', containsItem: true });
  expect(names).toEqual(['Zoë', 'oe']);
  expect(sizes).toEqual({ people: '0: 1 of 1', contains: '1: 1 of 1' });
});

test('behind an operator there are neither saved searches nor a text to search for', () => {
  // One "Draft" is a project status, the other a task status.
  expect(suggest({ rawInput: '-draft', containsItem: true }).names).toEqual(['Draft', 'Draft']);
  expect(suggest({ rawInput: 'draft' }).names).toEqual(['Draft plans', 'Draft', 'Draft']);
});

test('a sub-department that is found stands below its parent, which doesn’t count', () => {
  // Only A2 matches, so the total is 1; A is added after the count and makes it 2 shown.
  const { names, sizes } = suggest({ rawInput: 'a2', subDepartments: true });
  expect(names).toEqual(['A', 'A2']);
  expect(sizes).toEqual({ departments: '0: 2 of 1' });
});

test('whoever sees only themself filters by other people only on opening them', () => {
  const own = createState(context, {
    currentUser: { account_type_id: AccountType.Admin, people_id: 1, prefs: { me_filter: 1 } },
  });
  for (const [params, from] of [
    [{}, own],
    [{ isLogTimeView: true }, state],
  ] as const) {
    // Departments are missing along with people, though the context has names for both.
    expect(Object.keys(suggest(params, from).sizes)).toEqual([
      'savedSearches',
      'timeoffs',
      'projectStatuses',
      'taskStatuses',
    ]);
    // An opened category is used as it is, without asking which categories are on offer.
    const opened = suggest({ ...params, expandedCategory: 'people' }, from);
    expect(opened.names).toEqual(['Bea', 'Zoë', 'Adam']);
  }
});

test('opened time off begins with any', () => {
  const expandedCategory = 'timeoffs';
  // "*" is put in front after the count, hence 2 shown of 1. The wish to truncate has no effect on
  // an open category.
  expect(suggest({ expandedCategory, truncateResults: true })).toEqual({
    names: ['*', 'Sick'],
    sizes: { timeoffs: '0: 2 of 1' },
  });
  // "*" isn't matched against the text, so it remains when nothing else fits.
  expect(suggest({ expandedCategory, rawInput: 'x' }).names).toEqual(['*']);
});

test('"My projects" stands before all but the saved searches', () => {
  // "My projects" takes index 0 and first records itself under projectStatuses. The category found
  // afterwards overwrites that entry with its own start, 1.
  const { names, sizes } = suggest({ rawInput: 'tentative', myProjectsItem: true });
  expect(names).toEqual(['My projects', 'Tentative', 'Tentative']);
  expect(sizes.projectStatuses).toBe('1: 1 of 1');
  // Here no status matches, so the entry of "My projects" itself remains.
  expect(suggest({ rawInput: 'nothing', myProjectsItem: true }).sizes).toEqual({
    projectStatuses: '0: 1 of 1',
  });
});

test('drafts that are left out still count as shown', () => {
  const { names, sizes } = suggest({ rawInput: 'draft', excludeDraftStatus: true });
  // Only a name that is exactly "draft" is dropped, so "Draft plans" stays.
  expect(names).toEqual(['Draft plans']);
  expect(sizes.projectStatuses).toBe('1: 1 of 1');
});

test('the service’s names take the place of all but saved searches and project statuses', () => {
  // The project comes first here, yet the person leads in the answer: the order of categories
  // decides, not that of the service.
  const items = [
    token('project', 'Billing site', { id: 7, isActive: true }),
    token('person', 'Bill', { id: 2, isActive: true }),
  ] as RemoteQueryItem[];
  const remoteQueryResult = { items, count: 120 };
  // "My bill" is read from the user's saved searches, not from the context. Closed categories
  // count the items at hand, not the 120 that the service reports.
  expect(suggest({ rawInput: 'bill', remoteQueryResult })).toEqual({
    names: ['My bill', 'Bill', 'Billing site', 'Billable', 'Non-billable'],
    sizes: {
      savedSearches: '0: 1 of 1',
      people: '1: 1 of 1',
      projects: '2: 1 of 1',
      projectStatuses: '3: 2 of 2',
    },
  });
  const open = (expandedCategory: AutocompleteParams['expandedCategory']) =>
    suggest({ rawInput: 'bill', remoteQueryResult, expandedCategory }).sizes;
  // For an open category the service's count is the total, except for project statuses, which are
  // matched in the store.
  expect(open('projects')).toEqual({ projects: '0: 1 of 120' });
  expect(open('projectStatuses')).toEqual({ projectStatuses: '0: 2 of 2' });
});

test('the answer stays the same until the question or the names change', () => {
  const ask = (from = state, rawInput = 'a') => getSearchAutocompleteResults(from, { rawInput });
  const answer = ask();
  // Filters aren't among the parts of the state that the selector reads, and a new params object
  // with equal fields counts as the same question.
  expect(ask({ ...state, search: { ...state.search, filters: [] } })).toBe(answer);
  expect(ask(state, 'b')).not.toBe(answer);
  expect(ask(createState({}))).not.toEqual(answer);
});

const listOf = (active: number, archived: number) => [
  ...Array.from({ length: active }, () => ({ isActive: true })),
  ...Array.from({ length: archived }, () => ({ isActive: false })),
];
/**
 * With a limit of 4, department 4 is the last one kept and 5, its child, comes next, so five stay.
 * Without the first entry, 5 is the last one kept and 6 isn't below it, so four stay.
 */
const tree = [{ id: 1 }, { id: 2 }, { id: 3 }, { id: 4 }, { id: 5, parent_id: 4 }, { id: 6 }];

test.each([
  ['archived people while active ones match', 'people', listOf(2, 5), 2],
  ['all but the first of many active people', 'people', listOf(6, 1), 4],
  ['all but the first of many archived people', 'people', listOf(0, 6), 4],
  ['archived types of time off like any others', 'timeoffs', listOf(2, 5), 4],
  ['departments behind the first child of the last', 'departments', tree, 5],
  ['departments whose parent isn’t the last', 'departments', tree.toSpliced(0, 1), 4],
  ['nothing that fits', 'people', listOf(2, 2), 4],
] as const)('a closed category leaves out %s', (_what, key, candidates, kept) => {
  const cut = { key, candidates: [...candidates], maxPerCategory: 4 };
  expect(truncateCandidates(cut)).toEqual(candidates.slice(0, kept));
  // An open category gets back the very same array, not a copy.
  expect(truncateCandidates({ ...cut, expandedCategory: key })).toBe(cut.candidates);
});
