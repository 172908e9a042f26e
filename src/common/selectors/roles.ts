/*
 * Turns the stored roles into options for a choice, with the id as value, the name as label and
 * the default hourly rate alongside.
 */
import { createSelector } from 'reselect';
import { sortByName } from '../lib/itemSort';
import type { ReduxState } from '../state/reduxState';

export const getRoles = (state: Pick<ReduxState, 'roles'>) => state.roles.roles;

/** By name. */
export const getRolesOptions = createSelector([getRoles], (roles) => {
  const options = Object.values(roles).map(({ id, name, default_hourly_rate }) => ({
    value: id,
    label: name,
    defaultHourlyRate: default_hourly_rate,
  }));
  return sortByName(options, 'label');
});
