/*
 * Gives the words for fields whose stored value is a code, and formats hours and hourly rates.
 * getNextPrevData calls it once for each side, after dates, budgets and regions have been written,
 * so those pass through the default case untouched. A falsy result later counts as no value when
 * the wording is chosen.
 */
import { AccountType } from '@/libs/constants/accounts';
import { BudgetType } from '@/libs/constants/budgets';
import { RepeatState } from '@/libs/types/repeatState';
import { formatAmount } from '../formatItem/formatAmount';
import { getNameById } from '../getNameById';
import type { ActivityFormatOptions } from '../types';

const repeatStates = {
  [RepeatState.None]: 'Non Repeat',
  [RepeatState.Weekly]: 'Weekly',
  [RepeatState.Monthly]: 'Monthly',
  [RepeatState.EveryTwoWeeks]: 'Every 2 Weeks',
  [RepeatState.EveryThreeWeeks]: 'Every 3 Weeks',
  [RepeatState.EverySixWeeks]: 'Every 6 Weeks',
  [RepeatState.EveryTwoMonths]: 'Every 2 Months',
  [RepeatState.EveryThreeMonths]: 'Every 3 Months',
  [RepeatState.EverySixMonths]: 'Every 6 Months',
  [RepeatState.Yearly]: 'Every Year',
};

const accessRights = {
  [AccountType.AccountOwner]: 'Account Owner',
  [AccountType.Admin]: 'Admin',
  [AccountType.ProjectManager]: 'Project Manager',
  [AccountType.Billing]: 'Billing',
};

const budgetTypes = {
  [BudgetType.Disabled]: 'No budget',
  [BudgetType.TotalHours]: 'Total hours',
  [BudgetType.TotalFee]: 'Total fee',
  [BudgetType.HourlyFee]: 'Hourly fee',
};

const rateTypes = {
  1: 'Different hourly rates per team member',
  2: 'Same hourly rate for everyone',
};

/** What a field's value is called where it is a code; any other value stays as it is. */
export const prettifyValue = (
  key: string,
  value: unknown,
  options: ActivityFormatOptions = {},
): unknown => {
  switch (key) {
    case 'repeat_state':
      return getNameById(repeatStates, Number(value));
    case 'hours':
    case 'hours_pd':
      // Text such as "6.50" becomes 6.5; null becomes NaN, which is falsy and so counts as no
      // value.
      return Number.parseFloat(String(value));
    case 'access_rights': {
      const code = Number(value);
      // Code 0 and null both give null, so 3, then 0 reads as a removal; a code outside the table,
      // such as 6, is a "Member".
      return code === 0 ? null : (getNameById(accessRights, code) ?? 'Member');
    }
    case 'budget_type':
      return getNameById(budgetTypes, value);
    case 'default_hourly_rate':
      return formatAmount(BudgetType.HourlyFee, value, options);
    case 'rate_type':
      // An unknown code is kept: 7 is shown as 7.
      return getNameById(rateTypes, value) ?? value;
    default:
      return value;
  }
};
