import type { DateSpan, Project, RawProject } from '@/libs/types/project';
import type { RawProjectTemplate } from '@/libs/types/projectTemplate';
import type * as types from './actionTypes';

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
  type: typeof types.PROJECTS_LOAD_FINISH;
  forceLoad?: boolean;
  /** Null for a list that wasn't fetched. */
  projects?: RawProject[] | null;
  archivedProjects?: RawProject[] | null;
  includeArchived?: boolean;
  /** Whether each list that came holds all there are, so that others are archived or gone. */
  isWhole?: boolean;
};

export type ProjectUpdatedAction = {
  type: typeof types.PROJECTS_UPDATED;
  project: RawProject;
  /** The stored project before the change, where the sender has it. */
  prevProject?: Project;
  projectId?: Id;
  isLiveUpdate?: boolean;
};

export type ProjectLoadedAction = { type: typeof types.PROJECT_LOADED; project: RawProject };

export type ProjectDeletedAction = {
  type: typeof types.PROJECTS_DELETED;
  projectId: Id;
  isLiveUpdate?: boolean;
};

export type ProjectsBulkUpdatedAction = {
  type: typeof types.PROJECTS_BULK_UPDATED;
  ids: Id[];
  /** The live update of a bulk copy has none. */
  fields?: ProjectBulkFields;
  isLiveUpdate?: boolean;
};

export type ProjectsBulkDeletedAction = {
  type: typeof types.PROJECTS_BULK_DELETED;
  ids?: Id[];
  isLiveUpdate?: boolean;
};

export type ProjectsBulkClonedAction = {
  type: typeof types.PROJECTS_BULK_CLONED;
  /** The copies, by the id of their source. */
  result: Record<Id, (Partial<Project> & Pick<Project, 'project_id'>)[]>;
  isLiveUpdate?: boolean;
};

export type ProjectsImportedAction = {
  type: typeof types.PROJECTS_IMPORTED;
  result?: RawProject[];
  isLiveUpdate?: boolean;
};

export type ProjectsDatesUpdatedAction = {
  type: typeof types.PROJECTS_DATES_UPDATED;
  projects?: (Pick<Project, 'project_id'> & DateSpan)[];
  isLiveUpdate?: boolean;
};

/** `coIntId` is the id of one of the company's integrations. */
export type ProjectSyncIconsAction =
  | { type: typeof types.PROJECTS_LOAD_SYNC_ICONS; coIntId: Id }
  | { type: typeof types.PROJECTS_LOAD_SYNC_ICON_FAILED; coIntId: Id }
  | {
      type: typeof types.PROJECTS_SET_SYNC_ICONS;
      coIntId: Id;
      data?: { projectId: Id; syncIcon: string }[];
    };

export type ProjectsAction =
  | { type: typeof types.PROJECTS_LOAD_START }
  | { type: typeof types.PROJECTS_LOAD_FAILED }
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
  | { type: typeof types.TEMPLATES_LOAD_START }
  | { type: typeof types.TEMPLATES_LOAD_FAILED }
  | { type: typeof types.TEMPLATES_LOAD_FINISH; templates: RawProjectTemplate[] }
  | { type: typeof types.TEMPLATES_UPDATED; template: RawProjectTemplate }
  | { type: typeof types.TEMPLATE_LOADED; template: RawProjectTemplate }
  | { type: typeof types.TEMPLATES_DELETED; templateId: Id };
