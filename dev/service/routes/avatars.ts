/*
 * Sets or clears the picture's file name on a person and on the account that goes with them. An
 * upload takes the ids from the query and makes up a new name, while a removal takes them from the
 * body and stores an empty one.
 */
import { findRow, putRow } from '../company/rows';
import { notFound } from '../http/call';
import type { SignedInCall, SignedInRoute } from '../session';
import { V3 } from './recordRoutes';

/** The picture itself is dropped: pictures are served by another host. */
const setAvatar = (call: SignedInCall, ids: Record<string, unknown>, filename: string) => {
  const { people, accounts } = call.company;
  const person = findRow(people, 'people_id', ids.people_id);
  // A request that names only the person still reaches the account, through the person's
  // account_id. An account_id in the request takes precedence.
  const account = findRow(accounts, 'account_id', ids.account_id ?? person?.account_id);
  if (!person && !account) throw notFound();
  if (account) putRow(accounts, 'account_id', { ...account, avatar: filename });
  if (person) {
    const after = putRow(people, 'people_id', { ...person, avatar_file: filename });
    call.pushChange({ entity: 'people', id: person.people_id, before: person, after });
  }
  return { filename };
};

export const avatarRoutes: SignedInRoute[] = [
  {
    method: 'POST',
    path: `${V3}/avatars`,
    answer: (call) => setAvatar(call, Object.fromEntries(call.query), `avatar${call.newId()}`),
  },
  {
    method: 'DELETE',
    path: `${V3}/avatars`,
    answer: (call) => setAvatar(call, Object(call.body), ''),
  },
];
