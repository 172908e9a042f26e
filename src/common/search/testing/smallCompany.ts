/*
 * Offers a small company of linked records for trying out search filters, each kind keyed by its
 * id. Short builders fill in the common fields and spread the rest last, so a record can override
 * any default. The casts allow fields to be left out, so a test that reads a further field has to
 * add it first.
 */
import type { Account } from '@/libs/types/account';
import type { Department } from '@/libs/types/department';
import type { LoggedTime, StoredLoggedTime } from '@/libs/types/loggedTime';
import type { Person } from '@/libs/types/person';
import type { Phase } from '@/libs/types/phase';
import type { Project } from '@/libs/types/project';
import type { StoredTask, Task } from '@/libs/types/task';
import type { Timeoff } from '@/libs/types/timeoff';
import { keyBy } from '../../lib/keyBy';

/**
 * Person 2, for example, replaces employee_type 1 with 0. Departments form a chain: person 1 is in
 * 3, whose parent is 2, whose parent is 1, so finding this person by 'Studio' means climbing two
 * levels.
 */
const person = (people_id: number, name: string, rest: Partial<Person> = {}) =>
  ({
    people_id,
    name,
    active: 1,
    people_type_id: 1,
    employee_type: 1,
    tags: [],
    ...rest,
  }) as Person;
/**
 * Projects 1 and 3 share the name 'Site', but only 1 is active. Project 2 has a null client, while
 * project 3 has no client field at all.
 */
const project = (project_id: number, project_name: string, rest: Partial<Project>) =>
  ({
    project_id,
    project_name,
    active: true,
    status: 2,
    tags: [],
    people_ids: [],
    ...rest,
  }) as Project;
/**
 * The defaults give a billable task without a phase. Tasks 10 and 20 share a name across two
 * projects, task 30 has an empty name, task 40 points to project 9, which isn't in the company,
 * and task 50 has its data_type replaced after the builder has run.
 */
const task = (task_id: string, name: string, people_ids: number[], rest: Partial<Task>) =>
  ({
    task_id,
    name,
    people_ids,
    phase_id: 0,
    status: 2,
    billable: 1,
    data_type: 'full',
    ...rest,
  }) as Task;
/**
 * Time off 2 covers two people and replaces status 2 with -1; time off 3 is the one with a region
 * holiday.
 */
const timeoff = (timeoff_id: number, people_ids: number[], rest: Partial<Timeoff>) =>
  ({
    timeoff_id,
    people_ids,
    timeoff_type_id: 1,
    status: 2,
    data_type: 'full',
    ...rest,
  }) as Timeoff;
/**
 * The task's name comes with the rest. Record 'b' leaves it empty and names task 30 instead, whose
 * own name is empty too.
 */
const logged = (logged_time_id: string, people_id: number, rest: Partial<LoggedTime>) =>
  ({ logged_time_id, people_id, phase_id: 0, hours: 1, data_type: 'full', ...rest }) as LoggedTime;

/** A few records of each kind, with the cases that filters tell apart. */
export const SMALL_COMPANY = {
  accounts: keyBy(
    [
      { account_id: 1, name: 'Olga', management_group: { people: [2], departments: [] } },
      { account_id: 2, name: 'Max' },
    ] as Account[],
    'account_id',
  ),
  clients: keyBy([{ client_id: 1, client_name: 'Acme' }], 'client_id'),
  departments: keyBy(
    [
      { id: 1, name: 'Studio' },
      { id: 2, name: 'Design', parent_id: 1 },
      { id: 3, name: 'Web', parent_id: 2 },
      // Each the other's parent.
      { id: 4, name: 'Sales', parent_id: 5 },
      { id: 5, name: 'Field', parent_id: 4 },
    ] as Department[],
    'id',
  ),
  people: keyBy(
    [
      person(1, 'Ána', {
        department_id: 3,
        job_title: 'Designer',
        tags: [{ name: 'Print', type: 2 }],
      }),
      person(2, 'Bob', {
        department_id: 4,
        people_type_id: 2,
        employee_type: 0,
        job_title: 'Writer',
      }),
      person(3, 'Cyd', { department_id: null, people_type_id: 3, role: { role_id: 5 } }),
      person(4, 'Dan', { department_id: 2, job_title: 'Designer' }),
    ],
    'people_id',
  ),
  projects: keyBy(
    [
      project(1, 'Site', { client_id: 1, project_manager: 1, people_ids: [1], tags: ['Fast'] }),
      project(2, 'Shop', {
        client_id: null,
        project_manager: 2,
        people_ids: [2],
        status: 1,
        non_billable: true,
      }),
      project(3, 'Site', { project_manager: 2, people_ids: [2], active: false }),
    ],
    'project_id',
  ),
  phases: keyBy(
    [{ phase_id: 1, phase_name: 'Build', project_id: 1, people_ids: [3] }] as Phase[],
    'phase_id',
  ),
  tasks: keyBy(
    [
      task('10', 'Draw', [1], { project_id: 1, phase_id: 1 }),
      task('20', 'Draw', [1, 2], { project_id: 2, status: 1, billable: 0 }),
      task('30', '', [2], { project_id: 3, status: 3 }),
      task('40', 'Elsewhere', [2], { project_id: 9 }),
      { ...task('50', 'Known to the search', [3], { project_id: 1 }), data_type: 'search' },
    ] as StoredTask[],
    'task_id',
  ),
  timeoffs: keyBy(
    [
      timeoff(1, [1], {}),
      timeoff(2, [2, 3], { timeoff_type_id: 2, status: -1 }),
      timeoff(3, [2], { region_holiday_id: 7 }),
    ],
    'timeoff_id',
  ),
  timeoffTypes: keyBy(
    [
      { timeoff_type_id: 1, timeoff_type_name: 'Vacation', color: '', active: 1 as const },
      { timeoff_type_id: 2, timeoff_type_name: 'Sick', color: '', active: 1 as const },
    ],
    'timeoff_type_id',
  ),
  loggedTimes: keyBy(
    [
      logged('a', 1, { project_id: 1, task_name: 'Draw', phase_id: 1 }),
      logged('b', 2, { project_id: 2, task_name: '', task_id: '30' }),
    ] as StoredLoggedTime[],
    'logged_time_id',
  ),
};

/**
 * Ties account 1 to person 1, who manages project 1 and is on tasks 10 and 20.
 */
export const OWNER = { account_id: 1, account_type_id: 1, people_id: 1 };
