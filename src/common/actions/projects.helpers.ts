import { ProjectStatus } from '@/libs/types/project';

/** The service sends the manager's account id as text at times. */
export const sanitizeFetchedProject = <Fetched extends { project_manager?: unknown }>(
  project: Fetched,
): Fetched & { project_manager: number } => ({
  ...project,
  project_manager: Number(project.project_manager),
});

type EntityWithStatus = { status?: unknown; tentative?: unknown };

/** Of a project, a phase or a phase of a template. */
export const determineEntityStatus = (entity?: EntityWithStatus | null): ProjectStatus => {
  if (typeof entity?.status === 'number') return entity.status;
  return entity?.tentative ? ProjectStatus.Tentative : ProjectStatus.Confirmed;
};
