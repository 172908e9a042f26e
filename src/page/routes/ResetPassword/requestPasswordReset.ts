import { config } from '@/libs/config/config';

/** Any other answer may be the service's way to keep to itself whether the address has an account. */
const isFailure = (status: number) => status >= 500 || [401, 403, 429].includes(status);

/** Has instructions sent to the address; rejects when the request itself failed. */
export const requestPasswordReset = async (email: string) => {
  const { status } = await fetch(`${config.api.hostname}/reset/request`, {
    method: 'POST',
    headers: {
      'Content-Type': 'application/x-www-form-urlencoded',
      'Cache-Control': 'no-cache',
    },
    body: `${encodeURIComponent('Account[email]')}=${encodeURIComponent(email)}`,
  });
  if (isFailure(status)) throw new Error(`The password reset was answered with ${status}`);
};
