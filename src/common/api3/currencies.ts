import { NO_CURRENCY_ISO_CODE } from '@/libs/constants/currencies';
import { t } from '@/libs/i18n/t';
import { fetchInTime } from '../lib/request/fetchInTime';

export type CurrencyOption = {
  /** An ISO 4217 code. */
  currency_id: string;
  label: string;
  symbol: string;
};

/** The options stand in a list of their own, as on a page of records. */
const getCurrencies = async (): Promise<[CurrencyOption[]]> => {
  const reply = await fetchInTime('/static/currency.json');
  if (!reply.ok) throw new Error(`The list of currencies answered ${reply.status}`);
  const currencies: Record<string, { name: string; symbol: string }> = await reply.json();
  const options = Object.entries(currencies).map(([code, { name, symbol }]) => ({
    currency_id: code,
    label: code === NO_CURRENCY_ISO_CODE ? t('zChtqd', 'No Currency') : `${code} - ${name}`,
    symbol,
  }));
  return [options];
};

export const currencies = { getCurrencies };
