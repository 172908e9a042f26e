import { logFailure } from '@/common/lib/logFailure';
import type { RawLoggedTime } from '@/libs/types/loggedTime';
import { createLoggedTimeAndStartTimer } from '../../actions';
import type { PendingTimerStart } from '../../actions/startTimerOnWork';
import { rememberProject } from './rememberProject';
import { type Dispatch, useMutations } from './saveChange';

const FIELDS = [
  'date',
  'hours',
  'notes',
  'people_id',
  'phase_id',
  'project_id',
  'reference_date',
  'task_id',
  'task_meta_id',
  'task_name',
  'billable',
  'logged_time_id',
] as const satisfies readonly (keyof RawLoggedTime)[];

/** Work as a form holds it, other fields of the form included. */
type NewEntry = Partial<Pick<RawLoggedTime, (typeof FIELDS)[number]>> &
  Pick<RawLoggedTime, 'date' | 'project_id'>;

const formatLoggedTime = (given: NewEntry) =>
  Object.fromEntries(FIELDS.map((field) => [field, given[field]])) as NewEntry;

const createLoggedTimeMutations = (dispatch: Dispatch) => ({
  /**
   * Resolves at once and never rejects, so that the form can close. When `isStarted` resolves with
   * false, nothing was started, and the form is to be there again with all that was typed.
   */
  createLoggedTimeAndStartTimer: async (given: NewEntry): Promise<PendingTimerStart> => {
    const entry = formatLoggedTime(given);
    try {
      const start = await dispatch(createLoggedTimeAndStartTimer(entry));
      await rememberProject(dispatch, entry.project_id);
      return start;
    } catch (error) {
      logFailure('cant log time', entry);
      logFailure(error);
      return { isStarted: Promise.resolve(false) };
    }
  },
});

export const useLoggedTimeMutations = () => useMutations(createLoggedTimeMutations);
