import { pageSettings } from '../../build/settings';
import { PASSWORD, SIGN_INS } from './company/signIns';
import { startService } from './startService';

const { localOrigin } = pageSettings(process.env);
const { origin } = await startService({ port: Number(new URL(localOrigin).port) });

const people = SIGN_INS.map(({ email, description }) => `  ${email.padEnd(28)}${description}`);
console.log(`The service listens on ${origin}. Sign in with the password "${PASSWORD}" as`);
console.log(people.join('\n'));
console.log(`It fails, waits and pushes on request: curl ${origin}/dev/ names the switches.`);
