import { deepEqual } from 'fast-equals';
import { normalizeColor } from '@/libs/colors/utils/normalizeColor';
import { type DateSpan, type Project, ProjectStatus, type RawProject } from '@/libs/types/project';
import type { TeamMember } from '@/libs/types/teamMember';
import { formatAmount } from '../../lib/budget/helpers/formatAmount';

type AmountSource = number | string | null | undefined;

/** The amount as the user's language writes it; null for none. */
export const toAmountText = (amount: AmountSource): string | null => formatAmount(null, amount);

type StatusSource = { status?: ProjectStatus; tentative?: unknown };

/** Of a project, a template or a phase as the service sends it. */
export const getStatus = (raw: StatusSource): ProjectStatus => {
  if (raw.status !== undefined) return raw.status;
  return raw.tentative === 1 ? ProjectStatus.Tentative : ProjectStatus.Confirmed;
};

/** What projects and templates take from the service in the same way. */
export const mapSharedFields = (raw: Omit<RawProject, 'project_id'>) => ({
  active: raw.active === 1,
  project_manager: Number(raw.project_manager),
  description: raw.notes,
  common: raw.all_pms_schedule === 1,
  start_date: raw.project_dates?.start_date || raw.start_date,
  end_date: raw.project_dates?.end_date || raw.end_date,
  created: raw.created,
  modified: raw.modified,
  budget_type: raw.budget_type,
  budget_priority: raw.budget_priority,
  locked_task_list: raw.locked_task_list,
  budget_total: toAmountText(raw.budget_total || raw.budget),
  default_hourly_rate: toAmountText(raw.default_hourly_rate),
  integrations_co_id: raw.integrations_co_id,
  ext_resource_id: raw.ext_resource_id,
  ext_calendar_count: raw.ext_calendar_count || 0,
  status: getStatus(raw),
  ...(raw.tentative !== undefined && { tentative: raw.tentative === 1 }),
  ...(raw.non_billable !== undefined && { non_billable: raw.non_billable === 1 }),
});

type Team = Pick<Project, 'people_ids' | 'people_rates'>;

/** Of a project, a template or a phase; nothing when the reply is silent on it. */
export const mapTeam = (
  people_ids: number[] | undefined,
  team: readonly TeamMember[] | undefined,
): Partial<Team> => {
  if (!team) return people_ids ? { people_ids } : {};
  return {
    people_ids: team.map(({ people_id }) => Number(people_id)),
    people_rates: Object.fromEntries(
      team
        .filter(({ people_id }) => people_id)
        .map(({ people_id, hourly_rate }) => [people_id, toAmountText(hourly_rate)]),
    ),
  };
};

/** Leaves out what the reply leaves out, where the list of all projects lacks it. */
const mapProject = (raw: RawProject) => ({
  project_id: raw.project_id,
  project_name: raw.name ?? raw.project_name ?? '',
  ...mapSharedFields(raw),
  notes_meta: raw.notes_meta,
  set_dates: { start_date: raw.set_dates?.start_date, end_date: raw.set_dates?.end_date },
  calculated_start_date: raw.calculated_start_date,
  calculated_end_date: raw.calculated_end_date,
  ...mapTeam(raw.people_ids, raw.project_team),
  ...(raw.tags !== undefined && { tags: raw.tags ?? [] }),
  ...(raw.client_id !== undefined && { client_id: raw.client_id }),
  ...(raw.color !== undefined && { color: normalizeColor(raw.color) }),
});

/** Dates don't go away by a reply without them. */
export const keepDates = (stored: DateSpan | undefined, mapped: DateSpan): DateSpan => ({
  start_date: mapped.start_date || stored?.start_date,
  end_date: mapped.end_date || stored?.end_date,
});

/** The stored project itself when the reply brings nothing new. */
export const mergeProjects = (stored: Project | undefined, incoming: RawProject): Project => {
  const mapped = mapProject(incoming);
  const merged: Project = {
    people_ids: [],
    tags: [],
    ...stored,
    ...mapped,
    ...keepDates(stored, mapped),
  };
  return stored && deepEqual(stored, merged) ? stored : merged;
};
