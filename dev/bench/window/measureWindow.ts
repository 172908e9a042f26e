/*
 * Yields each measurement as soon as it is ready, against one service. The first browser holds the
 * day and an empty page to compare it with; the second holds a page under a simulated clock for
 * the long day. The order matters: the press leaves the timer running, which the hidden-timer
 * measurement then relies on.
 */
import { launchBrowser } from '../../../e2e/openDesk';
import { startService } from '../../service/startService';
import type { Measured } from '../measure';
import { growCompany } from './growCompany';
import { openWindow } from './openWindow';
import { buildWindowPage } from './windowPage';
import { measureHiddenTimer, measureLongDay, measurePress, measureStart } from './windowSpeeds';

const DAY_IN_SECONDS = 86_400;

/** The promises of the real window page, with a service of its own for 2,000 people. */
export async function* measureWindow(): AsyncGenerator<Measured> {
  const service = await startService({ tokenLifetime: DAY_IN_SECONDS });
  // Grows the first company only, the one whose tasks the long day changes.
  for (const company of service.companies.slice(0, 1)) growCompany(company);
  const files = await buildWindowPage();

  const browser = await launchBrowser(service, []);
  const day = await openWindow(browser, { files });
  const emptyFiles = await buildWindowPage({ isEmpty: true });
  const empty = await openWindow(browser, { files: emptyFiles, isEmpty: true });
  yield await measureStart(day, empty);
  yield await measurePress(day, empty);
  yield await measureHiddenTimer(day, empty);
  await browser.close();

  // Compiled code is no part of what a day leaves behind.
  const flags = ['--js-flags=--no-sparkplug --no-maglev --no-turbofan'];
  const quietBrowser = await launchBrowser(service, flags);
  // Eight in the morning local time, so the eight simulated hours end soon after 16:00 without
  // crossing midnight.
  const time = new Date(new Date().setHours(8, 0, 0, 0));
  yield await measureLongDay(await openWindow(quietBrowser, { files, time }), service);
  await quietBrowser.close();
  await service.close();
}
