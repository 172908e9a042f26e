/*
 * Holds the studio's people, their accounts, and the departments, roles and tags they refer to.
 * `person` and `account` fill in defaults, look up the related rows and let the caller override
 * any field. The lists are built while the module loads, so the tables that these helpers read
 * have to stand above them. A person and an account point at each other by id and get the same
 * address because they share a name.
 */
import { PersonType } from '@/libs/constants/people';
import { TAG_TYPE } from '@/libs/constants/tags';
import {
  type Account,
  AccountType,
  ManagerAccessLevel,
  MemberAccessLevel,
} from '@/libs/types/account';
import type { RawDepartment } from '@/libs/types/department';
import type { RawPerson } from '@/libs/types/person';
import { Placeholder } from '@/libs/types/placeholder';
import type { Role } from '@/libs/types/role';
import type { Tag } from '@/libs/types/tag';
import type { WorkDaysHours } from '@/libs/types/workDaysHours';
import { drawFace, HAIR } from './drawFace';

export const EMAIL_HOST = 'harbourlane.example';

/**
 * Takes the first word of the name: "Olivia Marsh" becomes olivia at the host. Two people with the
 * same first name would share an address.
 */
export const emailOf = (name: string) => `${name.split(' ')[0]?.toLowerCase()}@${EMAIL_HOST}`;

/**
 * A tree through `parent_id`, up to three levels deep: Motion lies in Brand, which lies in Design.
 */
export const DEPARTMENTS: RawDepartment[] = [
  { department_id: 1, name: 'Design', parent_id: null },
  { department_id: 2, name: 'Engineering', parent_id: null },
  { department_id: 3, name: 'Web', parent_id: 2 },
  { department_id: 4, name: 'Mobile', parent_id: 2 },
  { department_id: 5, name: 'Operations', parent_id: null },
  { department_id: 6, name: 'Brand', parent_id: 1 },
  { department_id: 7, name: 'Motion', parent_id: 6 },
];

/**
 * Rates are text, or null where a role has none. `modified_by` holds account ids, not people's
 * ids.
 */
export const ROLES: Role[] = [
  { id: 1, name: 'Designer', default_hourly_rate: '90', modified_by: 101 },
  { id: 2, name: 'Developer', default_hourly_rate: '110', modified_by: 101 },
  { id: 3, name: 'Producer', default_hourly_rate: '100', modified_by: 102 },
  { id: 4, name: 'Illustrator', default_hourly_rate: null, modified_by: 102 },
];

/**
 * Colours here have no leading `#`, unlike those passed to `drawFace`.
 */
const tag = (tags_id: number, name: string, type: Tag['type'], color: string): Tag => ({
  tags_id,
  name,
  type,
  color,
  group_id: null,
  created_by: 101,
  modified_by: 101,
  created: '2024-01-08 09:00:00',
  modified: '2024-01-08 09:00:00',
});

/**
 * People and projects refer to tags by name rather than by id, so a new name has to be changed
 * there, too.
 */
export const TAGS: Tag[] = [
  tag(1, 'Retainer', TAG_TYPE.PROJECT, 'E7E5EB'),
  tag(2, 'Launch', TAG_TYPE.PROJECT, 'FFE8D7'),
  tag(3, 'Remote', TAG_TYPE.PEOPLE, 'E1F0FF'),
  tag(4, 'First aid', TAG_TYPE.PEOPLE, 'FCE5F3'),
];

/** By person; the others have no photo. */
const PHOTOS: Record<number, string> = {
  1: drawFace({
    ground: '#C7F7E0',
    shirt: '#793AAF',
    skin: '#F2C09B',
    hairColor: '#582D1D',
    hair: HAIR.long,
  }),
  3: drawFace({
    ground: '#FFE0BB',
    shirt: '#067A6F',
    skin: '#A86B47',
    hairColor: '#242C39',
    hair: HAIR.parted,
  }),
  4: drawFace({
    ground: '#CEE7FE',
    shirt: '#D24023',
    skin: '#8A5A3C',
    hairColor: '#1F1A17',
    hair: HAIR.short,
  }),
  6: drawFace({
    ground: '#FFD6DC',
    shirt: '#2E5FE8',
    skin: '#E0AC85',
    hairColor: '#35291F',
    hair: HAIR.long,
  }),
  7: drawFace({
    ground: '#E7E5EB',
    shirt: '#344765',
    skin: '#F6CFB2',
    hairColor: '#BD4B00',
    hair: HAIR.short,
  }),
};

/**
 * Makes the weekly hours certain to be there, whatever the general type of a person allows.
 */
type Colleague = RawPerson & { work_days_hours: WorkDaysHours };

export const person = (
  people_id: number,
  name: string,
  role: number | undefined,
  department: number | undefined,
  rest: Partial<Colleague> = {},
): Colleague => {
  // With no role, or an unknown one, the title becomes null instead of failing.
  const { name: job_title = null } = ROLES.find(({ id }) => id === role) ?? {};
  const known = DEPARTMENTS.find(({ department_id }) => department_id === department);
  // Overrides are spread last and win even when they are null: the placeholder passes `email:
  // null` and so loses the address made from its name. The weekly hours start with Sunday.
  return {
    people_id,
    name,
    email: emailOf(name),
    job_title,
    role_id: role,
    department: known ? { department_id: known.department_id, name: known.name } : null,
    people_type_id: PersonType.EMPLOYEE,
    employee_type: 1,
    active: 1,
    start_date: null,
    end_date: null,
    work_days_hours: [0, 8, 8, 8, 8, 8, 0],
    default_hourly_rate: null,
    tags: [],
    region_id: 1,
    notes: '',
    avatar_file: PHOTOS[people_id] ?? '',
    auto_email: 1,
    new_role_placeholder: Placeholder.Legacy,
    ...rest,
  };
};

/**
 * An account's id is 100 plus the person's, and `makeEntry` relies on that when it assigns timers.
 * Number 5 is left out here because account 105 belongs to a guest. Tom has no role and so carries
 * his own rate, while Rosa is inactive and has an end date.
 */
export const PEOPLE: Colleague[] = [
  person(1, 'Olivia Marsh', 3, 5, { account_id: 101 }),
  person(2, 'Anton Weiss', 3, 5, {
    account_id: 102,
    tags: [{ name: 'First aid', type: TAG_TYPE.PEOPLE }],
  }),
  person(3, 'Priya Nair', 3, 1, { account_id: 103 }),
  person(4, 'Sam Okafor', 2, 3, {
    account_id: 104,
    tags: [{ name: 'Remote', type: TAG_TYPE.PEOPLE }],
  }),
  person(6, 'Dana Ruiz', 2, 2, { account_id: 106 }),
  person(7, 'Milo Hart', 3, 5, { account_id: 107 }),
  person(8, 'Ines Simões', 1, 6, {
    account_id: 108,
    employee_type: 0,
    work_days_hours: [0, 6, 6, 6, 6, 0, 0],
  }),
  person(9, 'Tom Becker', undefined, 4, {
    people_type_id: PersonType.CONTRACTOR,
    default_hourly_rate: '125',
    tags: [{ name: 'Remote', type: TAG_TYPE.PEOPLE }],
  }),
  person(10, 'Motion designer', 4, 7, {
    email: null,
    people_type_id: PersonType.PLACEHOLDER,
    new_role_placeholder: Placeholder.New,
  }),
  person(11, 'Rosa Lind', 4, undefined, { active: 0, end_date: '2023-12-31' }),
];

/**
 * `people_id` may be null, in which case the avatar falls back to an empty text, as it does for
 * people without a photo.
 */
const account = (
  account_id: number,
  name: string,
  account_type: AccountType,
  people_id: number | null,
  rest: Partial<Account> = {},
): Account => ({
  account_id,
  name,
  email: emailOf(name),
  account_type,
  account_type_id: account_type,
  access: 0,
  department_filter: [],
  management_group: { people: [], departments: [] },
  people_id,
  avatar: (people_id && PHOTOS[people_id]) || '',
  accepted: 1,
  ...rest,
});

/**
 * The `people_id` here and the `account_id` in PEOPLE have to match in both directions. Milo's
 * access adds two levels together, and he manages Sam by name and Design as a department, since
 * Sam belongs to Web. Dana's department 2 stands both in her filter and in her management group.
 */
export const ACCOUNTS: Account[] = [
  account(101, 'Olivia Marsh', AccountType.AccountOwner, 1),
  account(102, 'Anton Weiss', AccountType.Admin, 2),
  account(103, 'Priya Nair', AccountType.ProjectManager, 3),
  account(104, 'Sam Okafor', AccountType.Member, 4, {
    access: MemberAccessLevel.CanViewEveryoneEditThemself,
  }),
  // A guest: someone with an account whom nobody schedules.
  account(105, 'Bea Lindqvist', AccountType.Billing, null),
  account(106, 'Dana Ruiz', AccountType.DepartmentManager, 6, {
    department_filter: [2],
    management_group: { people: [], departments: [2] },
  }),
  account(107, 'Milo Hart', AccountType.Manager, 7, {
    access: ManagerAccessLevel.Projects + ManagerAccessLevel.Schedules,
    management_group: { people: [4], departments: [1] },
  }),
  account(108, 'Ines Simões', AccountType.Member, 8, {
    access: MemberAccessLevel.CanViewThemselfEditThemself,
  }),
];
