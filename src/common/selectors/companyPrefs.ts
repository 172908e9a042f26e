/*
 * Reads the company's preferences, asking for no more of the state than their slice.
 */
import type { ReduxState } from '../state/reduxState';

type CompanyPrefsPart = Pick<ReduxState, 'companyPrefs'>;

export const getCompanyPrefs = (state: CompanyPrefsPart) => state.companyPrefs;

export const selectCompanyHostName = (state: CompanyPrefsPart) =>
  state.companyPrefs.company_hostname;
