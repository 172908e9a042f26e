import { deepEqual } from 'fast-equals';
import type { ProjectTemplate, RawProjectTemplate } from '@/libs/types/projectTemplate';
import { keepDates, mapSharedFields, toAmountText } from './mapProject';

type Team = Pick<ProjectTemplate, 'people_ids' | 'people_rates'>;

const mapTeam = ({ people_ids = [], team_people }: RawProjectTemplate): Team =>
  team_people
    ? {
        people_ids: team_people.map(({ id }) => id),
        people_rates: Object.fromEntries(
          team_people.map(({ id, hourly_rate }) => [id, toAmountText(hourly_rate)]),
        ),
      }
    : { people_ids };

const mapPhases = (phases: RawProjectTemplate['phases']): ProjectTemplate['phases'] =>
  (phases ?? []).map((phase) => ({
    ...phase,
    phase_name: phase.name ?? '',
    budget_total: toAmountText(phase.budget_total),
    active: true,
  }));

export const mapTemplate = (raw: RawProjectTemplate): ProjectTemplate => ({
  project_template_id: raw.project_template_id,
  project_name: raw.name || raw.project_name || '',
  ...mapSharedFields(raw),
  creator_id: raw.creator_id,
  team_people: raw.team_people,
  milestones: raw.milestones,
  task_metas: raw.task_metas,
  phases: mapPhases(raw.phases),
  ...mapTeam(raw),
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
  const merged = { ...stored, ...mapped, ...keepDates(stored, mapped) };
  return stored && deepEqual(stored, merged) ? stored : merged;
};
