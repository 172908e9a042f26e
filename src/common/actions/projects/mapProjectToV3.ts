import { BudgetPriority, BudgetType } from '@/libs/constants/budgets';
import type { NotesMeta } from '@/libs/types/notesMeta';
import type { DateSpan, ProjectStatus } from '@/libs/types/project';
import type { TeamChange, TeamMember } from '@/libs/types/teamMember';
import type { ProjectRequest } from '../../api3/projects';
import { toFlag, toServiceAmount, toTentative } from './requestFields';

type Checkbox = boolean | 0 | 1 | null;

/** What the editors of projects and of templates hold. Amounts are written as the user reads them. */
export type ProjectSettingsForm = {
  project_name?: string;
  description?: string | null;
  notes_meta?: NotesMeta;
  /** 0 for none. */
  client_id?: number | null;
  color?: string | null;
  tags?: string[];
  /** An account id. */
  project_manager?: number | string | null;
  active?: Checkbox;
  /** Whether every project manager may schedule on the project. */
  common?: Checkbox;
  non_billable?: Checkbox;
  status?: ProjectStatus;
  locked_task_list?: Checkbox;
  budget_type?: BudgetType;
  budget_priority?: BudgetPriority;
  budget_total?: number | string | null;
  default_hourly_rate?: number | string | null;
};

export type ProjectForm = ProjectSettingsForm &
  DateSpan & {
    project_team?: TeamMember[] | TeamChange | null;
    /** Of a copy: the project that it copies. */
    source_project_id?: number;
    /** Of a copy whose length the user sets. */
    durationInDays?: number;
  };

/** The part of a request that projects and templates have in common. */
export const mapSettingsToV3 = (form: ProjectSettingsForm) => ({
  client_id: form.client_id === 0 ? null : form.client_id,
  color: form.color,
  tags: form.tags,
  project_manager: form.project_manager == null ? null : Number(form.project_manager),
  name: form.project_name,
  notes: form.description,
  notes_meta: form.notes_meta,
  active: toFlag(form.active),
  all_pms_schedule: toFlag(form.common),
  non_billable: toFlag(form.non_billable),
  status: form.status,
  tentative: toTentative(form.status),
  locked_task_list: toFlag(form.locked_task_list),
});

/** An empty list is a team without members. */
const mapTeam = (team: ProjectForm['project_team']): TeamChange | null => {
  if (!team) return null;
  return Array.isArray(team) ? { set: team.filter(({ people_id }) => people_id) } : team;
};

export const hasHourlyRate = (budgetType: BudgetType | undefined): boolean =>
  budgetType !== BudgetType.Disabled && budgetType !== BudgetType.TotalHours;

/** The body of a request that creates a project or replaces all of its fields. */
export const mapProjectToV3 = (form: ProjectForm): ProjectRequest => ({
  ...mapSettingsToV3(form),
  project_team: mapTeam(form.project_team),
  budget_priority: form.budget_priority || BudgetPriority.Project,
  budget_type: form.budget_type,
  budget_total:
    form.budget_priority === BudgetPriority.Project
      ? toServiceAmount(form.budget_total || null)
      : null,
  start_date: form.start_date,
  end_date: form.end_date,
  default_hourly_rate: hasHourlyRate(form.budget_type)
    ? toServiceAmount(form.default_hourly_rate)
    : null,
});
