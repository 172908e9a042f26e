import type { PersonType } from '../constants/people';
import type { TagType } from '../constants/tags';
import type { Account } from './account';
import type { DateText } from './dateText';
import type { Flag } from './flag';
import type { OneOff } from './oneOff';
import type { Placeholder } from './placeholder';
import type { RawWorkDaysHoursHistory, WorkDaysHours, WorkDaysHoursHistory } from './workDaysHours';

export { PersonType } from '../constants/people';

export type PersonTag = {
  name: string;
  type: TagType;
};

/** A person's role; the name and the rate come with the first change of the role. */
export type PersonRole = {
  role_id: number;
  name?: string;
  default_hourly_rate?: string | number | null;
};

export type PersonDepartment = {
  department_id: number;
  name: string;
};

type SharedPerson = {
  people_id: number;
  email?: string | null;
  /** The name of the person's role. */
  job_title: string | null;
  role_id?: number;
  people_type_id: PersonType;
  /** 1 for full-time, 0 for part-time. */
  employee_type: Flag;
  active: Flag | boolean;
  start_date: DateText | null;
  end_date: DateText | null;
  /** An amount text. */
  default_hourly_rate?: string | null;
  /** The person's public-holiday region. */
  region_id?: number | null;
  /** Missing from the list of all people. */
  notes?: string | null;
  avatar_file?: string | null;
  /** -2 for a person who unsubscribed from schedule mails. */
  auto_email?: number;
  new_role_placeholder?: Placeholder;
  managers?: unknown;
};

export type Person = SharedPerson & {
  name: string;
  role?: PersonRole;
  /** Null when the service sent none, absent once the department was deleted. */
  department_id?: number | null;
  account_id?: number;
  /** Absent when there is a history. */
  work_days_hours?: WorkDaysHours;
  work_days_hours_history?: WorkDaysHoursHistory;
  tags: PersonTag[];
};

/** A person as the service sends it. */
export type RawPerson = SharedPerson & {
  name: string | number;
  department?: PersonDepartment | null;
  department_id?: number | null;
  account_id?: number | string | null;
  /** The hours, or their JSON text. */
  work_days_hours?: WorkDaysHours | string | null;
  work_days_hours_history?: RawWorkDaysHoursHistory | WorkDaysHoursHistory | null;
  tags?: PersonTag[] | null;
};

/** A person with all that the store knows about it. */
export type EnrichedPerson = Omit<Person, 'role' | 'department_id' | 'work_days_hours'> & {
  project_ids: number[];
  active_project_ids: number[];
  oneOffDays: OneOff[];
  department: PersonDepartment | null;
  role: PersonRole | null;
  /** 0 for none. */
  department_id: number;
  /** The hours in force. */
  work_days_hours?: WorkDaysHours;
  account?: Account;
  canEdit: boolean;
};
