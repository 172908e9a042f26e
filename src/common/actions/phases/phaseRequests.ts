import type { Phase } from '@/libs/types/phase';
import type { TeamMember } from '@/libs/types/teamMember';
import type { PhaseRequest } from '../../api3/phases';
import { toFlag, toKnownFlag, toServiceAmount, toTentative } from '../projects/requestFields';
import type { PhaseRecord } from './phaseRecords';

export type PhaseTeam = PhaseRequest['phase_team'];

/** A phase as the store or a screen holds it; only screens hold a `phase_team`. */
export type PhaseInput = Partial<Phase> & { phase_team?: PhaseTeam };

/** A team change without any entry empties the team. */
export const normalizePhaseTeam = (team: PhaseTeam): PhaseTeam =>
  team && !Array.isArray(team) && Object.keys(team).length === 0 ? { set: [] } : team;

const toTeam = ({ phase_id, people_ids, people_rates }: PhaseInput): TeamMember[] | undefined => {
  // A team saved without its rates could lose them.
  if (phase_id && !people_rates) return undefined;
  return people_ids?.map((people_id) => ({
    people_id,
    hourly_rate: toServiceAmount(people_rates?.[people_id]),
  }));
};

/** Absent fields stay out of the request, and the service leaves them as they are. */
export const mapPhaseToV3 = (
  phase: PhaseInput,
  { isResize = false }: { isResize?: boolean } = {},
): PhaseRequest => {
  const { phase_id, start_date, end_date, non_billable } = phase;
  if (isResize) return { phase_id, start_date, end_date };
  return {
    phase_id,
    project_id: phase.project_id,
    color: phase.color,
    name: phase.phase_name,
    notes: phase.notes,
    notes_meta: phase.notes_meta,
    active: toFlag(phase.active),
    // The list of all phases leaves this flag out, which an edit must not reset.
    non_billable: phase_id ? toKnownFlag(non_billable) : toFlag(non_billable),
    status: phase.status,
    tentative: toTentative(phase.status),
    phase_team:
      phase.phase_team === undefined ? toTeam(phase) : normalizePhaseTeam(phase.phase_team),
    budget_type: phase.budget_type,
    budget_total: toServiceAmount(phase.budget_total),
    default_hourly_rate: toServiceAmount(phase.default_hourly_rate),
    start_date,
    end_date,
  };
};

/** What each field becomes in a request; other fields aren't sent. */
type FieldMappers<Fields> = {
  [Key in keyof Fields]?: (value: Fields[Key]) => PhaseRequest;
};

const mapFields = <Fields extends object>(fields: Fields, mappers: FieldMappers<Fields>) => {
  const mapField = <Key extends keyof Fields>(key: Key) => mappers[key]?.(fields[key]);
  const keys = Object.keys(fields) as (keyof Fields)[];
  return Object.assign({}, ...keys.map(mapField)) as PhaseRequest;
};

const SHARED_FIELDS = {
  phase_name: (name?: string) => ({ name }),
  active: (active?: boolean) => ({ active: toFlag(active) }),
  non_billable: (non_billable?: boolean) => ({ non_billable: toKnownFlag(non_billable) }),
  color: (color?: string | null) => ({ color }),
  start_date: (start_date?: string) => ({ start_date }),
  end_date: (end_date?: string) => ({ end_date }),
  budget_total: (budget_total?: string | number | null) => ({
    budget_total: toServiceAmount(budget_total),
  }),
};

export const mapPhaseRecordToPhasePayload = (record: PhaseRecord): PhaseRequest =>
  mapFields(record, {
    ...SHARED_FIELDS,
    project_id: (project_id) => ({ project_id }),
    phase_id: (phase_id) => ({ phase_id }),
  });

/** The fields that the side panel changes. */
export type PhaseChanges = Partial<Omit<Phase, 'budget_total' | 'default_hourly_rate'>> & {
  budget_total?: string | number | null;
  default_hourly_rate?: string | number | null;
};

export const mapChangesToPhasePayload = (changes: PhaseChanges): PhaseRequest =>
  mapFields(changes, {
    ...SHARED_FIELDS,
    notes: (notes) => ({ notes }),
    notes_meta: (notes_meta) => ({ notes_meta }),
    status: (status) => ({ status, tentative: toTentative(status) }),
    default_hourly_rate: (rate) => ({ default_hourly_rate: toServiceAmount(rate) }),
  });
