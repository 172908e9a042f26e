import { ProjectStatus } from '@/libs/types/project';

type WithStatus = { status?: ProjectStatus | null } | null;

/** The status that counts for a phase or a milestone. */
export const getStatus = (project?: WithStatus, phase?: WithStatus): ProjectStatus =>
  phase?.status ?? project?.status ?? ProjectStatus.Confirmed;
