/*
 * Builds a template's request on the settings that projects send too, and adds the lists, the
 * budget and the length. The total goes out only when the priority is the whole project, while the
 * hourly rate is sent whatever the budget type. A phase with an empty color loses that key before
 * its list becomes text.
 */
import { BudgetPriority } from '@/libs/constants/budgets';
import type { RawProjectTemplate } from '@/libs/types/projectTemplate';
import { omitOne } from '../../lib/records/omit';
import { mapSettingsToV3, type ProjectSettingsForm } from './mapProjectToV3';
import { toServiceAmount } from './requestFields';

export type TemplateForm = ProjectSettingsForm &
  Partial<
    Pick<RawProjectTemplate, 'team_people' | 'milestones' | 'phases' | 'task_metas' | 'duration'>
  >;

/**
 * An absent list becomes null, but an empty one becomes the text "[]", since an empty array is
 * truthy.
 */
const toJson = (list: readonly object[] | null | undefined) => (list ? JSON.stringify(list) : null);

/** The body of a request that creates or changes a template; its lists travel as JSON texts. */
export const mapTemplateToV3 = (form: TemplateForm) => ({
  ...mapSettingsToV3(form),
  team_people: toJson(form.team_people),
  milestones: toJson(form.milestones),
  phases: toJson(form.phases?.map((phase) => (phase.color ? phase : omitOne(phase, 'color')))),
  task_metas: toJson(form.task_metas),
  budget_priority: form.budget_priority,
  budget_type: form.budget_type,
  budget_total:
    form.budget_priority === BudgetPriority.Project ? toServiceAmount(form.budget_total) : null,
  default_hourly_rate: toServiceAmount(form.default_hourly_rate),
  duration: form.duration,
});
