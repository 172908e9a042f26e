import type { BudgetType } from '../constants/budgets';
import type { DateText } from './dateText';
import type { Flag } from './flag';
import type { NotesMeta } from './notesMeta';
import type { ProjectStatus } from './project';
import type { PeopleRates, TeamMember } from './teamMember';

type SharedPhase = {
  phase_id: number;
  project_id: number;
  notes?: string | null;
  notes_meta?: NotesMeta;
  start_date: DateText;
  end_date: DateText;
  calculated_start_date?: DateText | null;
  calculated_end_date?: DateText | null;
  created?: string;
  modified?: string;
  budget_type?: BudgetType;
  /** Six hexadecimal digits. */
  color?: string | null;
};

export type Phase = SharedPhase & {
  phase_name: string;
  active: boolean;
  /** Amount texts. */
  budget_total: string | null;
  default_hourly_rate: string | null;
  status: ProjectStatus;
  people_ids: number[];
  /** There once the phase was loaded with its team. */
  people_rates?: PeopleRates;
  tentative?: boolean;
  non_billable?: boolean;
};

/** A phase as the service sends it. */
export type RawPhase = SharedPhase & {
  name?: string;
  /** Older rows carry it in place of `name`. */
  phase_name?: string;
  active: Flag | string;
  budget_total?: number | string | null;
  /** Counts when `budget_total` is absent or 0. */
  budget?: number | string | null;
  default_hourly_rate?: number | string | null;
  status?: ProjectStatus;
  people_ids?: number[];
  phase_team?: TeamMember[];
  tentative?: Flag;
  non_billable?: Flag;
};
