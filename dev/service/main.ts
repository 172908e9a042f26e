/*
 * Starts the service on the port of the configured local origin, fills the weeks of its first
 * company and then prints how to sign in and use the switches.
 */
import { pageSettings } from '../../build/settings';
import { fillSamsWeeks } from './company/fillSamsWeeks';
import { PASSWORD, SIGN_INS } from './company/signIns';
import { startService } from './startService';

const { localOrigin } = pageSettings(process.env);
const { origin, companies } = await startService({ port: Number(new URL(localOrigin).port) });
// The slice passes over an empty list without a check.
for (const company of companies.slice(0, 1)) fillSamsWeeks(company);

const people = SIGN_INS.map(({ email, description }) => `  ${email.padEnd(28)}${description}`);
// One write, so that nothing that starts beside it comes in between.
console.log(
  [
    `The service listens on ${origin}. Sign in with the password "${PASSWORD}" as`,
    ...people,
    `It fails, waits and pushes on request: curl ${origin}/dev/ names the switches, with an example.`,
    'It forgets what was logged when it ends.',
  ].join('\n'),
);
