import type { Account, AccountType, ManagementGroup } from '@/libs/types/account';
import type { Person, RawPerson } from '@/libs/types/person';
import type * as types from './actionTypes';

/** Project ids to join and to leave. */
export type ProjectsUpdate = { add: number[]; del: number[] };

export type PeopleBulkFields = Partial<Omit<Person, 'people_id' | 'tags'>> & {
  /** Concerns the people's accounts. */
  access?: Pick<Account, 'access' | 'department_filter'> & { account_type_id: AccountType };
  management_group?: Partial<ManagementGroup>;
  /** Tag names. */
  tags?: { add?: string[]; del?: string[] };
};

export type PersonUpdatedAction = {
  type: typeof types.PEOPLE_UPDATED;
  person: Partial<Person> & Pick<Person, 'people_id'>;
  /** The region holidays that a new person joins. */
  regionHolidayIds?: number[];
  isNew?: boolean;
  isLiveUpdate?: boolean;
};

export type PersonDeletedAction = {
  type: typeof types.PEOPLE_DELETED;
  person: Pick<Person, 'people_id'>;
  isLiveUpdate?: boolean;
};

export type PersonProjectsUpdateAction = {
  type: typeof types.PERSON_PROJECTS_UPDATE;
  personId: number;
  update: ProjectsUpdate;
};

export type PeopleProjectAddedAction = {
  type: typeof types.PEOPLE_PROJECT_ADDED;
  peopleIds: number[];
  projectId: number;
};

export type PeopleBulkUpdatedAction = {
  type: typeof types.PEOPLE_BULK_UPDATED;
  people: Pick<Person, 'people_id' | 'account_id'>[];
  fields: PeopleBulkFields;
  isLiveUpdate?: boolean;
};

export type PeopleBulkDeletedAction = {
  type: typeof types.PEOPLE_BULK_DELETED;
  ids?: (number | string)[];
  isLiveUpdate?: boolean;
};

export type PeopleImportedAction = {
  type: typeof types.PEOPLE_IMPORTED;
  result?: RawPerson[];
  isLiveUpdate?: boolean;
};

export type PeopleAction =
  | { type: typeof types.PEOPLE_LOAD_START }
  | { type: typeof types.PEOPLE_LOAD_FINISH; people: Record<number, Person> }
  | { type: typeof types.PEOPLE_LOAD_FAILED; keepPeople?: boolean }
  | PersonUpdatedAction
  | PersonDeletedAction
  | PeopleBulkUpdatedAction
  | PeopleBulkDeletedAction
  | PeopleImportedAction
  | { type: typeof types.PERSON_UPDATE_AUTO_EMAIL; personId: number; auto_email?: number };
