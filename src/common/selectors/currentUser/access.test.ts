/*
 * Checks the rights and the visible settings for several account types, each in a fresh test
 * store.
 */
import { expect, test } from 'vitest';
import { AccountType, MemberAccessLevel } from '@/libs/types/account';
import { createTestStore } from '../../store/testing/createTestStore';
import { getAccessRights, getVisibleSettings } from './access';

/**
 * The person is fixed at 7, the id expected where a user may see only themself.
 */
const createState = (account_type_id: AccountType, access = 0) =>
  createTestStore({ currentUser: { account_type_id, access, people_id: 7 } }).getState();

test.each([
  [AccountType.Member, MemberAccessLevel.CanViewThemselfEditNone, true, 7],
  [AccountType.Member, MemberAccessLevel.CanViewEveryoneEditNone, true, null],
  [AccountType.Manager, 0, false, null],
])('type %i with access %i: member %s, sees only %s', (type, access, isMember, onlyPerson) => {
  expect(getAccessRights(createState(type, access))).toEqual({
    isMember,
    viewOnlyPeopleId: onlyPerson,
  });
});

const OWNER_ONLY = ['general', 'api', 'security'];
/**
 * The comparison minds the order, so these lists must follow the order of the keys in
 * getVisibleSettings.
 */
const COMMON = [
  'teamActivity',
  'clients',
  'departments',
  'timeoffs',
  'status',
  'guests',
  'lockLoggedTime',
];

test.each([
  [AccountType.AccountOwner, [...OWNER_ONLY, 'billing', ...COMMON, 'adminForTags', 'roles']],
  [AccountType.Admin, [...COMMON, 'adminForTags', 'roles']],
  [AccountType.Billing, ['billing', ...COMMON, 'adminForTags', 'roles']],
  [AccountType.ProjectManager, []],
  [AccountType.Member, COMMON],
])('an account of type %i sees the settings %j', (type, expected) => {
  const sections = Object.entries(getVisibleSettings(createState(type)));
  // Keeps the names of the sections that are true and drops the others.
  expect(sections.flatMap(([section, isVisible]) => (isVisible ? section : []))).toEqual(expected);
});
