/*
 * Answers the token endpoint. The form is first turned into a user, by refresh token, outside
 * sign-in or password, and the user's e-mail address is then looked up in all companies. The reply
 * holds an entry with its own access token for each company that has such an account, and one
 * refresh token for all of them. Any failure is thrown as a refusal with status 401.
 */
import type { AccountEntry } from '@/libs/types/accountEntry';
import type { TokenReply } from '@/libs/types/tokenReply';
import type { Company } from '../company/company';
import { DISABLED_EMAIL, PASSWORD } from '../company/signIns';
import { type Call, Refusal } from '../http/call';
import type { Tokens, User } from './tokens';

const LOGIN_WITH_PASSWORD = 1;
const LOGIN_WITH_GOOGLE = 2;

/**
 * Also the answer for an address that has no account, so the two cases look alike to the caller.
 */
const WRONG_PASSWORD = 'Incorrect email or password';

const refused = (error: string) => new Refusal(401, { error, message: error, statusCode: 401 });

const entriesOf = (
  { email, login_method }: User,
  companies: Company[],
  tokens: Tokens,
): AccountEntry[] =>
  companies.flatMap((company) => {
    const { accounts, company_id, company_name, preferences, projects, people, uuid } = company;
    // The address is compared as it stands, so it must already have the spelling that the account
    // has.
    const account = accounts.find((each) => each.email === email);
    // An empty list makes `flatMap` skip the company.
    if (!account) return [];
    const id = account.account_id;
    return {
      account: {
        id,
        account_id: id,
        name: account.name,
        email,
        account_type_id: account.account_type,
        department_filter: account.department_filter,
        people_id: account.people_id ?? null,
        avatar: account.avatar ?? '',
        login_method,
        access: account.access ?? 0,
      },
      company: {
        company_id,
        company_name,
        company_prefs: preferences,
        sso_required: preferences.sso_required ?? null,
        uuid,
        domains: [preferences.domains ?? []].flat(),
        project_count: projects.filter(({ active }) => active).length,
        people_count: people.filter(({ active }) => active).length,
        accounts: {
          list: accounts.map(({ account_id, name, avatar = null }) => ({
            accountId: account_id,
            name,
            avatar,
          })),
        },
      },
      token: tokens.issueAccess({ company: { id: company_id }, account: { id, login_method } }),
    };
  });

/** Who asks, by whichever proof the form holds. */
const identify = (form: Record<string, string>, tokens: Tokens): User => {
  const { refresh_token, sso_type, sso_token = '', username = '', password } = form;
  // Comes first and goes by presence alone: a form with an empty refresh token is refused, even if
  // it also holds a good password.
  if (refresh_token !== undefined) {
    const user = tokens.readRefresh(refresh_token);
    if (!user) throw refused('Invalid refresh token');
    return user;
  }
  // No outside sign-in is asked here: the e-mail address stands in for its token.
  if (sso_type === 'google') return { email: sso_token, login_method: LOGIN_WITH_GOOGLE };
  if (password !== PASSWORD) throw refused(WRONG_PASSWORD);
  if (username === DISABLED_EMAIL) throw refused('Your account has been disabled');
  return { email: username.trim().toLowerCase(), login_method: LOGIN_WITH_PASSWORD };
};

/** The token endpoint: sign-in and renewal answer alike, and a refresh token stays the same. */
export const answerToken = ({ body }: Call, companies: Company[], tokens: Tokens): TokenReply => {
  // `Object` turns a missing body into an empty form, which then fails as a wrong password.
  const user = identify(Object(body), tokens);
  const accounts = entriesOf(user, companies, tokens);
  // Reached after a good proof too, when no company has an account with the address.
  if (accounts.length === 0) throw refused(WRONG_PASSWORD);
  // Holds neither a time nor a random part, so the same user gets the same text until the refresh
  // generation changes.
  return { accounts, refresh_token: tokens.issueRefresh(user) };
};
