import type { Account } from '@/libs/types/account';
import type { Client } from '@/libs/types/client';
import type { MergedUser } from '@/libs/types/currentUser';
import type { Department } from '@/libs/types/department';
import type { LoggedTime, StoredLoggedTime } from '@/libs/types/loggedTime';
import type { Person } from '@/libs/types/person';
import type { Phase } from '@/libs/types/phase';
import type { Project } from '@/libs/types/project';
import type { SearchDerivedContext } from '@/libs/types/searchTokens';
import type { StoredTask, Task } from '@/libs/types/task';
import type { StoredTimeoff, Timeoff } from '@/libs/types/timeoff';
import type { TimeoffType } from '@/libs/types/timeoffType';
import type { NameGroup } from '../context/groupByName';

/** The records that are searched, by kind. */
export type FilterEntities = {
  people: Person;
  projects: Project;
  tasks: Task;
  timeoffs: Timeoff;
  loggedTimes: LoggedTime;
};

export type FilterKind = keyof FilterEntities;

type Records<Item> = Readonly<Record<string, Item | undefined>>;

export type FilterUser = Pick<MergedUser, 'people_id' | 'account_id' | 'timeoff_approvals'>;

/** What filters look things up in; a kind needs only the records that its own filters read. */
export type FilterContext = {
  user: FilterUser;
  /** Whether only what concerns the user passes. */
  me: boolean;
  search: SearchDerivedContext;
  accounts?: Records<Account>;
  clients?: Records<Client>;
  departments?: Records<Department>;
  people?: Records<Person>;
  phases?: Records<Phase>;
  projects?: Records<Project>;
  tasks?: Records<StoredTask>;
  /** All of `tasks`, by name; without them, each name is folded anew. */
  taskGroups?: readonly NameGroup<StoredTask>[];
  timeoffs?: Records<StoredTimeoff>;
  timeoffTypes?: Records<TimeoffType>;
  loggedTimes?: readonly (StoredLoggedTime | undefined)[];
  isLogTimeView?: boolean;
};
