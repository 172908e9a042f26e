import { CONTENT_HOSTNAME } from '@/libs/constants/hostnames';

/** The picture's address for the name that the change log keeps; anything else stays as it is. */
export const getAvatarAddress = (avatar: unknown): unknown =>
  typeof avatar === 'string' && avatar && !avatar.startsWith('http')
    ? `${CONTENT_HOSTNAME}/avatars/${avatar}.png`
    : avatar;
