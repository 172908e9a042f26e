import type { BudgetPriority, BudgetType } from '../constants/budgets';
import type { DateText } from './dateText';
import type { Flag } from './flag';
import type { NotesMeta } from './notesMeta';
import type { PeopleRates, TeamMember } from './teamMember';

export { BudgetPriority, BudgetType } from '../constants/budgets';

/** Of projects and phases. */
export enum ProjectStatus {
  Draft = 0,
  Tentative = 1,
  Confirmed = 2,
}

export type DateSpan = {
  start_date?: DateText | null;
  end_date?: DateText | null;
};

type SharedProject = {
  project_id: number;
  notes_meta?: NotesMeta;
  start_date?: DateText | null;
  end_date?: DateText | null;
  calculated_start_date?: DateText | null;
  calculated_end_date?: DateText | null;
  created?: string;
  modified?: string;
  budget_type?: BudgetType;
  budget_priority?: BudgetPriority;
  locked_task_list?: Flag;
  integrations_co_id?: number | null;
  ext_resource_id?: number | string | null;
  /** Null or absent without a client. */
  client_id?: number | null;
};

export type Project = SharedProject & {
  project_name: string;
  /** 1 or 0 after a bulk update. */
  active: boolean | Flag;
  /** The account id of the project's owner. */
  project_manager: number;
  description?: string | null;
  /** Whether every project manager may schedule on the project. */
  common: boolean;
  set_dates: DateSpan;
  /** Amount texts. */
  budget_total: string | null;
  default_hourly_rate: string | null;
  ext_calendar_count: number;
  status: ProjectStatus;
  people_ids: number[];
  /** There once the project was loaded with its team. */
  people_rates?: PeopleRates;
  /** Tag names. */
  tags: string[];
  /** Six hexadecimal digits. */
  color?: string;
  tentative?: boolean;
  non_billable?: boolean;
  client_name?: string;
  /** Present only where it takes the place of what the user's rights say. */
  canEdit?: boolean | null;
};

/** A project with all that the store knows about it. */
export type EnrichedProject = Project & {
  canEdit: boolean;
  /** "No Client" for a project without one. */
  client_name: string;
  /** With the client's name behind it. */
  long_name: string;
  canSeeBudget: boolean;
  people_rates: PeopleRates;
  isMoneyBudgetType: boolean;
  /** The team and the teams of all phases. */
  all_people_ids: number[];
};

/** A project as the service sends it; the list of all projects leaves out what is optional. */
export type RawProject = SharedProject & {
  name?: string;
  /** Older rows carry it in place of `name`. */
  project_name?: string;
  active: Flag;
  project_manager: number | string | null;
  notes?: string | null;
  all_pms_schedule?: Flag;
  project_dates?: DateSpan | null;
  set_dates?: DateSpan | null;
  budget_total?: number | string | null;
  /** Counts when `budget_total` is absent or 0. */
  budget?: number | string | null;
  default_hourly_rate?: number | string | null;
  ext_calendar_count?: number;
  status?: ProjectStatus;
  people_ids?: number[];
  project_team?: TeamMember[];
  tags?: string[];
  color?: string | null;
  tentative?: Flag;
  non_billable?: Flag;
};
