/*
 * Builds value and label pairs for choosing a client, tags or a project manager. Clients and
 * managers are sorted by label, while tags keep the order of their source.
 */
import { createSelector } from 'reselect';
import { sortByName } from '../../lib/itemSort';
import { getClientsMap } from '../clients/clientsSlice';
import { getAccounts } from '../people/peopleSlice';
import { getProjectsTagsValues } from '../tags/tagsInUse';

export const getClientOptions = createSelector([getClientsMap], (clients) => {
  const options = Object.values(clients).map(({ client_id, client_name }) => ({
    value: client_id,
    label: client_name,
  }));
  return sortByName(options, 'label');
});

export const getProjectTagOptions = createSelector([getProjectsTagsValues], (names) =>
  names.map((name) => ({ value: name, label: name })),
);

/** Whoever has an account can be a project's manager. */
export const getAssignablePmOptions = createSelector([getAccounts], (accounts) => {
  // No account is filtered out here, and the whole account travels with its option, so a consumer
  // needs no second look-up.
  const options = Object.values(accounts).map((account) => ({
    value: account.account_id,
    label: account.name,
    account,
  }));
  return sortByName(options, 'label');
});
