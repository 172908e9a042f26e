import { fillSamsWeeks } from '../dev/service/company/fillSamsWeeks';
import { startService } from '../dev/service/startService';
import { getCard, pressOnCard } from './daySteps';
import { launchBrowser, makeUserFolder, openDesk } from './openDesk';
import { openSignIn, reload, SAM, signInToDay } from './signInSteps';

const [path] = process.argv.slice(2);
if (!path) {
  console.error('Usage: npx tsx e2e/takePicture.ts <file.png>, once the program is built');
  process.exit(1);
}

const TASK = 'Page templates';
const MINUTES_TIMED = 42;

const service = await startService();
const [company] = service.companies;
if (!company) throw new Error('The service has no company');
fillSamsWeeks(company);

const browser = await launchBrowser(service);
const user = await makeUserFolder();
const context = await browser.newContext({ deviceScaleFactor: 2, reducedMotion: 'reduce' });
const desk = await openDesk(context, user.userData);
const day = await openSignIn(desk);
await signInToDay(day, SAM);

// As after three quarters of an hour, not after a second.
await pressOnCard(day, TASK, 'Start timer');
await getCard(day, TASK).getByText('Timer is running...').waitFor();
for (const timer of company.timers) {
  if (timer.active) timer.start_timestamp -= MINUTES_TIMED * 60_000;
}
await desk.page.mouse.move(0, 0);
await reload(day);
await getCard(day, TASK).getByText('Timer is running...').waitFor();
await desk.page.waitForLoadState('networkidle');

// The window alone, without what lies behind its round corners.
await desk.page.addStyleTag({ content: 'body { background: none !important }' });
await desk.trayWindow.screenshot({ path, omitBackground: true, animations: 'disabled' });

await desk.close();
await browser.close();
await service.close();
await user.remove();
