import { removeOneOff } from '@/common/actions/oneOffs/oneOffs';
import { getEmptiedOneOffs } from '@/common/components/Schedule/form/getOneOffsToRemove';
import { selectDatesManager } from '@/common/selectors/currentUser/datesManager';
import { getFullTasksList } from '@/common/selectors/tasks/tasks';
import type { AppThunk } from '@/common/state/appThunk';
import type { RecordEdit } from '../ScheduleEdit';

/** Extra work days go with their last task, once its change is saved. */
export const removeUnneededOneOffs =
  (saved: readonly RecordEdit[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const unneeded = getEmptiedOneOffs(saved, {
      dates: selectDatesManager(state),
      oneOffs: state.oneOffs.oneOffs,
      tasks: getFullTasksList(state),
    });
    await Promise.all(unneeded.map((oneOff) => dispatch(removeOneOff(oneOff))));
  };
