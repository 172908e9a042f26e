import type { LoadState } from '@/libs/types/loadState';
import type { Project } from '@/libs/types/project';
import type { ProjectTemplate } from '@/libs/types/projectTemplate';

export type SyncIcons = {
  loadState: LoadState;
  /** By project. */
  data: Record<number, string>;
};

/** The icons of the projects, by the company integration that they come from. */
export type SyncIconsByIntegration = Record<number, SyncIcons>;

export type ProjectsState = {
  projects: Record<number, Project>;
  /** Ids of projects that came one by one, with all their details; one can stand here twice. */
  fullyLoaded: number[];
  syncIcon: SyncIconsByIntegration;
  templates: Record<number, ProjectTemplate>;
  loadState: LoadState;
  budgetsLoadState: LoadState;
  templatesLoadState: 'UNLOADED' | 'LOADING' | 'LOADED' | 'FAILED';
  archivedProjectsLoaded: boolean;
  archivedBudgetsLoaded: boolean;
};
