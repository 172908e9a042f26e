import { isRecord } from '@/libs/utils/records';
import { readStoredJson } from '@/libs/web/readStoredJson';
import { type StoredEntries, storeEntries } from '../../../lib/storedEntries';
import type { TimerAppThunk } from '../../../state/timerAppState';
import type { LastUpdatedAction } from './actionRecords';
import { UPDATE_LAST_UPDATED_PROJECT } from './actionTypes';

const STORAGE_KEY = 'lastProject';

/** Project ids by company; text that can't be read counts as none. */
const readProjects = (): StoredEntries<number> => {
  const stored = readStoredJson(STORAGE_KEY);
  return isRecord(stored) ? (stored as StoredEntries<number>) : {};
};

const projectUpdated = (projectId: number): LastUpdatedAction => ({
  type: UPDATE_LAST_UPDATED_PROJECT,
  projectId,
});

export const loadLastUpdatedProject =
  (): TimerAppThunk<Promise<void>> => async (dispatch, getState) => {
    const companyId = getState().currentUser.cid ?? '';
    dispatch(projectUpdated(readProjects()[companyId] || 0));
  };

/** Rejects when the machine can't keep it; the slice has it all the same. */
export const updateLastUpdatedProject =
  (projectId: number): TimerAppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(projectUpdated(projectId));
    const companyId = getState().currentUser.cid ?? '';
    storeEntries(STORAGE_KEY, { ...readProjects(), [companyId]: projectId });
  };
