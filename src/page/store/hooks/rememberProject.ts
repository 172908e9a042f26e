import { logFailure } from '@/common/lib/logFailure';
import { updateLastUpdatedProject } from '../actions';
import type { Dispatch } from './saveChange';

/** Offers the project first for the next work. The work is saved, so a failure is only logged. */
export const rememberProject = async (dispatch: Dispatch, projectId: number): Promise<void> => {
  try {
    await dispatch(updateLastUpdatedProject(projectId));
  } catch (error) {
    logFailure(error);
  }
};
