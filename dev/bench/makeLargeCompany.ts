/*
 * Makes the record maps of a large company by plain arithmetic, without any chance, so that two
 * runs measure the same data. Each map comes from `makeMany`, which counts from 1 and hands the
 * number to a function that builds the record. Links between records are worked out from the same
 * number with a remainder, so they point to ids that exist. The small helpers for people,
 * projects, teams and phases therefore have to agree with the sizes and with each other.
 */
import { fastDictionary } from '@/common/lib/fast-object-spread';
import { AccountType } from '@/libs/constants/accounts';
import { TAG_TYPE } from '@/libs/constants/tags';
import type { Account } from '@/libs/types/account';
import type { Client } from '@/libs/types/client';
import type { Department } from '@/libs/types/department';
import type { LoggedTime } from '@/libs/types/loggedTime';
import { type Person, PersonType } from '@/libs/types/person';
import type { Phase } from '@/libs/types/phase';
import { type Project, ProjectStatus } from '@/libs/types/project';
import { RepeatState } from '@/libs/types/repeatState';
import type { Task } from '@/libs/types/task';
import type { Timeoff } from '@/libs/types/timeoff';
import type { TimeoffType } from '@/libs/types/timeoffType';

/**
 * The number of phases depends on the number of projects. `toPhase` gives at most 2,999 + 3,000 *
 * 5 = 17,999, so fewer phases than that would leave tasks with a phase that does not exist.
 */
const SIZE = {
  people: 5_000,
  projects: 3_000,
  phases: 20_000,
  tasks: 50_000,
  loggedTimes: 50_000,
  timeoffs: 10_000,
};

/**
 * Twelve first names and eleven last names have no common factor, so stepping through both lists
 * gives 132 different pairs before one returns. People carry their number in the name as well,
 * which keeps those names unique.
 */
const FIRST_NAMES = 'Amelia Björn Chloé Darius Esther Farid Greta Hugo Ines Jonas Kofi Lena'.split(
  ' ',
);
const LAST_NAMES = 'Abbott Brandt Castro Dietz Eriksen Fischer Grant Hill Ito Jansen King'.split(
  ' ',
);
/**
 * Ten words, as in the list of things below. The callers multiply the index by 3 or 7, which share
 * no factor with ten, so that each word still gets its turn but in another order than its partner.
 */
const WORK = 'Design Research Review Workshop Copy Testing Planning Build Support Reporting'.split(
  ' ',
);
const THINGS = 'Website App Campaign Brochure Portal Shop Catalogue Archive Studio Tour'.split(' ');
const PLACES = 'North South Harbour Hill River Market Garden Station'.split(' ');

/**
 * The remainder wraps the index round, so any whole number from 0 up finds an item as long as the
 * list is not empty; the cast relies on that.
 */
const pick = <Item>(items: readonly Item[], index: number) => items[index % items.length] as Item;

/** Records by id, made from the numbers 1, 2, 3 and so on. */
const makeMany = <Item>(
  count: number,
  make: (number: number) => Item,
  toId: (number: number) => number | string = (number) => number,
): Record<string, Item> => {
  // The key comes from `toId`, while the record sets its own id inside `make`. Both have to use
  // the same function, as tasks and logged times do, or a record would lie under a key that is not
  // its id.
  const records = fastDictionary<Item>();
  for (let number = 1; number <= count; number++) records[toId(number)] = make(number);
  return records;
};

// One company's ids lie apart, and a map's speed depends on its keys.
const toTaskId = (number: number) => String(48_000_000 + number * 37);
/**
 * The sum has twelve hexadecimal digits for all 50,000 entries, and twelve sixes in front fill it
 * up to 24 characters. It stays well below 2 ** 53, so no two numbers are rounded to the same id.
 */
const toLoggedTimeId = (number: number) =>
  (0x65f1a2b3c4d5 + number * 7_919).toString(16).padStart(24, '6');

/**
 * Phases, tasks and time off all get these same three days, and logged time the first of them. A
 * benchmark that needs records on different days has to move them itself.
 */
const DAY = { start_date: '2024-03-13', end_date: '2024-03-15' };

/**
 * Ids start at 1, hence the added one: seed 4,999 gives person 5,000, and seed 5,000 gives person
 * 1.
 */
const toPerson = (seed: number) => (seed % SIZE.people) + 1;
/**
 * Also decides which project a phase belongs to, and `toPhase` is built to undo it: for project 1
 * and seed 5 it gives phase 0 + 3,000 * 1 = 3,000, and `toProject(3_000)` is 1 again.
 */
const toProject = (seed: number) => (seed % SIZE.projects) + 1;
/**
 * Project 1 gets the people 2 to 7. A task takes one or two entries from the team, starting at
 * index 4 at the latest, so six entries are just enough. Task 7 starts at index 2 and takes two.
 */
const toTeam = (project: number) => [1, 2, 3, 4, 5, 6].map((step) => toPerson(project * step));
/** One of the project's own phases. */
const toPhase = (project: number, seed: number) => project - 1 + SIZE.projects * ((seed % 5) + 1);

/** The record maps of a made-up company; the same ones each time. */
export const makeLargeCompany = () => ({
  accounts: makeMany(
    200,
    (account_id): Account => ({
      account_id,
      name: `${pick(FIRST_NAMES, account_id)} ${pick(LAST_NAMES, account_id * 3)}`,
      email: `account${account_id}@example.com`,
      account_type: account_id === 1 ? AccountType.AccountOwner : AccountType.Manager,
      department_filter: null,
      management_group: { people: [toPerson(account_id * 7)], departments: [] },
    }),
  ),
  clients: makeMany(
    300,
    (client_id): Client => ({
      client_id,
      client_name: `${pick(PLACES, client_id)} ${pick(THINGS, client_id * 3)} ${client_id}`,
    }),
  ),
  departments: makeMany(
    40,
    (id): Department => ({
      id,
      name: `${pick(WORK, id)} ${id}`,
      parent_id: id > 10 ? (id % 10) + 1 : null,
    }),
  ),
  people: makeMany(
    SIZE.people,
    (people_id): Person => ({
      people_id,
      name: `${pick(FIRST_NAMES, people_id)} ${pick(LAST_NAMES, people_id * 5)} ${people_id}`,
      job_title: `${pick(WORK, people_id * 3)} lead`,
      people_type_id: PersonType.EMPLOYEE,
      employee_type: 1,
      active: 1,
      start_date: null,
      end_date: null,
      department_id: (people_id % 40) + 1,
      tags: [{ name: `${pick(WORK, people_id * 7)} skills`, type: TAG_TYPE.PEOPLE }],
    }),
  ),
  projects: makeMany(
    SIZE.projects,
    (project_id): Project => ({
      project_id,
      project_name: `${pick(PLACES, project_id)} ${pick(THINGS, project_id * 3)} ${project_id}`,
      client_id: (project_id % 300) + 1,
      active: true,
      project_manager: (project_id % 200) + 1,
      common: false,
      set_dates: {},
      budget_total: null,
      default_hourly_rate: null,
      ext_calendar_count: 0,
      status: ProjectStatus.Confirmed,
      people_ids: toTeam(project_id),
      tags: [`${pick(THINGS, project_id)} team`],
    }),
  ),
  phases: makeMany(
    SIZE.phases,
    (phase_id): Phase => ({
      phase_id,
      project_id: toProject(phase_id),
      phase_name: `${pick(WORK, phase_id)} ${phase_id % 500}`,
      ...DAY,
      active: true,
      budget_total: null,
      default_hourly_rate: null,
      status: ProjectStatus.Confirmed,
      people_ids: toTeam(toProject(phase_id)),
    }),
  ),
  tasks: makeMany(
    SIZE.tasks,
    (id): Task => ({
      task_id: toTaskId(id),
      name: `${pick(WORK, id)} of ${pick(THINGS, id * 7)} ${id % 7_000}`,
      project_id: toProject(id),
      phase_id: id % 3 ? toPhase(toProject(id), id) : 0,
      people_ids: toTeam(toProject(id)).slice(id % 5, (id % 5) + (id % 7 ? 1 : 2)),
      ...DAY,
      hours: 8,
      status: 2,
      start_time: '',
      billable: 1,
      priority_info: {},
      repeat_state: RepeatState.None,
      repeat_end_date: null,
      integration_status: 0,
      notes: '',
      data_type: 'full',
      instanceCount: 0,
    }),
    toTaskId,
  ),
  loggedTimes: makeMany(
    SIZE.loggedTimes,
    (id): LoggedTime => ({
      logged_time_id: toLoggedTimeId(id),
      people_id: pick(toTeam(toProject(id)), id),
      project_id: toProject(id),
      phase_id: 0,
      task_name: `${pick(WORK, id)} of ${pick(THINGS, id * 7)} ${id % 7_000}`,
      billable: 1,
      date: DAY.start_date,
      hours: 2,
      data_type: 'full',
    }),
    toLoggedTimeId,
  ),
  timeoffTypes: makeMany(
    5,
    (timeoff_type_id): TimeoffType => ({
      timeoff_type_id,
      timeoff_type_name: `Leave ${timeoff_type_id}`,
      color: '336699',
      active: 1,
    }),
  ),
  timeoffs: makeMany(
    SIZE.timeoffs,
    (timeoff_id): Timeoff => ({
      timeoff_id,
      timeoff_type_id: (timeoff_id % 5) + 1,
      people_ids: [toPerson(timeoff_id)],
      ...DAY,
      start_time: '',
      hours: null,
      status: 2,
      data_type: 'full',
    }),
  ),
});
