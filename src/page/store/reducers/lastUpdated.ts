import type { LastUpdatedState } from '../../state/lastUpdated';
import type { LastUpdatedAction } from '../actions/lastUpdated/actionRecords';
import { UPDATE_LAST_UPDATED_PROJECT } from '../actions/lastUpdated/actionTypes';

const DEFAULT_STATE: LastUpdatedState = { projectId: null };

const lastUpdated = (
  state: LastUpdatedState = DEFAULT_STATE,
  action: LastUpdatedAction,
): LastUpdatedState =>
  action.type === UPDATE_LAST_UPDATED_PROJECT && action.projectId !== state.projectId
    ? { projectId: action.projectId }
    : state;

export default lastUpdated;
