import type { BoxEntity, BoxRecords } from './BoxItem';

/** The project and phase that an item belongs to, as far as they are loaded. */
export const getParents = (
  { project_id, phase_id }: BoxEntity,
  { projects, phases }: Pick<BoxRecords, 'projects' | 'phases'>,
) => ({
  project: project_id ? projects[project_id] : undefined,
  phase: phase_id ? phases[Number(phase_id)] : undefined,
});
