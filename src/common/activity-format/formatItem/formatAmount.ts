/*
 * Writes a budget's amount by its type, as a plain number, as hours or as a fee, through one local
 * formatter that the cases share.
 */
import { BudgetType } from '@/libs/constants/budgets';
import { NO_CURRENCY_ISO_CODE } from '@/libs/constants/currencies';
import { getNumberFormat } from '@/libs/utils/getNumberFormat';
import type { ActivityFormatOptions } from '../types';

/** The budget's amount as people read it; null for none. Throws for an unknown budget type. */
export const formatAmount = (
  budgetType: unknown,
  amount: unknown,
  { locale = 'en-US', currency = '' }: ActivityFormatOptions = {},
): string | null => {
  if (amount === null || amount === undefined) return null;
  // Amounts may come as strings: '1234.50' becomes a number first and then '1,234.5' in en-US.
  const write = (unit?: string) => getNumberFormat(locale, unit).format(Number(amount));

  switch (budgetType) {
    case null:
    case BudgetType.Disabled:
      return write();
    case BudgetType.TotalHours:
      return `${write()}h`;
    case BudgetType.TotalFee:
    case BudgetType.HourlyFee:
      // A fee without a real currency is still written, but as a plain number.
      return currency && currency !== NO_CURRENCY_ISO_CODE ? write(currency) : write();
    default:
      throw new Error(`Unknown budget type ${budgetType}`);
  }
};
