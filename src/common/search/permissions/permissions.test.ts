/*
 * These tests check who may see a person or a project, using users that differ in account type,
 * access level and department limit. Each table row lists the expected viewers, and the whole list
 * of users is filtered and compared with it, so a viewer too many fails as much as one too few.
 * The last test covers drafts opened through a shared link, which also depends on the page's path.
 */
import { expect, test, vi } from 'vitest';
import { AccountType, ManagerAccessLevel, MemberAccessLevel } from '@/libs/types/account';
import { type EnrichedProject, ProjectStatus } from '@/libs/types/project';
import { getUser } from '../../selectors/currentUser/getUser';
import { getProjectsMap } from '../../selectors/projects/projects';
import { createCompanyStore } from '../../store/testing/createCompanyStore';
import { withAccountType } from '../../store/testing/withAccountType';
import { isAllowedToViewPerson } from './isAllowedToViewPerson';
import {
  getIsSharedLinkViewForSingleProject,
  isAllowedToViewProject,
} from './isAllowedToViewProject';

const state = createCompanyStore('Milo').getState();
const milo = getUser(state);
// Dana sees her own department and those below it.
const { account, department_filter } = getUser(createCompanyStore('Dana').getState());
/**
 * Milo with Dana's department limits: checks by his own ids still concern Milo, while departments
 * are judged as for Dana.
 */
const limited = { ...milo, account, department_filter };

const { Admin, Billing, Manager, Member, ProjectManager } = AccountType;
const users = {
  admin: withAccountType(milo, Admin),
  billing: withAccountType(milo, Billing),
  member: withAccountType(milo, Member),
  viewingMember: withAccountType(milo, Member, MemberAccessLevel.CanViewEveryoneEditNone),
  limitedMember: withAccountType(limited, Member, MemberAccessLevel.CanViewEveryoneEditNone),
  limitedManager: withAccountType(limited, Manager, ManagerAccessLevel.Schedules),
  limitedProjectManager: withAccountType(limited, Manager, ManagerAccessLevel.Projects),
  legacyProjectManager: withAccountType(limited, ProjectManager, ManagerAccessLevel.Projects),
};
type Name = keyof typeof users;
/**
 * Expected lists must keep the order in which the users are declared, because toEqual compares
 * arrays by position.
 */
const ALL = Object.keys(users) as Name[];
const except = (...names: Name[]) => ALL.filter((name) => !names.includes(name));

const { people } = state.people;
const find = (firstName: string) => {
  // A name that isn't in the store fails the test at once, as expect.unreachable throws, so
  // callers get a person in every case.
  const person = Object.values(people).find(({ name }) => name.startsWith(firstName));
  return person ?? expect.unreachable(`${firstName} isn't there`);
};

/**
 * The plain member is absent although no department limit was put on it: it can't view others at
 * all.
 */
const UNLIMITED: Name[] = ['admin', 'billing', 'viewingMember'];

// Rosa has no department to match against the limit, so viewers with a limit don't see her.
test.each<[who: string, name: string, viewers: Name[]]>([
  ['themself', 'Milo', ALL],
  ['somebody of a department of theirs', 'Dana', except('member')],
  ['somebody of a department below', 'Sam', except('member')],
  ['somebody of another department', 'Priya', UNLIMITED],
  ['somebody without a department', 'Rosa', UNLIMITED],
])('%s can be seen as the rights say', (_who, name, viewers) => {
  const canView = (viewer: Name) => isAllowedToViewPerson({ user: users[viewer] }, find(name));
  expect(ALL.filter(canView)).toEqual(viewers);
});

// Priya is alone on it.
const draft = getProjectsMap(state)[5] as EnrichedProject;
/**
 * The same project outside the draft status, so that the rows below can compare both rules on
 * equal data.
 */
const project = { ...draft, status: ProjectStatus.Confirmed };
const canView = (viewed: EnrichedProject) =>
  ALL.filter((name) => isAllowedToViewProject({ user: users[name], people }, viewed));

// A common project opens to limitedProjectManager but not to legacyProjectManager, which has the
// same access level but another account type. Being on a draft's team adds no viewers, and owning
// a draft doesn't help the three members, who are refused before ownership is asked.
test.each<[what: string, viewed: EnrichedProject, viewers: Name[]]>([
  ['a project of strangers', project, UNLIMITED],
  ['their own', { ...project, project_manager: 107 }, ALL],
  ['one that they are on', { ...project, all_people_ids: [3, 7] }, ALL],
  ['one with people of their departments', { ...project, all_people_ids: [4] }, except('member')],
  ['a common one', { ...project, common: true }, [...UNLIMITED, 'limitedProjectManager']],
  ['a draft that they are on', { ...draft, all_people_ids: [7] }, ['admin', 'billing']],
  ['a common draft', { ...draft, common: true }, ['admin', 'billing', 'limitedProjectManager']],
  [
    'a draft of their own',
    { ...draft, project_manager: 107 },
    except('member', 'viewingMember', 'limitedMember'),
  ],
])('%s can be seen as the rights say', (_what, viewed, viewers) => {
  expect(canView(viewed)).toEqual(viewers);
});

test('a shared link shows the draft that it was made for', () => {
  // A member is otherwise refused every draft, so a visible one can only be due to the link.
  const viewer = { ...users.member, shared_link_filters: { project_id: 5 } };
  const isVisible = (project_id: number) =>
    isAllowedToViewProject({ user: viewer, people }, { ...draft, project_id });
  // The link's filters alone aren't enough: until the path is stubbed, the same user doesn't count
  // as viewing a shared link.
  expect([isVisible(5), getIsSharedLinkViewForSingleProject(viewer)]).toEqual([false, false]);
  vi.stubGlobal('window', { location: { pathname: '/share/abc' } });
  expect([isVisible(5), getIsSharedLinkViewForSingleProject(viewer)]).toEqual([true, true]);
  // The link is bound to its own project, so an equal draft with another id stays hidden.
  expect(isVisible(6)).toBe(false);
  expect(isAllowedToViewProject({ user: viewer, people }, undefined)).toBe(false);
});
