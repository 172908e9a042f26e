/*
 * Builds the choices for pickers of departments, job titles, tags, person types, view rights and
 * access levels, mostly as pairs of a value and a label. Departments are sorted and cut down to
 * what the user may see, and both lists of view rights take that result over, so the same filter
 * holds for them. Apart from the person types, which a module variable keeps, the choices are
 * memoized and follow the store.
 */
import { createSelector } from 'reselect';
import { getAccountTypeToLabelMap } from '@/libs/constants/accounts';
import { getPersonTypeToLabelMap } from '@/libs/constants/people';
import { t } from '@/libs/i18n/t';
import { AccountType } from '@/libs/types/account';
import type { Department } from '@/libs/types/department';
import { stringCompare } from '@/libs/utils/stringCompare';
import { newAccountIsEqualOrLess } from '../../lib/acl/conditions/accounts';
import { sortByName } from '../../lib/itemSort';
import { getCurrentUserRaw } from '../currentUser/currentUserSlice';
import { getUser } from '../currentUser/getUser';
import { getDepartments } from '../departments';
import { getPeopleTagsValues } from '../tags';
import { getPeopleListRaw } from './peopleSlice';

/** By name, each sub-department right after its parent. */
const sortDepartments = (departments: Department[]): Department[] => {
  // Has to be a copy, because the loop walks the original order while it moves entries about in
  // this one.
  const sorted = departments.toSorted((a, b) => stringCompare(a.name, b.name));
  for (const department of departments) {
    if (!department.parent_id) continue;
    // Taken out before the parent is looked up, since removing an entry shifts those after it. A
    // parent that isn't in the list gives index -1, which puts the department at the front.
    sorted.splice(sorted.indexOf(department), 1);
    const parentIndex = sorted.findIndex(({ id }) => id === department.parent_id);
    sorted.splice(parentIndex + 1, 0, department);
  }
  return sorted;
};

/** The departments that the user may see. */
export const getDepartmentOptions = createSelector(
  [getUser, getDepartments],
  ({ department_filter_all: visible }, departments) =>
    sortDepartments(Object.values(departments))
      .filter(({ id }) => !visible?.length || visible.includes(id))
      .map(({ id, name }) => ({ value: id, label: name })),
);

/** Titles that differ only in upper and lower case count as one, as the first person writes it. */
export const getJobTitleOptions = createSelector([getPeopleListRaw], (people) => {
  // Keyed by the title in lower case, with the first spelling as the value: 'designer' followed by
  // 'Designer' leaves only 'designer'. Empty and missing titles are skipped.
  const titles = new Map<string, string>();
  for (const { job_title } of people) {
    const key = job_title?.toLowerCase();
    if (job_title && key && !titles.has(key)) titles.set(key, job_title);
  }
  const options = [...titles.values()].map((title) => ({ value: title, label: title }));
  return sortByName(options, 'label');
});

export const getPeopleTagOptions = createSelector([getPeopleTagsValues], (names) =>
  names.map((name) => ({ value: name, label: name })),
);

let personTypeOptions: { value: number; label: string }[] | undefined;

/** In the language of the first call. */
export const getPersonTypeOptions = () => {
  personTypeOptions ??= Object.entries(getPersonTypeToLabelMap()).map(([type, label]) => ({
    value: Number(type),
    label,
  }));
  return personTypeOptions;
};

const EVERYONE = { value: 1, label: "Everyone's schedule" };
const THEMSELVES = { value: 0, label: 'Their schedule' };

export const getMemberViewRightsOptions = createSelector([getDepartmentOptions], (departments) => [
  { name: '', options: [EVERYONE, THEMSELVES] },
  { name: 'Department', options: departments },
]);

/**
 * Unlike members, project managers aren't offered the choice of their own schedule alone.
 */
export const getProjectManagerViewRightsOptions = createSelector(
  [getDepartmentOptions],
  (departments) => [
    { name: '', options: [EVERYONE] },
    { name: 'Department', options: departments },
  ],
);

/**
 * A function rather than a constant, so that the texts are translated when the options are needed
 * and not while the module loads.
 */
const listAccessOptions = () => {
  const labels = getAccountTypeToLabelMap();
  const toOption = (value: AccountType, description: string) => ({
    value,
    label: labels[value] ?? '',
    description,
  });
  return [
    toOption(
      AccountType.Member,
      t('PUaMmT', 'Can view schedule and optionally manage their own tasks and/or time off'),
    ),
    toOption(
      AccountType.Manager,
      t('8a6lYs', 'Can manage specific departments, people and/or projects'),
    ),
    toOption(AccountType.Admin, t('gZ7+M9', 'Can manage all people, projects and team settings')),
    toOption(
      AccountType.Billing,
      t('Apt6Ll', 'Can manage billing, people, projects & team settings'),
    ),
  ];
};

/** The account types that the user may give to others. */
export const getAccessOptions = createSelector([getCurrentUserRaw], (user) =>
  listAccessOptions().filter(({ value }) =>
    newAccountIsEqualOrLess(user, { account: { account_type: value } }),
  ),
);
