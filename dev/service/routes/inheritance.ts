import type { RawPhase } from '@/libs/types/phase';
import { ProjectStatus } from '@/libs/types/project';
import type { SignedInCall } from '../session';

/** What a project hands on to its phases, and both to their tasks. */
type Parent = Pick<RawPhase, 'active' | 'status' | 'tentative' | 'non_billable'>;
type Status = Pick<RawPhase, 'status' | 'tentative'>;

/** The status and the older flag say the same, whichever the request brings. */
export const readStatus = ({ status, tentative }: Status): Status => {
  if (status !== undefined)
    return { status, tentative: status === ProjectStatus.Tentative ? 1 : 0 };
  if (tentative === undefined) return {};
  return { tentative, status: tentative ? ProjectStatus.Tentative : ProjectStatus.Confirmed };
};

/** Gives what a save has changed to all that belongs to the project or phase. */
export const handOn = (
  { company }: SignedInCall,
  key: 'project_id' | 'phase_id',
  id: number,
  before: Parent,
  after: Parent,
) => {
  const ifChanged = <Fields extends object>(field: keyof Parent, fields: Fields) =>
    after[field] === before[field] ? undefined : fields;
  const { active, status, tentative, non_billable } = after;
  const forTasks = {
    ...ifChanged('status', { status: Number(status) }),
    ...ifChanged('non_billable', { billable: non_billable ? 0 : 1 }),
  };
  const forPhases = {
    ...ifChanged('active', { active }),
    ...ifChanged('status', { status, tentative }),
  };
  for (const task of company.tasks) if (task[key] === id) Object.assign(task, forTasks);
  if (key === 'phase_id') return;
  for (const phase of company.phases) if (phase.project_id === id) Object.assign(phase, forPhases);
};
