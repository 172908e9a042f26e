/*
 * Checks the fields of a person's or an account's form and gives the messages to show. A check
 * returns a list, empty for a valid field, except that of the password, which answers for two
 * fields at once. An address is checked for presence, then form, then duplicates, and the first
 * failure gives the only message.
 */
import { formatToDbString } from '@/common/lib/budget/helpers/formatToDbString';
import { validateEmailV2, validatePassword } from '@/libs/utils/validate';

type Text = string | null | undefined;
type Id = string | number | null;

type AccountOfForm = { account_id?: Id; email?: string | null };
type PersonOfForm = { people_id?: Id; account_id?: Id; email?: string | null };

type EmailOptions = {
  /** Its own address is no duplicate. */
  currentUserAccount?: { account_id?: Id; people_id?: Id };
  existingAccounts?: Record<string, AccountOfForm>;
  existingPeople?: Record<string, PersonOfForm>;
  isRequired?: boolean;
  skipDuplicateCheck?: boolean;
};

/**
 * `user` is either empty or ends with a space, since the sentence goes on right behind it.
 */
const getUsedEmailError = (user: string) =>
  `Email already in use ${user}on this team. Please try another.`;

const findDuplicate = (email: string, options: EmailOptions) => {
  const { currentUserAccount = {}, existingAccounts = {}, existingPeople = {} } = options;
  const people = Object.values(existingPeople);
  // An owner without an address never matches, as `undefined` equals no string.
  const hasEmail = (owner: { email?: string | null }) =>
    owner.email?.toLowerCase() === email.toLowerCase();

  // The comparison is strict: the current user's id must have the same type as in the records,
  // since 1 and "1" count as two accounts.
  const account = Object.values(existingAccounts).find(
    (each) => hasEmail(each) && each.account_id !== currentUserAccount.account_id,
  );
  if (account) {
    // With no people to look through, a person can't be told from a guest, so the message names
    // neither.
    if (!people.length) return getUsedEmailError('');
    // Compared as strings, so that account 1 matches a person whose `account_id` is "1".
    const isPerson = people.some((each) => String(each.account_id) === String(account.account_id));
    return getUsedEmailError(isPerson ? 'by a person ' : 'by a guest ');
  }
  // Finds people whose address no other account has, such as those without an account.
  const isTaken = people.some(
    (each) => hasEmail(each) && each.people_id !== currentUserAccount.people_id,
  );
  return isTaken ? getUsedEmailError('by a person ') : undefined;
};

const findEmailError = (email: Text, options: EmailOptions) => {
  const { isRequired = true, skipDuplicateCheck = false } = options;
  if (!email) return isRequired ? 'Please include an email address.' : undefined;
  if (!validateEmailV2(email)) return 'Please enter a valid email.';
  return skipDuplicateCheck ? undefined : findDuplicate(email, options);
};

type PasswordErrors = { new_password?: string[]; password_confirm?: string[] };

/** What is wrong with a field of a person or of an account; nothing for a valid one. */
export const getErrors = {
  name: (name: Text) => (name?.length ? [] : ['Please enter a name.']),

  email: (email: Text, options: EmailOptions) => {
    const error = findEmailError(email, options);
    return error ? [error] : [];
  },

  old_password: (password: Text) =>
    password?.length ? [] : ['Please enter the current password.'],

  password: (password: Text, confirmation: Text): PasswordErrors => {
    // An empty password skips this test and is only compared with its confirmation, so two empty
    // strings pass.
    if (password && !validatePassword(password)) {
      const error = '(Min. 8 characters with a letter and a number)';
      return { new_password: [error], password_confirm: [] };
    }
    return password === confirmation
      ? {}
      : { new_password: [], password_confirm: ['Please make sure the passwords match.'] };
  },

  amount: (amount: string | number | null | undefined) => {
    // 0 counts as no amount, just like an empty string.
    if (!amount) return [];
    const text = formatToDbString(amount);
    // `Number('1.')` is 1, so a point at the end has to be caught separately.
    return text.endsWith('.') || Number.isNaN(Number(text)) ? ['Invalid amount.'] : [];
  },

  access: (account: { account_type?: unknown } | null | undefined) =>
    account?.account_type ? [] : ['Please select a role.'],
};
