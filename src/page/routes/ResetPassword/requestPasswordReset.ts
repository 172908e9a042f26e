import { withinAwakeTime } from '@/common/lib/answers/withinAwakeTime';
import { config } from '@/libs/config/config';

/** Any other answer may be the service's way to keep to itself whether the address has an account. */
const isFailure = (status: number) => status >= 500 || [401, 403, 429].includes(status);

/** Milliseconds. The form is locked meanwhile. */
const TIME_LIMIT = 30_000;

/** Has instructions sent to the address; rejects when the request itself failed. */
export const requestPasswordReset = async (email: string) => {
  const request = fetch(`${config.api.hostname}/reset/request`, {
    method: 'POST',
    headers: {
      'Content-Type': 'application/x-www-form-urlencoded',
      'Cache-Control': 'no-cache',
    },
    body: `${encodeURIComponent('Account[email]')}=${encodeURIComponent(email)}`,
  });
  const { status } = await withinAwakeTime(TIME_LIMIT, request);
  if (isFailure(status)) throw new Error(`The password reset was answered with ${status}`);
};
