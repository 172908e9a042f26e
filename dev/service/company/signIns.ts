import { EMAIL_HOST } from './people';

/** Everybody's password. */
export const PASSWORD = 'harbour';

/** A colleague whose account was switched off. */
export const DISABLED_EMAIL = `rosa@${EMAIL_HOST}`;

/** Somebody for every type of account, and for every way in which a sign-in ends. */
export const SIGN_INS = [
  { email: `sam@${EMAIL_HOST}`, description: 'member, with the fullest weeks' },
  { email: `priya@${EMAIL_HOST}`, description: 'project manager' },
  { email: `milo@${EMAIL_HOST}`, description: 'manager' },
  { email: `dana@${EMAIL_HOST}`, description: 'department manager' },
  { email: `anton@${EMAIL_HOST}`, description: 'admin' },
  { email: `olivia@${EMAIL_HOST}`, description: 'owner, with a second company' },
  { email: `bea@${EMAIL_HOST}`, description: 'billing, a guest without a schedule' },
  { email: `noor@${EMAIL_HOST}`, description: 'has to sign in with Google' },
  { email: `kai@${EMAIL_HOST}`, description: 'has to use single sign-on' },
  { email: DISABLED_EMAIL, description: 'disabled' },
];
