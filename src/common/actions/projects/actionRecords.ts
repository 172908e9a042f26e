import type { DateSpan, Project, RawProject } from '@/libs/types/project';
import type { RawProjectTemplate } from '@/libs/types/projectTemplate';
import type {
  PROJECT_LOADED,
  PROJECTS_BULK_CLONED,
  PROJECTS_BULK_DELETED,
  PROJECTS_BULK_UPDATED,
  PROJECTS_DATES_UPDATED,
  PROJECTS_DELETED,
  PROJECTS_IMPORTED,
  PROJECTS_LOAD_FAILED,
  PROJECTS_LOAD_FINISH,
  PROJECTS_LOAD_START,
  PROJECTS_LOAD_SYNC_ICON_FAILED,
  PROJECTS_LOAD_SYNC_ICONS,
  PROJECTS_SET_SYNC_ICONS,
  PROJECTS_UPDATED,
  TEMPLATE_LOADED,
  TEMPLATES_DELETED,
  TEMPLATES_LOAD_FAILED,
  TEMPLATES_LOAD_FINISH,
  TEMPLATES_LOAD_START,
  TEMPLATES_UPDATED,
} from './actionTypes';

type Id = number | string;

/** Changed fields by the names of the service's bulk update. */
export type ProjectBulkFields = Partial<Omit<RawProject, 'project_id' | 'tags' | 'budget'>> & {
  tags?: { add?: string[]; del?: string[] };
  /** Becomes the project's manager. */
  creator_id?: number;
  /** Becomes the budget total. */
  budget?: number | string | null;
};

export type ProjectsLoadFinishAction = {
  type: typeof PROJECTS_LOAD_FINISH;
  forceLoad?: boolean;
  /** Null for a list that wasn't fetched. */
  projects?: RawProject[] | null;
  archivedProjects?: RawProject[] | null;
  includeArchived?: boolean;
  /** Whether each list that came holds all there are, so that others are archived or gone. */
  isWhole?: boolean;
};

export type ProjectUpdatedAction = {
  type: typeof PROJECTS_UPDATED;
  project: RawProject;
  /** The stored project before the change, where the sender has it. */
  prevProject?: Project;
  projectId?: Id;
  isLiveUpdate?: boolean;
};

export type ProjectLoadedAction = { type: typeof PROJECT_LOADED; project: RawProject };

export type ProjectDeletedAction = {
  type: typeof PROJECTS_DELETED;
  projectId: Id;
  isLiveUpdate?: boolean;
};

export type ProjectsBulkUpdatedAction = {
  type: typeof PROJECTS_BULK_UPDATED;
  ids: Id[];
  /** The live update of a bulk copy has none. */
  fields?: ProjectBulkFields;
  isLiveUpdate?: boolean;
};

export type ProjectsBulkDeletedAction = {
  type: typeof PROJECTS_BULK_DELETED;
  ids?: Id[];
  isLiveUpdate?: boolean;
};

export type ProjectsBulkClonedAction = {
  type: typeof PROJECTS_BULK_CLONED;
  /** The copies, by the id of their source. */
  result: Record<Id, (Partial<Project> & Pick<Project, 'project_id'>)[]>;
  isLiveUpdate?: boolean;
};

export type ProjectsImportedAction = {
  type: typeof PROJECTS_IMPORTED;
  result?: RawProject[];
  isLiveUpdate?: boolean;
};

export type ProjectsDatesUpdatedAction = {
  type: typeof PROJECTS_DATES_UPDATED;
  projects?: (Pick<Project, 'project_id'> & DateSpan)[];
  isLiveUpdate?: boolean;
};

/** `coIntId` is the id of one of the company's integrations. */
export type ProjectSyncIconsAction =
  | { type: typeof PROJECTS_LOAD_SYNC_ICONS; coIntId: Id }
  | { type: typeof PROJECTS_LOAD_SYNC_ICON_FAILED; coIntId: Id }
  | {
      type: typeof PROJECTS_SET_SYNC_ICONS;
      coIntId: Id;
      data?: { projectId: Id; syncIcon: string }[];
    };

export type ProjectsAction =
  | { type: typeof PROJECTS_LOAD_START }
  | { type: typeof PROJECTS_LOAD_FAILED }
  | ProjectsLoadFinishAction
  | ProjectUpdatedAction
  | ProjectLoadedAction
  | ProjectDeletedAction
  | ProjectsBulkUpdatedAction
  | ProjectsBulkDeletedAction
  | ProjectsBulkClonedAction
  | ProjectsImportedAction
  | ProjectsDatesUpdatedAction
  | ProjectSyncIconsAction;

export type TemplatesAction =
  | { type: typeof TEMPLATES_LOAD_START }
  | { type: typeof TEMPLATES_LOAD_FAILED }
  | { type: typeof TEMPLATES_LOAD_FINISH; templates: RawProjectTemplate[] }
  | { type: typeof TEMPLATES_UPDATED; template: RawProjectTemplate }
  | { type: typeof TEMPLATE_LOADED; template: RawProjectTemplate }
  | { type: typeof TEMPLATES_DELETED; templateId: Id };
