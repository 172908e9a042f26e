/*
 * Checks that the store follows client changes made by others, including those that arrive twice
 * or without an id.
 */
import { expect, test } from 'vitest';
import { createTestStore } from '../../store/testing/createTestStore';
import { CLIENTS_BULK_UPDATED } from './actionTypes';
import { handleClientDeletedNotification } from './clients';

test('clients that others rename or delete', async () => {
  const { dispatch, getState } = createTestStore();
  const clients = () => getState().clients.clients;
  const result = [
    { client_id: '4', client_name: 'Acme' },
    { client_id: 5, client_name: 'Beta' },
  ];
  dispatch({ type: CLIENTS_BULK_UPDATED, result });
  const renamed = clients();
  // The id '4' came as text and is stored as the number 4.
  expect(renamed).toEqual({
    4: { client_id: 4, client_name: 'Acme' },
    5: { client_id: 5, client_name: 'Beta' },
  });

  dispatch({ type: CLIENTS_BULK_UPDATED, result });
  await dispatch(handleClientDeletedNotification({ name: 'Acme' }));
  // The same list again, and a deletion without an id, change nothing: `toBe` asks for the very
  // same object.
  expect(clients()).toBe(renamed);
  await dispatch(handleClientDeletedNotification({ client_id: 4, name: 'Acme' }));
  expect(Object.keys(clients())).toEqual(['5']);
});
