type Projects = {
  /** Missing while no project is expanded. */
  expandedProjectIds: Readonly<Record<number, boolean>> | null | undefined;
  projectId?: number;
};

/** Whether the project is collapsed; without a project, whether all are. */
export const hasCollapsedProject = ({ expandedProjectIds, projectId }: Projects): boolean => {
  if (!expandedProjectIds) return true;
  if (projectId) return !expandedProjectIds[projectId];
  return !Object.values(expandedProjectIds).some(Boolean);
};
