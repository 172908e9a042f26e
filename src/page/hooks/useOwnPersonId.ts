import { useEffect } from 'react';
import { createSelector } from 'reselect';
import type { CurrentUserAction } from '@/common/actions/currentUser/actionRecords';
import { UPDATE_USER } from '@/common/actions/currentUser/actionTypes';
import type { TimerAppState } from '../state/timerAppState';
import { useTimerAppDispatchStrict, useTimerAppSelectorStrict } from '../store/storeAccess';

const selectStoredId = ({ currentUser }: TimerAppState) => currentUser.people_id ?? null;

const selectOwnId = createSelector(
  [
    selectStoredId,
    ({ currentUser }: TimerAppState) => currentUser.account_id,
    ({ people }: TimerAppState) => people,
  ],
  (storedId, accountId, { people, loadState }) => {
    if (loadState !== 'LOADED' || (storedId && people[storedId])) return storedId;
    const own = Object.values(people).find(
      ({ account_id }) => account_id && account_id === accountId,
    );
    return own?.people_id ?? null;
  },
);

/** The user's person, whom others may add or delete meanwhile; null for a guest. */
export const useOwnPersonId = (): number | null => {
  const dispatch = useTimerAppDispatchStrict();
  const storedId = useTimerAppSelectorStrict(selectStoredId);
  const ownId = useTimerAppSelectorStrict(selectOwnId);
  useEffect(() => {
    if (ownId === storedId) return;
    dispatch<CurrentUserAction>({ type: UPDATE_USER, user: { people_id: ownId } });
  }, [dispatch, ownId, storedId]);
  return ownId;
};
