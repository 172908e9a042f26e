import type { Account } from '@/libs/types/account';
import type { Person } from '@/libs/types/person';
import { formatToDbString, isAmountEmpty } from '../../lib/budget';
import { removeOnlyEmoji } from '../../lib/emoji';
import type { ProjectsUpdate } from './actionRecords';

type EditedTag = Pick<Person['tags'][number], 'type'> & { name?: string; label?: string };

type EditedAccount = Partial<
  Pick<Account, 'account_type' | 'access' | 'management_group' | 'department_filter'>
> & { department_filter_set?: boolean };

/** A person as the person editor holds it. */
export type EditedPerson = Omit<
  Partial<Person>,
  'department_id' | 'role_id' | 'tags' | 'default_hourly_rate'
> & {
  /** The name of a department to create, or an id. */
  department_id?: number | string | null;
  /** The name of a role to create, or an id; null for no role, absent for no change. */
  role_id?: number | string | null;
  tags?: EditedTag[];
  /** As typed. */
  default_hourly_rate?: string | number | null;
  account?: EditedAccount;
  removeImage?: boolean;
  /** The region holidays that a new person joins. */
  regionHolidayIds?: number[];
};

/** The editor's person with its department and its job title settled. */
export type PersonToSave = Omit<EditedPerson, 'department_id'> & { department_id?: number | null };

const toProjects = ({ add, del }: ProjectsUpdate) =>
  add.length > 0 || del.length > 0
    ? {
        ...(add.length > 0 && { add: add.map((project_id) => ({ project_id })) }),
        ...(del.length > 0 && { del }),
      }
    : undefined;

/** The body of the request that saves a person; absent fields stay as they are on the service. */
export const mapV3PersonToSave = (person: PersonToSave, projectsUpdate?: ProjectsUpdate) => {
  const { account, default_hourly_rate: rate, department_id, tags } = person;
  return {
    access_rights: account?.account_type || 0,
    people_id: person.people_id,
    name: removeOnlyEmoji(person.name ?? '') || '* New Person',
    job_title: person.job_title || null,
    email: person.email,
    notes: person.notes || null,
    employee_type: person.employee_type,
    people_type_id: person.people_type_id,
    active: person.active,
    removeImage: person.removeImage,
    department: { department_id: department_id === undefined ? 0 : department_id },
    start_date: person.start_date,
    end_date: person.end_date,
    work_days_hours: person.work_days_hours,
    work_days_hours_history: person.work_days_hours_history,
    default_hourly_rate: isAmountEmpty(rate) ? null : formatToDbString(rate),
    access: account?.access,
    management_group: account?.management_group,
    department_filter: (account?.department_filter_set && account.department_filter) || [],
    region_id: 'region_id' in person ? person.region_id || null : undefined,
    tags: tags?.map(({ name, label, type }) => ({ name: name ?? label, type })),
    projects: projectsUpdate && toProjects(projectsUpdate),
    new_role_placeholder: person.new_role_placeholder,
  };
};

const RETIRED_FIELDS = ['managed_departments', 'view_rights', 'edit_rights', 'budget_rights'];

/** Takes out, in place, the rights of an earlier model, which the service no longer accepts. */
export const applyRequestMarFeaturePatch = (personRequest: object): void => {
  for (const field of RETIRED_FIELDS) Reflect.deleteProperty(personRequest, field);
};
