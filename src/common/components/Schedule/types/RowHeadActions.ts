/*
 * Lists what a row head may ask of its host. A head passes an anchor and entries to
 * `showSidebarMenu`, and an entry's `action` can then call one of the other functions.
 */
import type { ComponentType, RefObject } from 'react';
import type { EnrichedPerson } from '@/libs/types/person';
import type { EnrichedProject, Project } from '@/libs/types/project';

export type SidebarMenuEntry = {
  title: string;
  action: () => void;
  /**
   * A component and not an element, so whoever draws the menu sets size and class.
   */
  icon?: ComponentType<{ size?: number; className?: string }>;
};

/** What the heads of rows ask of the host: their menu and the forms that its entries open. */
export type RowHeadActions = {
  /** The menu stands beside the anchor. */
  showSidebarMenu: (
    anchor: RefObject<SVGSVGElement | null>,
    entries: readonly SidebarMenuEntry[],
  ) => void;
  showPersonModal: (person: EnrichedPerson) => void;
  showAddTaskModal: (person: EnrichedPerson) => void;
  showSwitchPersonModal: (settings: { person: EnrichedPerson; project: Project }) => void;
  removeFromProjects: (person: EnrichedPerson, projects: readonly Project[]) => void;
  /**
   * Without `defaultTab` the choice of tab is left to the host.
   */
  showProjectModal: (project: EnrichedProject, defaultTab?: 'team') => void;
  showEditPhaseModal: (project: EnrichedProject) => void;
  showProjectShiftModal: (project: EnrichedProject) => void;
  showProjectDuplicateModal: (project: EnrichedProject) => void;
  /**
   * The type admits `active: 0` and nothing else, so this call can archive a project but not bring
   * it back.
   */
  updateProject: (projectId: number, changes: { active: 0 }) => void;
  toggleCollapsedProject: (projectId: number) => void;
  resetProjectPeopleSort: (projectId: number) => void;
};
