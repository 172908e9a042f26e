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
import type { SEARCH_CONTEXT_LOAD_FINISH } from '../../actions/search/actionTypes';
import type { TaskScheduleChangeAction, TasksAction } from '../../actions/tasks/actionRecords';
import type {
  INSERT_TIMEOFF_SUCCESS,
  REPLACE_TIMEOFF_SUCCESS,
} from '../../actions/timeoffs/actionTypes';
import type { TaskSearchGroup } from './loadedTasks';

/** Actions of other kinds of record that concern tasks. */
type ForeignAction =
  | {
      type: typeof SEARCH_CONTEXT_LOAD_FINISH;
      context: { tasks?: TaskSearchGroup[] };
      rebuild?: boolean;
    }
  | (Omit<TaskScheduleChangeAction, 'type'> & {
      type: typeof INSERT_TIMEOFF_SUCCESS | typeof REPLACE_TIMEOFF_SUCCESS;
    })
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

export type HandledAction = TasksAction | ForeignAction;
