import { EMAIL_HOST } from './people';

/** Everybody's password. */
export const PASSWORD = 'harbour';

/** Somebody for every type of account. */
export const SIGN_INS = [
  { email: `sam@${EMAIL_HOST}`, description: 'member' },
  { email: `priya@${EMAIL_HOST}`, description: 'project manager' },
  { email: `milo@${EMAIL_HOST}`, description: 'manager' },
  { email: `dana@${EMAIL_HOST}`, description: 'department manager' },
  { email: `anton@${EMAIL_HOST}`, description: 'admin' },
  { email: `olivia@${EMAIL_HOST}`, description: 'owner, with a second company' },
  { email: `bea@${EMAIL_HOST}`, description: 'billing, a guest without a schedule' },
];

/** A colleague whose account was switched off. */
export const DISABLED_EMAIL = `rosa@${EMAIL_HOST}`;
