/*
 * Turns what the user changed in the side panel into a partial update and passes it to
 * `saveProject`. Unlike the mapping of a whole form, it keeps absent flags undefined instead of
 * turning them into 0, so they don't overwrite the service's values. The team is added separately,
 * and only when a change of it is given.
 */
import type { RawProject } from '@/libs/types/project';
import type { TeamChange, TeamMember } from '@/libs/types/teamMember';
import type { ProjectRequest } from '../../api3/projects';
import { omitOne } from '../../lib/records/omit';
import type { AppThunk } from '../../state/appThunk';
import { hasHourlyRate, type ProjectForm } from './mapProjectToV3';
import { toKnownFlag, toServiceAmount, toTentative } from './requestFields';
import { saveProject } from './saveProject';

type ProjectChanges = Omit<ProjectForm, 'project_team'>;

/** Fields that didn't change are absent, and so left out of the request. */
export const mapChangesToProjectPayload = (changes: ProjectChanges): ProjectRequest => {
  // These three also decide other fields. A priority other than 0 clears the total, and a budget
  // type without a rate clears the rate. If the type is absent, `hasHourlyRate` is true, so an
  // untouched rate stays undefined and isn't cleared.
  const { status, budget_priority, budget_type } = changes;
  return {
    name: changes.project_name,
    notes: changes.description,
    notes_meta: changes.notes_meta,
    tags: changes.tags,
    client_id: changes.client_id,
    project_manager: changes.project_manager,
    color: changes.color,
    start_date: changes.start_date,
    end_date: changes.end_date,
    all_pms_schedule: toKnownFlag(changes.common),
    active: toKnownFlag(changes.active),
    locked_task_list: toKnownFlag(changes.locked_task_list),
    non_billable: toKnownFlag(changes.non_billable),
    status,
    tentative: status === undefined ? undefined : toTentative(status),
    budget_priority,
    budget_type,
    budget_total: budget_priority ? null : toServiceAmount(changes.budget_total),
    default_hourly_rate: hasHourlyRate(budget_type)
      ? toServiceAmount(changes.default_hourly_rate)
      : null,
  };
};

/** `isAssignedToPhaseOnly` is the panel's own mark. */
type PanelTeamChange = Omit<TeamChange, 'add'> & {
  add?: (TeamMember & { isAssignedToPhaseOnly?: boolean })[];
};

/**
 * `del` passes through as it is, and without additions the result has no `add` key.
 */
const mapTeamChange = ({ add, ...change }: PanelTeamChange): TeamChange => ({
  ...change,
  ...(add && { add: add.map((member) => omitOne(member, 'isAssignedToPhaseOnly')) }),
});

/** Sends only what the user changed. */
export const updateProjectFromSidePanel = (
  id: number,
  input: ProjectChanges,
  team?: PanelTeamChange,
): AppThunk<Promise<RawProject>> =>
  saveProject(id, {
    ...mapChangesToProjectPayload(input),
    ...(team && { project_team: mapTeamChange(team) }),
  });
