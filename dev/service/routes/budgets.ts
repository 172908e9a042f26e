/*
 * Reports for each project how many hours its tasks plan and how many are logged, set against its
 * budget. The figures are worked out from the company's rows on every call and stored nowhere.
 */
import { toEpochDay } from '@/libs/dates/calendarDays';
import type { RawProjectBudgetUsage } from '@/libs/types/budgetUsage';
import type { SignedInCall, SignedInRoute } from '../session';

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);

/** In hours; weekends and repetitions don't count. */
const usageOf =
  ({ company }: SignedInCall) =>
  ({ project_id, budget_total }: { project_id: number; budget_total?: unknown }) => {
    const tasks = company.tasks.filter((task) => task.project_id === project_id);
    const logged = company.loggedTimes.filter((entry) => entry.project_id === project_id);
    // A project without a budget counts as 0, so its remainders are 0 too.
    const total = Number(budget_total ?? 0);
    const used = sum(
      tasks.map(({ start_date, end_date, hours, people_ids = [] }) => {
        // Both end days count: a task from the 3rd to the 5th lasts 5 - 3 + 1 = 3 days, and at 8
        // hours for 2 people it uses 3 * 8 * 2 = 48. A task without people uses nothing.
        const days = toEpochDay(end_date) - toEpochDay(start_date) + 1;
        return days * Number(hours) * people_ids.length;
      }),
    );
    // Not multiplied by people or days, since an entry is one person's work on one date.
    const budget_logged = sum(logged.map(({ hours }) => Number(hours)));
    return {
      project_id,
      budget_total: total,
      budget_used: used,
      budget_logged,
      budget_remaining: Math.max(0, total - used),
      budget_logged_remaining: Math.max(0, total - budget_logged),
    } satisfies RawProjectBudgetUsage;
  };

/** A report of what is used of the projects' budgets. */
export const budgetRoutes: SignedInRoute[] = [
  {
    method: 'GET',
    path: '/svc/reports/projects/budget',
    answer: (call) => {
      // The ids stay text, which is why project_id is turned into text for the comparison.
      const asked = call.query.get('project_id')?.split(',');
      return call.company.projects
        .filter(({ project_id }) => !asked || asked.includes(String(project_id)))
        .map(usageOf(call));
    },
  },
];
