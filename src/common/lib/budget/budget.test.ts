import { beforeEach, expect, test, vi } from 'vitest';
import { config } from '@/libs/config/config';
import { BudgetPriority, BudgetType } from '@/libs/constants/budgets';
import {
  formatAmount,
  formatToDbString,
  getBudgetTypeText,
  getPercentage,
  getProjectBudgetStatusText,
  isAmountEmpty,
  toNum,
} from '.';
import { formatAmount as formatAmountNow } from './helpers/formatAmount';
import { parseBudgetString } from './helpers/parseBudgetString';

const useLocale = (locale: string) => vi.spyOn(config, 'locale', 'get').mockReturnValue(locale);

beforeEach(() => void useLocale('en-US'));

test.each([
  ['en-US', '1,234.50', '1234.50'],
  ['en-US', '16,25', '16.25'],
  ['en-US', '1,234', '1234'],
  ['en-US', '', '0'],
  ['en-US', 12, '12'],
  ['en-US', null, null],
  ['de-DE', '1.234,5', '1234.5'],
  ['de-DE', 12.5, '12.5'],
  ['sv-SE', '\u22121\u00a0234,5', '-1234.5'],
  ['sv-SE', '1 234', '1234'],
  ['de-CH', "1'234.5", '1234.5'],
  ['he-IL', '-5', '-5'],
])('in %s, %j is stored as %j', (locale, amount, text) => {
  useLocale(locale);
  expect(formatToDbString(amount)).toBe(text);
});

test('amounts are read as numbers', () => {
  expect(['1,5', '', null, '3 days'].map(parseBudgetString)).toEqual([1.5, 0, null, 3]);
  expect(['1,234.5', '', '3 days'].map(toNum)).toEqual([1234.5, 0, Number.NaN]);
  expect(() => parseBudgetString({} as string)).toThrow('Budgets MUST be strings');
});

test.each([
  [BudgetType.Disabled, 1234.5, '1,234.5'],
  [null, '1000', '1,000'],
  [BudgetType.TotalHours, 7.456, '7.46h'],
  [BudgetType.TotalFee, 10, '$10'],
  [BudgetType.TotalFee, null, null],
  [BudgetType.TotalFee, '', '$0'],
])('an amount of budget type %j, %j, reads %j', (type, amount, text) => {
  expect(formatAmount(type, amount)).toBe(text);
  expect(formatAmountNow(type, amount, { currency: 'USD' })).toBe(text);
});

test('a budget is named by its type and level', () => {
  const { TotalFee, HourlyFee, Disabled } = BudgetType;
  const { Task, Phase } = BudgetPriority;
  expect(getBudgetTypeText({ budget_type: TotalFee, budget_priority: Task })).toBe('Fee by task');
  expect(getBudgetTypeText({ budget_type: HourlyFee, budget_priority: Phase })).toBeUndefined();
  expect(getBudgetTypeText({ budget_type: Disabled })).toBe('No budget');
  expect(getBudgetTypeText({})).toBeUndefined();
});

const hours = { canSeeBudget: true, budget_type: BudgetType.TotalHours, budget_total: '1,000' };

test.each([
  [{ ...hours, budget_remaining: 250 }, '250h (25%) remaining'],
  [{ ...hours, budget_remaining: -100 }, '100h (10%) over'],
  [{ ...hours, suppressPercentage: true }, '1,000h remaining'],
  [{ ...hours, budget_total: 0, budget_remaining: 0 }, '0h (0%) remaining'],
  [{ ...hours, budget_total: 0, budget_remaining: -5 }, '5h over'],
  [{ ...hours, canSeeBudget: false }, undefined],
  [{ canSeeBudget: false, budget_type: BudgetType.HourlyFee }, 'Hourly fee'],
  [{ ...hours, budget_type: BudgetType.Disabled }, undefined],
])('the state of %j is %j', (budget, text) => {
  expect(getProjectBudgetStatusText(budget)).toBe(text);
});

test('percentages round half up, and a text "0" is empty only where zero isn’t allowed', () => {
  expect(getPercentage(1, 8, true)).toBe('13%');
  expect(getPercentage(-1, 8)).toBe(-12);
  expect(getPercentage(1, 0)).toBe(0);
  expect([isAmountEmpty('0'), isAmountEmpty('0', false), isAmountEmpty(0)]).toEqual([
    false,
    true,
    true,
  ]);
});
