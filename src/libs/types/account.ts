import type { AccountType } from '../constants/accounts';
import type { Flag } from './flag';

export { AccountType, AccountTypeName } from '../constants/accounts';

/** The access bits of a member. */
export enum MemberAccessLevel {
  CanViewThemselfEditNone = 0,
  CanViewEveryoneEditNone = 1,
  CanViewThemselfEditThemself = 2,
  CanViewEveryoneEditThemself = 3,
}

/** The access bits of a manager; they combine by addition. */
export enum ManagerAccessLevel {
  None = 0,
  Projects = 1,
  Schedules = 2,
  People = 4,
  Budgets = 8,
}

export enum SkedZoom {
  Comfortable = 0,
  Compact = 1,
  Spacious = 2,
}

/** Ids of the people and departments that an account manages directly. */
export type ManagementGroup = {
  people: number[];
  departments: number[];
};

export type Account = {
  account_id: number;
  name: string;
  email: string;
  account_type: AccountType;
  account_type_id?: AccountType;
  /** Access bits; their meaning depends on the account type. Absent counts as 0. */
  access?: number;
  /** Departments that the account is limited to; empty or null for all. */
  department_filter: number[] | null;
  /** Comes only when the request expands it. */
  management_group?: ManagementGroup;
  people_id?: number | null;
  avatar?: string | null;
  sso_email?: string | null;
  sso_type?: string | null;
  accepted?: Flag;
  /** IANA name. */
  timezone?: string;
  created?: string;
  modified?: string;
};
