/*
 * Checks the functions behind the cards' texts and figures: the budget line of a project, a
 * person's status today, and the joining of two insights. They are called directly with small
 * hand-made inputs, without a store.
 */
import { expect, test } from 'vitest';
import type { Cell } from '@/common/dunavo/types/cell';
import type { ProjectBudgetUsage } from '@/common/state/budgets';
import { BudgetType } from '@/libs/constants/budgets';
import { renderInKit } from '@/ui/testing/renderInKit';
import { getPersonStatusToday } from './getPersonStatusToday';
import { getProjectBudgetSimpleText } from './getProjectBudgetSimpleText';
import { joinInsights } from './timeRangeInsights';

type Usage = Partial<ProjectBudgetUsage> | null;
const { TotalHours, TotalFee, HourlyFee, Disabled } = BudgetType;

// Each row gives a name, the budget type, the usage, whether logged time counts, and the expected
// text. With 20 of 80 remaining the line says 25%, while the logged 60 of 80 makes 75%. Where the
// remaining amount is null it is worked out as 80 - 80 = 0. A total of null counts as 0, which
// allows no percentage, hence the two spaces before "over".
test.each<[string, BudgetType, Usage, boolean, string]>([
  ['no budget', Disabled, { budget_total: 100 }, false, ''],
  ['an hourly fee', HourlyFee, null, false, 'Hourly fee'],
  ['no usage yet', TotalHours, null, false, 'Budget: 0% remaining'],
  ['a total alone', TotalFee, { budget_total: 80 }, false, 'Budget: 100% remaining'],
  [
    'a part',
    TotalFee,
    { budget_total: 80, budget_remaining: 20, budget_logged_remaining: 60 },
    false,
    'Budget: 25% remaining',
  ],
  [
    'a part by what is logged',
    TotalHours,
    { budget_total: 80, budget_remaining: 20, budget_logged_remaining: 60 },
    true,
    'Budget: 75% remaining',
  ],
  [
    'nothing left, which the usage leaves out',
    TotalHours,
    { budget_total: 80, budget_used: 80, budget_remaining: null, budget_logged: 20 },
    false,
    'Budget: 0% remaining',
  ],
  [
    'the same by what is logged',
    TotalHours,
    { budget_total: 80, budget_used: 20, budget_logged: 80, budget_logged_remaining: null },
    true,
    'Budget: 0% remaining',
  ],
  [
    'more than all',
    TotalHours,
    { budget_total: 80, budget_remaining: -20 },
    false,
    'Budget: 25% over',
  ],
  [
    'more than nothing',
    TotalHours,
    { budget_total: null, budget_remaining: -20 },
    false,
    'Budget:  over',
  ],
])('the budget line for %s', (_, budget_type, usage, logTimeView, text) => {
  const project = { budget_type, canSeeBudget: true };
  const { container } = renderInKit(
    <div>{getProjectBudgetSimpleText(project, usage, logTimeView, 'default')}</div>,
  );
  expect(container.textContent).toBe(text);
});

test('a budget stays hidden from who may not see it', () => {
  // The type matters: an hourly fee is shown before canSeeBudget is looked at, so it would not
  // test this.
  const project = { budget_type: TotalHours, canSeeBudget: false };
  expect(getProjectBudgetSimpleText(project, { budget_total: 5 }, false, 'compact')).toBeNull();
});

/**
 * The x is the day that getPersonStatusToday compares with the one asked for, which is 2 in all
 * the cases below.
 */
const status = (x: number, entity: object) => ({ type: 'status', x, entity });

test.each<[string, object[] | undefined, object]>([
  ['no cell', undefined, {}],
  ['a day off alone', [{ type: 'timeoff', x: 2, entity: { timeoff_id: 1 } }], {}],
  ['a status of another day', [status(1, { status_id: 1, status_name: 'Home' })], {}],
  [
    'two of today: the first, under its type’s name',
    [
      status(2, { status_id: 1, status_name: '', status_type_name: 'Travel', color: 'aabbcc' }),
      status(2, { status_id: 2, status_name: 'Home', color: 'ddeeff' }),
    ],
    { name: 'Travel', color: 'aabbcc' },
  ],
])('today’s status with %s', (_, items, expected) => {
  const cell = items && ({ items } as unknown as Cell);
  expect(getPersonStatusToday(cell, 2)).toEqual(expected);
});

test('hours on a project stand beside the person’s whole capacity', () => {
  const own = { h: 30, capacity: 10, logged: 3, overtime: 1, totalCapacity: 40 };
  const onProject = { h: 12, capacity: 0, logged: 2, overtime: 0, totalCapacity: 0 };
  // Hours and logged time come from the project, so h is 12 and not 30, while capacity 10,
  // overtime 1 and total 40 stay the person's. With no project figures those two become 0; with no
  // personal ones the project's are returned as they are.
  expect(joinInsights(onProject, own)).toEqual({ ...own, h: 12, logged: 2 });
  expect(joinInsights(undefined, own)).toEqual({ ...own, h: 0, logged: 0 });
  expect(joinInsights(onProject, undefined)).toEqual(onProject);
});
