/*
 * Tests the messages of `getErrors` for addresses, passwords and amounts with tables of input and
 * expected result. The address cases share one set of accounts and people, whose addresses differ
 * in letter case and whose account ids are a number on one side and a string on the other.
 */
import { expect, test, vi } from 'vitest';
import { config } from '@/libs/config/config';
import { getErrors } from './getErrors';

/**
 * Account 1 belongs to person 7. Account 2 has no person, which makes it a guest, and account 3
 * shows that a missing address is passed over.
 */
const ACCOUNTS = {
  1: { account_id: 1, email: 'Ines@alder.com' },
  2: { account_id: 2, email: 'guest@alder.com' },
  3: { account_id: 3, email: null },
};
const PEOPLE = {
  7: { people_id: 7, account_id: '1', email: 'ines@alder.com' },
  8: { people_id: 8, account_id: null, email: 'tom@alder.com' },
};
const BOTH = { existingAccounts: ACCOUNTS, existingPeople: PEOPLE };

const inUse = (user: string) => `Email already in use ${user}on this team. Please try another.`;

// The case of the current user needs both ids: with `account_id` alone, person 7 would still count
// as a duplicate.
test.each<[string, Parameters<typeof getErrors.email>[1], string | undefined]>([
  ['', {}, 'Please include an email address.'],
  ['', { isRequired: false }, undefined],
  ['ines@alder', {}, 'Please enter a valid email.'],
  ['ines@alder.com', BOTH, inUse('by a person ')],
  ['ines@alder.com', { existingAccounts: ACCOUNTS }, inUse('')],
  ['ines@alder.com', { ...BOTH, currentUserAccount: { account_id: 1, people_id: 7 } }, undefined],
  ['ines@alder.com', { ...BOTH, skipDuplicateCheck: true }, undefined],
  ['Guest@alder.com', BOTH, inUse('by a guest ')],
  ['tom@alder.com', BOTH, inUse('by a person ')],
  ['new@alder.com', BOTH, undefined],
])('the address "%s" with %o: %s', (email, options, error) => {
  expect(getErrors.email(email, options)).toEqual(error ? [error] : []);
});

const WEAK = '(Min. 8 characters with a letter and a number)';
const DIFFERENT = 'Please make sure the passwords match.';

// "short" and "other" differ as well, yet only the weak password is reported.
test.each([
  ['', '', {}],
  ['abcdefg1', 'abcdefg1', {}],
  ['abcdefg1', 'abcdefg2', { new_password: [], password_confirm: [DIFFERENT] }],
  ['short', 'other', { new_password: [WEAK], password_confirm: [] }],
  [undefined, '', { new_password: [], password_confirm: [DIFFERENT] }],
])('the password %j, confirmed as %j', (password, confirmation, errors) => {
  expect(getErrors.password(password, confirmation)).toEqual(errors);
});

// An empty string and 0 pass because they count as no amount.
test.each([
  ['1.', false],
  ['abc', false],
  ['12,50', true],
  ['1,250.5', true],
  ['', true],
  [0, true],
])('whether %j is an amount: %s', (amount, isValid) => {
  vi.spyOn(config, 'locale', 'get').mockReturnValue('en-US');
  expect(getErrors.amount(amount)).toEqual(isValid ? [] : ['Invalid amount.']);
});
