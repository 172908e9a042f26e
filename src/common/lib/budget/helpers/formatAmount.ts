import { config } from '@/libs/config/config';
import { BudgetType } from '@/libs/constants/budgets';
import { getNumberFormat } from '@/libs/utils/getNumberFormat';
import { DO_NOT_USE_getGlobalPageData } from '@/libs/web/globalPageData';
import { formatCurrency } from '../../currency';
import type { Amount } from '../normalizer';
import { formatToDbString } from './formatToDbString';

type Options = {
  /** Whether the amount is written as the user types it. */
  inLocale?: boolean;
  locale?: string;
  /** Monetary budget types need one. */
  currency?: string;
};

type Missing<Value> = Value extends null | undefined ? null : never;

const writeAmount = (
  budgetType: BudgetType | null,
  amount: Amount,
  { inLocale = false, locale = config.locale, currency }: Options,
): string | null => {
  if (amount === null || amount === undefined) return null;
  const value = Number(inLocale ? formatToDbString(amount) : amount);
  switch (budgetType) {
    case null:
    case BudgetType.Disabled:
      return getNumberFormat(locale).format(value);
    case BudgetType.TotalHours:
      return `${getNumberFormat(locale).format(value)}h`;
    case BudgetType.TotalFee:
    case BudgetType.HourlyFee:
      if (!currency) throw new Error('A fee needs a currency');
      return formatCurrency(value, locale, currency);
    default:
      throw new Error(`Unknown budget type ${budgetType}`);
  }
};

/** The amount as people read it; null for none. */
export const formatAmount = <Value extends Amount>(
  budgetType: BudgetType | null = BudgetType.Disabled,
  amount?: Value,
  options: Options = {},
) => writeAmount(budgetType, amount, options) as string | Missing<Value>;

export const getMemoKey = (
  budgetType: BudgetType | null,
  amount: Amount,
  { inLocale, locale, currency }: Options,
): string => [budgetType, amount, inLocale, locale, currency].join('_');

const memo = new Map<string, string | null>();

/** As `formatAmount`, in the company's currency; remembers its results. */
export const formatAmountDEPRECATED = <Value extends Amount>(
  budgetType: BudgetType | null = BudgetType.Disabled,
  amount?: Value,
  {
    inLocale = false,
    locale = config.locale,
    currency = DO_NOT_USE_getGlobalPageData().currency,
  }: Options = {},
) => {
  if (amount === null || amount === undefined) return null as Missing<Value>;
  const options = { inLocale, locale, currency };
  const key = getMemoKey(budgetType, amount, options);
  let text = memo.get(key);
  if (text === undefined) {
    text = writeAmount(budgetType, amount, options);
    memo.set(key, text);
  }
  return text as string | Missing<Value>;
};
