/*
 * Checks the query that resolveApi builds from filter tokens, and the shape of what it returns.
 * Both calls to the service are stubbed: lookup answers from the table of ids and resolve gives a
 * fixed result. The conversion and grouping in between run for real.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { FilterToken } from '@/libs/types/searchTokens';
import { search } from '../../api3/search';
import { resolveApi } from './resolveApi';

/**
 * Ann and Bob share id 2, which shows whether ids are united without duplicates. A name that is
 * not listed finds nothing.
 */
const IDS: Record<string, number[]> = { Ann: [1, 2], Bob: [2, 3], Billable: [1], Studio: [6] };
const user = { people_id: 7, account_id: 104 };

const filter = (type: string, val: string | string[], operator = ''): FilterToken => ({
  type,
  val,
  operator,
});

/**
 * Returns the query handed to the latest resolve call, not the result of resolving it.
 */
const resolveQuery = async (filters: FilterToken[], who: typeof user | object = user) => {
  await resolveApi({ filters, context: 'schedule', user: who });
  return vi.mocked(search.resolve).mock.lastCall?.[0].query;
};

beforeEach(() => {
  vi.spyOn(search, 'lookup').mockImplementation(async (value) => IDS[value] ?? []);
  vi.spyOn(search, 'resolve').mockResolvedValue({
    contextId: 'a',
    result: { task: [12], people: [3] },
  });
});

const ann = { field: 'people', operator: 'is', value: [1, 2] };
const studio = { field: 'project', operator: 'is', value: [6] };

// In the first case the "or" of Studio opens nothing, as no filter stands before it. The one of
// Ann closes the group with Studio, and the text filter, having no "or", joins Ann. In the case
// with "me", the department is called Ann, a name that lookup knows, so it is missing from the
// query because the filter was dropped and not because nothing was found.
test.each<[string, FilterToken[], object]>([
  [
    'an "or" begins a group that later filters join',
    [filter('project', 'Studio', '|'), filter('person', 'Ann', '|'), filter('contains', 'x')],
    {
      logicalOperator: 'or',
      filters: [
        { logicalOperator: 'and', filters: [studio] },
        {
          logicalOperator: 'and',
          filters: [ann, { field: null, operator: 'contains', value: 'x' }],
        },
      ],
    },
  ],
  [
    'names share their ids',
    [filter('person', ['Ann', 'Nobody', 'Bob'], '-')],
    {
      logicalOperator: 'and',
      filters: [{ field: 'people', operator: 'isNot', value: [1, 2, 3] }],
    },
  ],
  [
    'own projects are those that the account owns',
    [filter('projectStatus', ['Billable', 'Mine'])],
    {
      logicalOperator: 'and',
      filters: [
        { field: 'projectOwner', operator: 'is', value: [104] },
        { field: 'projectStatus', operator: 'is', value: [1] },
      ],
    },
  ],
  [
    'with "me", filters by people are left out',
    [filter('me', ''), filter('department', 'Ann'), filter('project', 'Studio')],
    {
      logicalOperator: 'and',
      filters: [{ field: 'people', operator: 'is', value: 7 }, studio],
    },
  ],
  ['what nobody knows asks nothing', [filter('person', 'Nobody')], { filters: [] }],
])('%s', async (_name, filters, query) => {
  // Matches loosely, so a case may leave out properties, as the last one does with the operator.
  expect(await resolveQuery(filters)).toMatchObject(query);
});

// Such a filter converts to null and is skipped before its "or" is looked at. Otherwise Studio
// would end up in a group of its own inside an "or".
test('"me" without a person opens no group', async () => {
  const filters = [filter('project', 'Studio'), filter('me', '', '|')];
  expect(await resolveQuery(filters, { people_id: null })).toEqual({
    logicalOperator: 'and',
    filters: [studio],
  });
});

// Task ids become strings while people ids stay numbers, and the key `task` becomes `tasks`.
test('the ids come back as the store keeps them', async () => {
  expect(await resolveApi({ filters: [], context: 'logged_time', user })).toEqual({
    contextId: 'a',
    result: { tasks: new Set(['12']), people: new Set([3]) },
  });
});

// One failed lookup rejects before anything is resolved, so no query goes out with a filter
// missing.
test('a name that could not be looked up fails the whole', async () => {
  vi.mocked(search.lookup).mockRejectedValue(new Error('offline'));
  await expect(resolveQuery([filter('person', 'Ann')])).rejects.toThrow('offline');
  expect(search.resolve).not.toHaveBeenCalled();
});
