import type { AppDispatch } from '@/common/state/appThunk';
import { manageModal } from '@/page/modals/manageModal';
import type { RecordEdit } from '../ScheduleEdit';

/** Asks whether to delete for everyone; "deleteThis" is for the clicked person alone. */
export const promptForMultiAssignDelete = (
  dispatch: AppDispatch,
  { type }: Pick<RecordEdit, 'type'>,
): Promise<string> =>
  new Promise((callback) => {
    dispatch(
      manageModal({
        visible: true,
        modalType: 'deleteMultiAssignModal',
        modalSettings: { isTimeoff: type === 'timeoff', callback },
      }),
    );
  });
