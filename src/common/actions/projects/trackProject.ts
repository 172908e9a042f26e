/*
 * Reports added and updated projects to analytics. Both events pass through one reduction of the
 * project to a few flags and its budget text, so they describe a project in the same terms.
 */
import type { BudgetPriority, BudgetType } from '@/libs/constants/budgets';
import { getTrackingFields } from '../../lib/analytics';
import { getBudgetTypeText } from '../../lib/budget';
import { trackEvent } from '../../lib/gtm';
import { toFlag } from './requestFields';

/**
 * The flags are `unknown` because they are reduced to plain flags below, whatever form they arrive
 * in.
 */
type TrackedProject = {
  non_billable?: unknown;
  tentative?: unknown;
  locked_task_list?: unknown;
  budget_type?: BudgetType;
  budget_priority?: BudgetPriority;
};

const toTrackingRecord = (project: TrackedProject) => ({
  nonBillable: toFlag(project.non_billable),
  tentative: toFlag(project.tentative),
  tasksLocked: Boolean(project.locked_task_list),
  budgetType: getBudgetTypeText(project),
  createdWithTemplate: null,
});

/**
 * The argument stands after the spread so that it replaces the record's own null; the updated
 * event doesn't compare this field.
 */
export const trackProjectAdded = (project: TrackedProject, createdWithTemplate: unknown = null) =>
  trackEvent('Project added', { ...toTrackingRecord(project), createdWithTemplate });

/** Without an earlier record nothing counts as changed. */
export const trackProjectUpdated = (
  project: TrackedProject,
  prevProject: TrackedProject = project,
) =>
  trackEvent(
    'Project updated',
    getTrackingFields(toTrackingRecord(prevProject), toTrackingRecord(project), [
      'nonBillable',
      'tentative',
      'tasksLocked',
      'budgetType',
    ]),
  );
