/*
 * Maps a project to an option with its id as text, so 7 becomes "7", and a client prefix where
 * client_id is set.
 */
import type { EnrichedProject } from '@/libs/types/project';

export const getProjectOption = (project: EnrichedProject) => ({
  label: project.project_name,
  value: String(project.project_id),
  client_name: project.client_name,
  selectedLabel: project.client_id
    ? `${project.client_name} / ${project.project_name}`
    : project.project_name,
  color: project.color,
});

export type ProjectOption = ReturnType<typeof getProjectOption>;
