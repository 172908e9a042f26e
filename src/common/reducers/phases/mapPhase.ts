import type { Phase, RawPhase } from '@/libs/types/phase';
import { getStatus, mapTeam, toAmountText } from '../projects/mapProject';

/** Leaves out what only the single phase has where a row of the list lacks it. */
const mapPhase = (raw: RawPhase) => ({
  phase_id: raw.phase_id,
  project_id: raw.project_id,
  phase_name: raw.name ?? raw.phase_name ?? '',
  active: Number(raw.active) === 1,
  notes: raw.notes,
  notes_meta: raw.notes_meta,
  start_date: raw.start_date,
  end_date: raw.end_date,
  calculated_start_date: raw.calculated_start_date,
  calculated_end_date: raw.calculated_end_date,
  created: raw.created,
  modified: raw.modified,
  budget_type: raw.budget_type,
  budget_total: toAmountText(raw.budget_total || raw.budget),
  default_hourly_rate: toAmountText(raw.default_hourly_rate),
  status: getStatus(raw),
  ...mapTeam(raw.people_ids, raw.phase_team),
  ...(raw.color !== undefined && { color: raw.color }),
  ...(raw.tentative !== undefined && { tentative: raw.tentative === 1 }),
  ...(raw.non_billable !== undefined && { non_billable: raw.non_billable === 1 }),
});

/** Whether a phase is archived, a draft or tentative doesn't change by a reply that is silent on it. */
const keepUnsaid = (stored: Phase, raw: RawPhase): Partial<Phase> => ({
  ...(raw.active === undefined && { active: stored.active }),
  ...(raw.status === undefined && raw.tentative === undefined && { status: stored.status }),
});

export const mergePhases = (stored: Phase | undefined, incoming: RawPhase): Phase => ({
  people_ids: [],
  ...stored,
  ...mapPhase(incoming),
  ...(stored && keepUnsaid(stored, incoming)),
});
