import { NO_CLIENT } from '@/common/selectors/projects/projects';
import type { BoxEntity, BoxProject, BoxRecords } from './BoxItem';

/** The project and phase that an item belongs to, as far as they are loaded. */
export const getParents = (
  { project_id, phase_id }: BoxEntity,
  { projects, phases }: Pick<BoxRecords, 'projects' | 'phases'>,
) => ({
  project: project_id ? projects[project_id] : undefined,
  phase: phase_id ? phases[Number(phase_id)] : undefined,
});

/** Empty for a project without a client. */
export const getClientName = (project: BoxProject | undefined): string => {
  const name = project?.client_name ?? '';
  return name === NO_CLIENT ? '' : name;
};
