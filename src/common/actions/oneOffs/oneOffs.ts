import type { GivenDate } from '@/libs/types/dateText';
import type { OneOff } from '@/libs/types/oneOff';
import { getDaysQuery } from '../../api3/helpers/getDaysQuery';
import * as service from '../../api3/oneOffs';
import { awaitAnswer } from '../../lib/answers/awaitAnswer';
import { sendDeletion } from '../../lib/answers/sendDeletion';
import { keyBy } from '../../lib/keyBy';
import { logFailure } from '../../lib/logFailure';
import { getRecords } from '../../lib/records/recordMap';
import { oneOffChanges } from '../../reducers/oneOffs';
import type { AppThunk } from '../../state/appThunk';
import type { OneOffCreatedAction, OneOffsAction } from './actionRecords';
import {
  ONEOFF_CREATED,
  ONEOFF_DELETED,
  ONEOFFS_LOAD_FAILED,
  ONEOFFS_LOAD_FINISH,
  ONEOFFS_LOAD_START,
} from './actionTypes';

/**
 * Brings the one-off days from start to end to what the service holds of them; with `rebuild` those
 * of other ranges are forgotten. Never rejects.
 */
export const fetchOneOffs =
  (start: GivenDate, end: GivenDate, rebuild?: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch<OneOffsAction>({ type: ONEOFFS_LOAD_START });
    const { getLoaded } = oneOffChanges.watch(getState);
    try {
      const { start_date, end_date } = getDaysQuery(start, end);
      const isOfDays = ({ date }: OneOff) => date >= start_date && date <= end_date;
      const loaded = getLoaded(await service.fetchOneOffs(start, end), isOfDays);
      const oneOffs = keyBy(loaded, 'oneoff_id');
      dispatch<OneOffsAction>({ type: ONEOFFS_LOAD_FINISH, oneOffs, rebuild });
      const gone = getRecords(getState().oneOffs.oneOffs).filter(
        (oneOff) => isOfDays(oneOff) && !oneOffs[oneOff.oneoff_id],
      );
      for (const oneOff of gone) dispatch<OneOffsAction>({ type: ONEOFF_DELETED, oneOff });
    } catch (error) {
      logFailure(error);
      dispatch<OneOffsAction>({ type: ONEOFFS_LOAD_FAILED });
    }
  };

/** The day is stored when the service has it, in place of the unsaved one. */
export const createOneOff =
  ({ oneoff_id, date, people_id }: OneOff): AppThunk<Promise<OneOffCreatedAction>> =>
  async (dispatch) => {
    const receive = awaitAnswer(dispatch);
    const answer = await service.createOneOff({ date, people_id });
    const oneOff = { ...answer, replacesTempId: oneoff_id };
    return receive({ type: ONEOFF_CREATED, oneOff });
  };

export const removeOneOff =
  (oneOff: Pick<OneOff, 'oneoff_id'>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { oneoff_id: id } = oneOff;
    await sendDeletion(`oneOff ${id}`, () => service.deleteOneOff(id));
    dispatch<OneOffsAction>({ type: ONEOFF_DELETED, oneOff });
  };
