import { expect, test, vi } from 'vitest';
import { AccountType, ManagerAccessLevel, MemberAccessLevel } from '@/libs/types/account';
import type { MergedUser } from '@/libs/types/currentUser';
import type { Person } from '@/libs/types/person';
import { ProjectStatus } from '@/libs/types/project';
import { isAllowedToViewPerson } from './isAllowedToViewPerson';
import {
  getIsSharedLinkViewForSingleProject,
  isAllowedToViewProject,
} from './isAllowedToViewProject';

/** Person 7 of account 70; can be limited to departments, the last of which lie below the first. */
const user = (type: AccountType, access = 0, departments: number[] = []) =>
  ({
    account_id: 70,
    people_id: 7,
    account_type_id: type,
    department_filter: departments.slice(0, 1),
    account: { account_type: type, access, department_filter_all: departments },
  }) as Partial<MergedUser> as MergedUser;

const users = {
  admin: user(AccountType.Admin),
  billing: user(AccountType.Billing),
  member: user(AccountType.Member),
  viewingMember: user(AccountType.Member, MemberAccessLevel.CanViewEveryoneEditNone),
  limitedMember: user(AccountType.Member, MemberAccessLevel.CanViewEveryoneEditNone, [1, 2]),
  limitedManager: user(AccountType.Manager, ManagerAccessLevel.Schedules, [1, 2]),
  limitedProjectManager: user(AccountType.Manager, ManagerAccessLevel.Projects, [1, 2]),
  legacyProjectManager: user(AccountType.ProjectManager, ManagerAccessLevel.Projects, [1, 2]),
};
type Name = keyof typeof users;
const ALL = Object.keys(users) as Name[];
const except = (...names: Name[]) => ALL.filter((name) => !names.includes(name));

const people = {
  4: { people_id: 4, department_id: 1 } as Person,
  5: { people_id: 5, department_id: 2 } as Person,
  6: { people_id: 6, department_id: 3 } as Person,
  7: { people_id: 7, department_id: 3 } as Person,
  8: { people_id: 8 } as Person,
};

const UNLIMITED: Name[] = ['admin', 'billing', 'viewingMember'];

test.each<[who: string, id: keyof typeof people, viewers: Name[]]>([
  ['themself', 7, ALL],
  ['somebody of a department of theirs', 4, except('member')],
  ['somebody of a department below', 5, except('member')],
  ['somebody of another department', 6, UNLIMITED],
  ['somebody without a department', 8, UNLIMITED],
])('%s can be seen as the rights say', (_who, id, viewers) => {
  expect(ALL.filter((name) => isAllowedToViewPerson({ user: users[name] }, people[id]))).toEqual(
    viewers,
  );
});

const project = {
  project_id: 5,
  status: ProjectStatus.Confirmed,
  project_manager: 71,
  common: false,
  all_people_ids: [6, 8],
};
const draft = { ...project, status: ProjectStatus.Draft };
const canView = (viewed: typeof project) =>
  ALL.filter((name) => isAllowedToViewProject({ user: users[name], people }, viewed));

test.each<[what: string, viewed: typeof project, viewers: Name[]]>([
  ['a project of strangers', project, UNLIMITED],
  ['their own', { ...project, project_manager: 70 }, ALL],
  ['one that they are on', { ...project, all_people_ids: [6, 7] }, ALL],
  ['one with people of their departments', { ...project, all_people_ids: [5] }, except('member')],
  ['a common one', { ...project, common: true }, [...UNLIMITED, 'limitedProjectManager']],
  ['a draft that they are on', { ...draft, all_people_ids: [7] }, ['admin', 'billing']],
  ['a common draft', { ...draft, common: true }, ['admin', 'billing', 'limitedProjectManager']],
  [
    'a draft of their own',
    { ...draft, project_manager: 70 },
    except('member', 'viewingMember', 'limitedMember'),
  ],
])('%s can be seen as the rights say', (_what, viewed, viewers) => {
  expect(canView(viewed)).toEqual(viewers);
});

test('a shared link shows the draft that it was made for', () => {
  const viewer = { ...users.member, shared_link_filters: { project_id: 5 } };
  const isVisible = (project_id: number) =>
    isAllowedToViewProject({ user: viewer, people }, { ...draft, project_id });
  expect([isVisible(5), getIsSharedLinkViewForSingleProject(viewer)]).toEqual([false, false]);
  vi.stubGlobal('window', { location: { pathname: '/share/abc' } });
  expect([isVisible(5), getIsSharedLinkViewForSingleProject(viewer)]).toEqual([true, true]);
  expect(isVisible(6)).toBe(false);
  expect(isAllowedToViewProject({ user: viewer, people }, undefined)).toBe(false);
});
