/*
 * Uploads or deletes the picture of a person or an account. Both operations describe the owner by
 * the same three values, but an upload carries them in the query, as its body is the file, and a
 * deletion carries them in a JSON body.
 */
import { config } from '@/libs/config/config';
import { ViravAzePlatform } from '@/libs/types/environment';
import { liveUpdateSession } from '../lib/request/liveUpdateSession';
import { request } from '../lib/request/request';

type AvatarOwner = {
  personId?: number | null;
  accountId?: number;
  myInfo?: boolean;
};

type AvatarReply = { filename: string };

type Upload = {
  file: Blob;
  token: string | null;
  onProgress?: (percentage: number) => void;
};

export const uploadAvatar = (
  { personId, accountId, myInfo }: AvatarOwner,
  { file, token, onProgress }: Upload,
): Promise<AvatarReply> => {
  // All three keys are sent even without a value: a `personId` of 3 alone gives
  // people_id=3&account_id=null&avatar_type=undefined.
  const query = [
    `people_id=${personId ?? null}`,
    `account_id=${accountId ?? null}`,
    `avatar_type=${myInfo ? 'myinfo' : undefined}`,
  ].join('&');
  return request.upload<AvatarReply>(`svc/api3/v3/avatars?${query}`, file, {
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
};

export const deleteAvatar = ({
  personId,
  accountId,
  myInfo,
}: AvatarOwner): Promise<AvatarReply> => {
  // JSON.stringify drops an undefined `account_id` but keeps the nulls, so a `personId` of 3 alone
  // is sent as {"people_id":3,"avatar_type":null}.
  const owner = {
    people_id: personId ?? null,
    account_id: accountId,
    avatar_type: myInfo ? 'myinfo' : null,
  };
  return request.send<AvatarReply>(
    'avatars',
    {
      method: 'DELETE',
      headers: {
        Accept: 'application/json, text/javascript, */*; q=0.01',
        'Content-Type': 'application/json',
      },
      body: JSON.stringify(owner),
    },
    { version: 'f3' },
  );
};
