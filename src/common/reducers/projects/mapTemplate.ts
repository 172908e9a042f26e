/*
 * Turns templates from the service into stored ones and merges a reply over a stored template.
 * Shared fields, team and dates go through the helpers of mapProject, so templates follow the same
 * rules there as projects.
 */
import { deepEqual } from 'fast-equals';
import type {
  ProjectTemplate,
  RawProjectTemplate,
  TemplateTeamMember,
} from '@/libs/types/projectTemplate';
import type { TeamMember } from '@/libs/types/teamMember';
import { keepDates, mapSharedFields, mapTeam, toAmountText } from './mapProject';

/**
 * mapTeam reads people_id, whereas template members carry their person as id.
 */
const toTeamMember = ({ id, hourly_rate }: TemplateTeamMember): TeamMember => ({
  people_id: id,
  hourly_rate,
});

/**
 * The phase's own fields are spread first, so the derived ones win, and every phase counts as
 * active whatever it says itself.
 */
const mapPhases = (phases: RawProjectTemplate['phases']): ProjectTemplate['phases'] =>
  (phases ?? []).map((phase) => ({
    ...phase,
    phase_name: phase.name ?? '',
    budget_total: toAmountText(phase.budget_total),
    active: true,
  }));

/**
 * The empty team stands unless mapTeam brings people. Tags, client, colour and duration are left
 * out when undefined, so a merge keeps the stored ones.
 */
export const mapTemplate = (raw: RawProjectTemplate): ProjectTemplate => ({
  project_template_id: raw.project_template_id,
  project_name: raw.name || raw.project_name || '',
  ...mapSharedFields(raw),
  creator_id: raw.creator_id,
  team_people: raw.team_people,
  milestones: raw.milestones,
  task_metas: raw.task_metas,
  phases: mapPhases(raw.phases),
  people_ids: [],
  ...mapTeam(raw.people_ids, raw.team_people?.map(toTeamMember)),
  ...(raw.tags !== undefined && { tags: raw.tags }),
  ...(raw.client_id !== undefined && { client_id: raw.client_id }),
  ...(raw.color !== undefined && { color: raw.color ?? undefined }),
  ...(raw.duration !== undefined && { duration: raw.duration }),
});

/** The stored template itself when the reply brings nothing new. */
export const mergeTemplates = (
  stored: ProjectTemplate | undefined,
  incoming: RawProjectTemplate,
): ProjectTemplate => {
  const mapped = mapTemplate(incoming);
  // keepDates must come last, or an empty date in the reply would erase the stored one.
  const merged = { ...stored, ...mapped, ...keepDates(stored, mapped) };
  return stored && deepEqual(stored, merged) ? stored : merged;
};
