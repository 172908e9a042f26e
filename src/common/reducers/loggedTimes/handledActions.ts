/*
 * Joins the logged-time actions with those of search, projects, phases, tasks and time off into
 * one union, so that a switch on action.type, as in getBroughtEntries, narrows each case to the
 * payload of its own action.
 */
import type { LoggedTimeAction } from '../../actions/loggedTimes/actionRecords';
import type { PhasesDeletedAction } from '../../actions/phases/actionRecords';
import type {
  ProjectDeletedAction,
  ProjectsBulkDeletedAction,
} from '../../actions/projects/actionRecords';
import type { SearchContextLoadFinishAction } from '../../actions/search/actionRecords';
import type {
  TaskDeletedAction,
  TaskMetaChangeAction,
  TaskScheduleChangeAction,
} from '../../actions/tasks/actionRecords';
import type { TimeoffScheduleChangeAction } from '../../actions/timeoffs/actionRecords';

export type HandledAction =
  | LoggedTimeAction
  | SearchContextLoadFinishAction
  | ProjectDeletedAction
  | ProjectsBulkDeletedAction
  | PhasesDeletedAction
  | TaskDeletedAction
  | TaskMetaChangeAction
  | TaskScheduleChangeAction
  | TimeoffScheduleChangeAction;
