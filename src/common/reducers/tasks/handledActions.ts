/*
 * Defines the union of actions that the task reducer accepts: those of tasks themselves and those
 * of other records that have an effect on tasks. It holds types only.
 */
import type { LoggedTimeDeletedAction } from '../../actions/loggedTimes/actionRecords';
import type {
  PeopleBulkDeletedAction,
  PersonDeletedAction,
  PersonProjectsUpdateAction,
} from '../../actions/people/actionRecords';
import type { PhasesDeletedAction, PhasesUpdatedAction } from '../../actions/phases/actionRecords';
import type {
  ProjectDeletedAction,
  ProjectsBulkDeletedAction,
  ProjectsBulkUpdatedAction,
  ProjectsImportedAction,
  ProjectUpdatedAction,
} from '../../actions/projects/actionRecords';
import type { SearchContextLoadFinishAction } from '../../actions/search/actionRecords';
import type { TasksAction } from '../../actions/tasks/actionRecords';
import type { TimeoffScheduleChangeAction } from '../../actions/timeoffs/actionRecords';

/** Actions of other kinds of record that concern tasks. */
type ForeignAction =
  | SearchContextLoadFinishAction
  | TimeoffScheduleChangeAction
  | LoggedTimeDeletedAction
  | PersonDeletedAction
  | PeopleBulkDeletedAction
  | PersonProjectsUpdateAction
  | PhasesUpdatedAction
  | PhasesDeletedAction
  | ProjectUpdatedAction
  | ProjectDeletedAction
  | ProjectsBulkUpdatedAction
  | ProjectsBulkDeletedAction
  | ProjectsImportedAction;

/**
 * An action must be in this union before the reducer can have a case for it. The reverse isn't
 * checked: the switches have a default, so a new member compiles without a case and changes
 * nothing.
 */
export type HandledAction = TasksAction | ForeignAction;
