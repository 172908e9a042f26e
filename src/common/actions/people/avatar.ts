import { config } from '@/libs/config/config';
import type { CurrentUser } from '@/libs/types/currentUser';
import { ViravAzePlatform } from '@/libs/types/environment';
import { liveUpdateSession } from '../../lib/request/liveUpdateSession';
import { request } from '../../lib/request/request';
import type { ReduxState } from '../../store/reduxState';
import type { AppThunk } from '../../store/types';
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

type AvatarReply = { filename: string };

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
    const query = [
      `people_id=${owner.personId ?? null}`,
      `account_id=${accountId ?? null}`,
      `avatar_type=${owner.myInfo ? 'myinfo' : undefined}`,
    ].join('&');
    const token = await dispatch(getJWTAccessToken());
    const { filename } = await request.upload<AvatarReply>(`svc/api3/v3/avatars?${query}`, file, {
      onProgress,
      // Only the web client's page comes from the host that takes the file.
      hostname: config.platform === ViravAzePlatform.Web ? undefined : config.api.hostname,
      headers: {
        Authorization: `Bearer ${token}`,
        'X-Token-Type': 'JWT',
        'notify-uuid': liveUpdateSession.uuid ?? '',
        ...(config.platform === ViravAzePlatform.Mobile && { 'content-type': 'image/png' }),
      },
    });
    // The service may keep the file's name, and the browser would go on showing the old picture.
    dispatch(storeAvatar(owner, accountId, `${filename}?${Date.now()}`));
  };

export const removeAvatar =
  (owner: AvatarOwner): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const accountId = findAccountId(owner, getState());
    const { filename } = await request.send<AvatarReply>(
      'avatars',
      {
        method: 'DELETE',
        headers: {
          Accept: 'application/json, text/javascript, */*; q=0.01',
          'Content-Type': 'application/json',
        },
        body: JSON.stringify({
          people_id: owner.personId ?? null,
          account_id: accountId,
          avatar_type: owner.myInfo ? 'myinfo' : null,
        }),
      },
      { version: 'f3' },
    );
    dispatch(storeAvatar(owner, accountId, filename));
  };
