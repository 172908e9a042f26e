import type { CurrentUser } from '@/libs/types/currentUser';
import * as service from '../../api3/avatars';
import type { AppThunk } from '../../state/appThunk';
import type { ReduxState } from '../../state/reduxState';
import type { AccountsAction } from '../accounts/actionRecords';
import { ACCOUNTS_UPDATE } from '../accounts/actionTypes';
import { UPDATE_USER } from '../currentUser/actionTypes';
import { getJWTAccessToken } from '../jwt';
import type { PeopleAction } from './actionRecords';
import { PEOPLE_UPDATED } from './actionTypes';

type AvatarOwner = {
  personId?: number | null;
  /** Counts only without a person. */
  accountId?: number | null;
  myInfo?: boolean;
};

const findAccountId = ({ personId, accountId }: AvatarOwner, { people }: ReduxState) =>
  personId ? people.people[personId]?.account_id : (accountId ?? undefined);

const storeAvatar =
  ({ personId, myInfo }: AvatarOwner, accountId: number | undefined, avatar: string): AppThunk =>
  (dispatch, getState) => {
    if (accountId) {
      const account = { account_id: accountId, avatar };
      dispatch<AccountsAction>({ type: ACCOUNTS_UPDATE, account });
    }
    if (personId) {
      const person = { people_id: personId, avatar_file: avatar };
      dispatch<PeopleAction>({ type: PEOPLE_UPDATED, person });
    }
    if (myInfo || (accountId && accountId === getState().currentUser.account_id)) {
      const user: Partial<CurrentUser> = { avatar_file: avatar };
      dispatch({ type: UPDATE_USER, user });
    }
  };

export const uploadAvatar =
  (
    owner: AvatarOwner,
    file: Blob,
    onProgress?: (percentage: number) => void,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const accountId = findAccountId(owner, getState());
    const token = await dispatch(getJWTAccessToken());
    const upload = { file, token, onProgress };
    const { filename } = await service.uploadAvatar({ ...owner, accountId }, upload);
    // The service may keep the file's name, and the browser would go on showing the old picture.
    dispatch(storeAvatar(owner, accountId, `${filename}?${Date.now()}`));
  };

export const removeAvatar =
  (owner: AvatarOwner): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const accountId = findAccountId(owner, getState());
    const { filename } = await service.deleteAvatar({ ...owner, accountId });
    dispatch(storeAvatar(owner, accountId, filename));
  };
