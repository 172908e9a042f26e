import { noopNull } from '@/libs/utils/noop';
import { isRecord } from '@/libs/utils/records';
import { listenToMain } from '@/messenger/listenToMain';
import { MESSAGES, STORED_SIGN_IN_RESPONSE } from '@/messenger/messages';
import type { AccountsInfo, CompanyId } from './types';

/** Earlier versions kept the record in local storage, under this key. */
const PLAIN_RECORD = 'accountsInfo';
/** Milliseconds. The key store may be waiting for the user's password. */
const LONGEST_WAIT = 10_000;

const EMPTY: AccountsInfo = {
  accounts: null,
  refreshToken: null,
  currentCompanyId: null,
  signedInType: null,
};

/** What was saved last. */
let stored = EMPTY;

/**
 * Whether the next start opens this company with this sign-in. While a switch of teams waits for its
 * reload, it no longer opens the one in view.
 */
const opens = (companyId: CompanyId, refreshToken: string | null): boolean =>
  stored.currentCompanyId === companyId && stored.refreshToken === refreshToken;

/** The text that the shell holds; null also while its key store is locked. */
const askShell = () =>
  new Promise<string | null>((resolve) => {
    const finish = (text: string | null) => {
      stopListening();
      clearTimeout(limit);
      resolve(text);
    };
    const stopListening = listenToMain(STORED_SIGN_IN_RESPONSE, finish);
    const limit = setTimeout(finish, LONGEST_WAIT, null);
    globalThis.api.send(MESSAGES.STORED_SIGN_IN_REQUEST);
  });

const parseRecord = (text: string): AccountsInfo => {
  const record: unknown = JSON.parse(text);
  return isRecord(record) ? { ...EMPTY, ...record } : EMPTY;
};

/** Messages keep their order, so a `clear` always takes away what was saved before it. */
const save = async (data: AccountsInfo): Promise<void> => {
  stored = data;
  const { accounts, refreshToken, currentCompanyId, signedInType } = data;
  const text = JSON.stringify({ accounts, refreshToken, currentCompanyId, signedInType });
  try {
    globalThis.api.send(MESSAGES.STORED_SIGN_IN_REPLACE, text);
    const hasPlainRecord = localStorage.getItem(PLAIN_RECORD) !== null;
    if (hasPlainRecord && (await askShell()) === text) localStorage.removeItem(PLAIN_RECORD);
  } catch {
    // The next start asks for the password.
  }
};

const restore = async (): Promise<AccountsInfo> => {
  try {
    const text = await askShell().catch(noopNull);
    if (text) return parseRecord(text);
    const plainText = localStorage.getItem(PLAIN_RECORD);
    if (!plainText) return EMPTY;
    const record = parseRecord(plainText);
    await save(record);
    return record;
  } catch {
    // A parser's message quotes the text, so it must not reach the log.
    return EMPTY;
  }
};

const clear = async (): Promise<void> => {
  stored = EMPTY;
  for (const remove of [
    () => globalThis.api.send(MESSAGES.STORED_SIGN_IN_REMOVE),
    () => localStorage.removeItem(PLAIN_RECORD),
  ]) {
    try {
      remove();
    } catch {
      // Where there is no such place, nothing is left in it.
    }
  }
};

/** The stored sign-in, which the shell keeps encrypted. Nothing here ever fails. */
export const accountDataStorage = { save, restore, clear, opens };
