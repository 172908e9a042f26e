import { useEffect } from 'react';
import { getTimerWarning } from '@/common/selectors/timer';
import { useTimerAppSelectorStrict, useTimerAppStoreStrict } from '../../store';
import { TIMER_WARNING_HIDE } from '../../store/actions';
import { useConfirmModal } from '../ConfirmModalProvider';

const DIALOGS = new Map([
  [
    'flag-long-running',
    ['Timer stopped', 'This timer has been running past midnight and has now stopped'],
  ],
  [
    'delete-by-association',
    [
      'Timer cancelled',
      'This project task has been archived or removed by your team. You can no longer log time to it',
    ],
  ],
]);

/** Tells why a timer was stopped without the user, until they have read it. */
export const useTimerWarning = () => {
  const { dispatch, getState } = useTimerAppStoreStrict();
  const { showInTurn } = useConfirmModal();
  const warning = useTimerAppSelectorStrict(getTimerWarning);

  useEffect(() => {
    const [title, message] = DIALOGS.get(warning ?? '') ?? [];
    if (!title) return;
    const tell = async () => {
      await showInTurn({ title, message, submitLabel: 'Ok', hideCancel: true });
      // Another one may have come meanwhile.
      if (getTimerWarning(getState()) === warning) dispatch({ type: TIMER_WARNING_HIDE });
    };
    void tell();
  }, [warning, showInTurn, dispatch, getState]);
};
