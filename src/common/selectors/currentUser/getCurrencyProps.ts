import { createSelector } from 'reselect';
import { getIsCurrencyPrefix } from '../../lib/currency';
import { getUser } from './getUser';

/** The currency and its symbol, the latter on the side where the user's language writes it. */
export const getCurrencyProps = createSelector(
  [getUser],
  ({ locale, currency, currency_symbol }) =>
    getIsCurrencyPrefix(locale)
      ? { prefix: currency_symbol, currency }
      : { suffix: currency_symbol, currency },
);
