/*
 * Turns the phases of projects and of templates into the one record that the phase editors work
 * on. A project's phase becomes a flat record, whereas a template's also carries its team, tasks
 * and milestones in `fullPhaseData`. Both mappers run the budget through `parseBudgetString`, so
 * the record holds a number or null.
 */
import type { Milestone } from '@/libs/types/milestone';
import type { Phase } from '@/libs/types/phase';
import type { TemplatePhase, TemplatePhaseContent } from '@/libs/types/projectTemplate';
import type { TaskMeta } from '@/libs/types/taskMeta';
import type { TeamMember } from '@/libs/types/teamMember';
import { parseBudgetString } from '../../lib/budget/helpers/parseBudgetString';
import { determineEntityStatus } from '../projects.helpers';

type TemplateTimes = Pick<TemplatePhaseContent, 'duration' | 'parent_offset' | 'template_phase_id'>;

type SharedRecord = TemplateTimes & {
  /** Absent or 0 for a phase that isn't saved yet. */
  phase_id?: number;
  phase_name: string;
  color?: string | null;
  /** Empty in a template. */
  start_date: string;
  end_date: string;
  budget_total: number | null;
  active: boolean;
  non_billable?: boolean;
};

/** What the editors of a project's or a template's phases work on. */
export type PhaseRecord = SharedRecord & {
  project_id?: number;
  /** Tells unsaved phases apart. */
  temp_id?: number | string;
  /**
   * Filled for a template's phase and absent from the record of a project's.
   */
  fullPhaseData?: FullPhaseData;
};

type FullPhaseData = {
  phase: SharedRecord &
    Pick<Phase, 'status' | 'notes' | 'notes_meta' | 'project_id'> & {
      /**
       * Null stands for no rate, which `toRate` keeps apart from a rate of 0.
       */
      default_hourly_rate: number | null;
    };
  team: TeamMember[];
  tasks: Partial<TaskMeta>[];
  milestones: Partial<Milestone>[];
};

/**
 * Copies neither the project's id nor the status, notes and hourly rate, so code that needs those
 * must get them from the phase itself.
 */
export const mapPhaseToPhaseRecord = (phase: Phase & TemplateTimes): PhaseRecord => ({
  phase_id: phase.phase_id,
  phase_name: phase.phase_name,
  color: phase.color,
  start_date: phase.start_date,
  end_date: phase.end_date,
  budget_total: parseBudgetString(phase.budget_total),
  active: Boolean(phase.active),
  duration: phase.duration,
  parent_offset: phase.parent_offset,
  template_phase_id: phase.template_phase_id,
  non_billable: phase.non_billable,
});

// Held as the service sends it, unlike the budget, which is a text of the user's language.
const toRate = (rate: number | string | null | undefined) => (rate == null ? null : Number(rate));

export const mapTemplatePhaseToPhaseRecord = (phase: TemplatePhase): PhaseRecord => {
  // Used twice below, as the record itself and inside `fullPhaseData.phase`. Each is a copy, so a
  // later change to a field of one doesn't reach the other.
  const record: SharedRecord = {
    phase_id: phase.phase_id,
    phase_name: phase.phase_name,
    color: phase.color ?? null,
    start_date: '',
    end_date: '',
    budget_total: parseBudgetString(phase.budget_total),
    active: true,
    duration: phase.duration,
    parent_offset: phase.parent_offset,
    template_phase_id: phase.template_phase_id,
    non_billable: Boolean(phase.non_billable),
  };
  // The defaults let a template phase with none of these lists give empty ones, where `map` would
  // otherwise throw.
  const { team_people = [], task_metas = [], milestones = [] } = phase;
  // In the tasks and milestones the fixed values come after the spread and so replace what the
  // template brought: the counts start at 0 and the dates are blank. A milestone's id becomes a
  // number, and a task without a budget gets null.
  return {
    ...record,
    fullPhaseData: {
      phase: {
        ...record,
        status: determineEntityStatus(phase),
        default_hourly_rate: toRate(phase.default_hourly_rate),
        notes: phase.notes || '',
        notes_meta: [],
        project_id: 0,
      },
      team: team_people.map(({ id, hourly_rate }) => ({ people_id: id, hourly_rate })),
      tasks: task_metas.map((task) => ({
        ...task,
        budget: task.budget ?? null,
        count_logged_time: 0,
        count_tasks: 0,
      })),
      milestones: milestones.map((milestone) => ({
        ...milestone,
        milestone_id: Number(milestone.milestone_id),
        date: '',
        end_date: '',
      })),
    },
  };
};
