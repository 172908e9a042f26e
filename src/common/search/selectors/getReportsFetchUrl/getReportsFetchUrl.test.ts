import { expect, test } from 'vitest';
import type { Project } from '@/libs/types/project';
import type { FilterToken, SearchDerivedContext } from '@/libs/types/searchTokens';
import { EMPTY_CONTEXT } from '../../../reducers/search/emptyContext';
import { createTestStore } from '../../../store/testing/createTestStore';
import { getReportQueryFromFilters, type ReportSettings, selectReportsFetchUrl } from './index';

const token = <Rest extends object>(val: string, rest: Rest) => ({
  type: '',
  val,
  normalizedVal: val.toLowerCase(),
  ...rest,
});

const context: SearchDerivedContext = {
  ...EMPTY_CONTEXT,
  accountManagedPeople: { 40: [2, 3], 41: [5] },
  clients: [token('Acme', { id: 8, peopleIds: [] })],
  departments: [token('Web', { id: 4 }), token('None', {})],
  managers: [token('Lee', { account_id: 40 }), token('Kim', { account_id: 41 })],
  people: [
    token('Ann', { ids: [1, 2], isActive: true }),
    token('Bo', { ids: [3], isActive: true }),
    token('Cy', { ids: [4], isActive: true }),
  ],
  phases: [token('Build', { ids: [20, 21], allPeopleIds: [] })],
  projectOwners: [token('Lee', { accountIds: [40, 42], allPeopleIds: [] })],
  projects: [
    token('Site', { ids: [10, 11], allPeopleIds: [] }),
    token('None', { ids: [], allPeopleIds: [] }),
  ],
  timeoffs: ['Sick', 'Vacation'].map((val) => token(val, { allPeopleIds: [], isActive: true })),
};

const projects = Object.fromEntries(
  [0, 1, 2, 2].map((status, id) => [id, { project_id: id, status, active: true } as Project]),
);

const RANGE = { startDate: '2025-03-07', endDate: new Date(2025, 11, 31) };

/** Each block as texts such as "task_status_id nin [3]". */
const ask = (
  filters: readonly FilterToken[],
  settings: Partial<ReportSettings> = {},
  isMe = false,
) => {
  const pairs = getReportQueryFromFilters(
    filters,
    context,
    { ...RANGE, ...settings },
    isMe,
    projects,
  );
  const blocks: { field: string; operator: string; value: unknown }[][] = JSON.parse(
    pairs[2]?.[1] ?? '',
  );
  return blocks.map((block) =>
    block.map(({ field, operator, value }) => `${field} ${operator} ${JSON.stringify(value)}`),
  );
};

test.each<[type: string, val: string | string[], operator: string, conditions: string[]]>([
  ['department', ['Web', 'None'], '', ['department_id in [4,-1]']],
  ['client', 'Acme', '-', ['client_id nin [8]']],
  ['client', 'acme', '', ['client_id in []']],
  ['person', ['Ann', 'Bo'], '', ['people_id in [1,2,3]']],
  ['projectOwner', 'Lee', '', ['project_creator_id in [40,42]']],
  ['project', ['SITE', 'None'], '', ['project_id in [10,11,-1]']],
  ['phase', 'Build', '', ['phase_id in [20,21]']],
  ['jobTitle', ['None', 'Writer'], '', ['role_id in [-1]']],
  ['jobTitle', 'Writer', '-', ['job_title nin ["Writer"]']],
  ['task', 'Copy', '', ['task_meta_name in ["Copy"]']],
  ['personTag', 'Remote', '', ['people_tag_name in ["Remote"]']],
  ['projectTag', 'Launch', '', ['project_tag_name in ["Launch"]']],
  // Ann of id 1 is somebody else than the managed Ann.
  ['manager', 'Lee', '', ['people_id in [2,3]']],
  ['manager', 'Lee', '+', ['people_id in [2,3]']],
  ['manager', 'Lee', '|-', ['people_id nin [2,3]']],
  ['timeoff', 'Sick', '', ['timeoff_type_name in ["Sick"]']],
  ['timeoff', '*', '', []],
  ['timeoff', '*', '-', ['timeoff_type_name nin ["Sick","Vacation"]']],
  ['taskStatus', 'Completed', '-', ['task_status_id nin [3]']],
  ['taskStatus', 'Billable', '', ['task_status_id in [1,2,3]', 'is_task_billable in true']],
  ['taskStatus', 'Non-Billable', '-', ['task_status_id in [1,2,3]', 'is_task_billable nin false']],
  ['taskStatus', ['Billable', 'Non-Billable'], '', ['task_status_id in [1,2,3]']],
  ['taskStatus', ['Tentative', 'Confirmed', 'Completed'], '', ['task_status_id in [1,2,3]']],
  ['taskStatus', 'Draft', '', ['task_status_id in [0]']],
  ['taskStatus', ['Draft', 'Tentative'], '', ['task_status_id in [1]']],
  ['taskStatus', ['Draft', 'Tentative'], '-', ['task_status_id nin [0,1]']],
  ['timeoffStatus', ['Declined', 'Tentative'], '', ['timeoff_status_id in [1]']],
  ['timeoffStatus', ['Confirmed', 'Tentative'], '', []],
  [
    'personType',
    ['Contractor', 'Part-time'],
    '',
    ['people_type_id in [2]', 'people_employee_type in 0'],
  ],
  ['personType', ['Full-time', 'Part-time'], '', []],
  ['projectStatus', 'Mine', '', ['project_creator_id in "me"']],
  ['projectStatus', 'Billable', '-', ['is_project_non_billable nin false']],
  ['projectStatus', 'Archived', '', ['is_project_active in false']],
  ['projectStatus', 'Draft', '', ['project_id in [0]']],
  ['projectStatus', 'Confirmed', '-', ['project_id nin [2,3]']],
  ['contains', 'x', '', []],
])('the filter %s of %j with operator "%s" asks for %j', (type, val, operator, conditions) => {
  expect(ask([{ type, val, operator }])).toEqual([conditions]);
});

test('an or begins a new block, and each block gets what the report asks for', () => {
  const filters = [
    { type: 'taskStatus', val: 'Tentative' },
    { type: 'person', val: 'Cy', operator: '-' },
    { type: 'contains', val: 'x', operator: '|' },
    { type: 'project', val: 'Site', operator: '|' },
  ];
  const settings = {
    taskStatus: ['Completed', 'Billable'],
    activeMode: 1,
    activeTeamModes: [0, 2],
  };
  const common = ['people_type_id in [1,3]', 'is_people_active in true', 'people_id in ["me"]'];
  expect(ask(filters, settings, true)).toEqual([
    ['task_status_id in [1]', 'people_id nin [4]', 'is_task_billable in true', ...common],
    ['project_id in [10,11]', 'task_status_id in [3]', 'is_task_billable in true', ...common],
  ]);
});

test.each<[what: string, settings: Partial<ReportSettings>, conditions: string[]]>([
  ['nothing', { activeMode: 2, activeTeamModes: [0, 1, 2] }, []],
  ['inactive people', { activeMode: 0 }, ['is_people_active in false']],
  ['all but drafts', { taskStatus: ['Draft'] }, ['task_status_id in [1,2,3]']],
  [
    'a draft project',
    { taskStatus: ['Confirmed'], project: { status: 0 } },
    ['task_status_id in [0]'],
  ],
  [
    'time off that waits or was declined',
    { timeOffStatus: ['Declined', 'Tentative'], timeoffApprovalsEnabled: true },
    ['timeoff_status_id in [-1,1]'],
  ],
])('a report without filters asks for %s', (_what, settings, conditions) => {
  expect(ask([], settings)).toEqual([conditions]);
});

test('the URL follows the filters of the search bar', () => {
  const store = createTestStore({
    search: { filters: [{ type: 'task', val: "Bob's & co" }], _derivedContext: context },
  });
  const url = selectReportsFetchUrl(
    store.getState(),
    RANGE,
    'https://reports.tavro.example/people',
  );
  expect(url).toBe(
    'https://reports.tavro.example/people?end_date=12-31-2025&start_date=03-07-2025&query=' +
      '%5B%5B%7B%22field%22%3A%22task_meta_name%22%2C%22operator%22%3A%22in%22%2C' +
      '%22value%22%3A%5B%22Bob%27s%20%26%20co%22%5D%7D%5D%5D',
  );
});
