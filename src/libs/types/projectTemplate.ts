/*
 * Shapes of a project template, raw and converted. Both share one content type and take their
 * other fields from the project types, so a field added there appears here too unless omitted by
 * name. Phases nest inside, with teams, milestones and tasks of their own.
 */
import type { Milestone } from './milestone';
import type { Phase, RawPhase } from './phase';
import type { Project, RawProject } from './project';
import type { TaskMeta } from './taskMeta';
import type { PeopleRates } from './teamMember';

export type TemplateTeamMember = {
  /** A person's id. */
  id: number;
  hourly_rate?: string | number | null;
};

type TemplateContent = {
  project_template_id: number;
  creator_id?: number;
  team_people?: TemplateTeamMember[];
  milestones?: Partial<Milestone>[];
  task_metas?: Partial<TaskMeta>[];
  /** As the service counts it. */
  duration?: number;
};

export type TemplatePhaseContent = {
  template_phase_id?: number;
  duration?: number;
  /** From the start of the project. */
  parent_offset?: number;
  team_people?: TemplateTeamMember[];
  milestones?: Partial<Milestone>[];
  task_metas?: Partial<TaskMeta>[];
};

/**
 * Raw phase fields, all optional, except that `budget_total` must be present as the converted text
 * or null.
 */
export type TemplatePhase = Partial<Omit<RawPhase, 'active' | 'budget_total'>> &
  Pick<Phase, 'budget_total'> &
  TemplatePhaseContent & { phase_name: string; active: true };

export type ProjectTemplate = TemplateContent &
  Omit<
    Project,
    | 'project_id'
    | 'notes_meta'
    | 'set_dates'
    | 'calculated_start_date'
    | 'calculated_end_date'
    | 'client_name'
    | 'tags'
  > & {
    /**
     * Required here, while the raw template may carry null or nothing.
     */
    phases: TemplatePhase[];
    people_rates?: PeopleRates;
    tags?: string[];
  };

/** A template as the service sends it. */
export type RawProjectTemplate = TemplateContent &
  Omit<RawProject, 'project_id'> & {
    phases?: (Partial<RawPhase> & TemplatePhaseContent)[] | null;
  };
