/*
 * Thunks that delete a person, refresh the account behind one, fetch a person's notes and set the
 * e-mail preference. The first three wait for the service and change the store with its answer or
 * after it, while the preference goes straight to the store.
 */
import type { Account } from '@/libs/types/account';
import type { Person, RawPerson } from '@/libs/types/person';
import { api3 } from '../../api3/api3';
import { awaitAnswer } from '../../lib/answers/awaitAnswer';
import { logWarning } from '../../lib/logFailure';
import type { AppThunk } from '../../state/appThunk';
import type { AccountsAction } from '../accounts/actionRecords';
import { ACCOUNTS_UPDATE } from '../accounts/actionTypes';
import type { PeopleAction } from './actionRecords';
import { PEOPLE_DELETED, PEOPLE_UPDATED, PERSON_UPDATE_AUTO_EMAIL } from './actionTypes';

export const deletePerson =
  (id: number | string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // Awaited first, so that a refused deletion rejects and leaves the person in the store.
    await api3.deletePerson({ id });
    // The id can come as text: '7' becomes the number 7 in the action.
    dispatch<PeopleAction>({ type: PEOPLE_DELETED, person: { people_id: Number(id) } });
  };

/** Refreshes the person's account; gives nothing for a person without one. */
export const fetchPersonAccount =
  ({ account_id }: Pick<Person, 'account_id'>): AppThunk<Promise<Account | undefined>> =>
  async (dispatch) => {
    // An id of 0 counts as no account too, and no request is sent.
    if (!account_id) return undefined;
    const receive = awaitAnswer(dispatch);
    const account = await api3.getAccountV3({
      id: account_id,
      query: { expand: 'management_group' },
    });
    receive<AccountsAction>({ type: ACCOUNTS_UPDATE, account });
    return account;
  };

type NotesRequest = { promise: Promise<RawPerson>; abortController: AbortController };

/** The list of people leaves the notes out. */
export const fetchPersonFullNotes =
  (id: number): AppThunk<NotesRequest> =>
  (dispatch) => {
    const abortController = new AbortController();
    const promise = api3.getPerson({ id }, abortController.signal);
    promise
      .then(({ notes }) =>
        dispatch<PeopleAction>({ type: PEOPLE_UPDATED, person: { people_id: id, notes } }),
      )
      .catch(logWarning);
    // Gives the request's own promise, not the chain that ends in `catch`. The caller therefore
    // still sees a failure and has to handle it, and can stop the request through the controller.
    return { promise, abortController };
  };

/** Changes the store alone. */
export const updateScheduleEmailPrefs =
  (preferences: { personId: number; auto_email?: number }): AppThunk =>
  (dispatch) => {
    dispatch<PeopleAction>({ ...preferences, type: PERSON_UPDATE_AUTO_EMAIL });
  };
