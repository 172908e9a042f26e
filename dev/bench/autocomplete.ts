import { getSearchAutocompleteResults } from '@/common/search/selectors/getSearchAutocompleteResults';
import { AccountType } from '@/libs/constants/accounts';
import { largeStore, OWNER } from './largeStore';
import type { Speed } from './speed';

/** The time of one frame. */
const FRAME = 16;

const state = largeStore.getState();
/** Sees only their own work, so that each name has to be looked into. */
const ofMember = {
  ...state,
  currentUser: { ...state.currentUser, ...OWNER, account_type_id: AccountType.Member, access: 0 },
};

const suggesting = (
  what: string,
  getInput: (round: number) => string,
  searched = state,
): Speed => ({
  what: `suggesting filters for ${what}`,
  atMost: FRAME,
  act: (round) =>
    getSearchAutocompleteResults(searched, {
      rawInput: getInput(round),
      truncateResults: true,
      subDepartments: true,
      containsItem: true,
    }),
});

const typeLetter = (round: number) => 'aeiou'[round % 5] ?? '';

export const autocomplete: Speed[] = [
  // Another number of spaces is another text with nothing in it.
  suggesting('an empty search bar', (round) => ' '.repeat(round % 5)),
  suggesting('one letter', typeLetter),
  suggesting('one letter of somebody who sees only their own work', typeLetter, ofMember),
  suggesting('a part of a name', (round) => `er ${round % 100}`),
];
