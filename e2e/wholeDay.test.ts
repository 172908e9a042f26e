import { afterAll, beforeAll, describe, test } from 'vitest';
import { startService } from '../dev/service/startService';
import { launchBrowser } from './openDesk';
import { serveWindowPage, signInOnce } from './wholeDay/openDay';
import { openShare, type Share } from './wholeDay/openShare';
import { shuffle } from './wholeDay/shuffle';
import { LAST_SITUATIONS, SITUATIONS } from './wholeDay/situations';
import { getShownSums } from './wholeDay/sums';

/** Any number plays the situations in an order of its own. */
const { DAY_SEED } = process.env;
const situations = [
  ...(DAY_SEED ? shuffle(SITUATIONS, Number(DAY_SEED)) : SITUATIONS),
  ...LAST_SITUATIONS,
];
/** Side by side, each with a service and windows of its own. */
const SHARES = Number(process.env.DAY_SHARES ?? 4);
const shares = Array.from({ length: SHARES }, (_, share) =>
  situations.filter((_, index) => index % SHARES === share),
);

let opened: Share[] = [];

beforeAll(async () => {
  const service = await startService();
  const browser = await launchBrowser(service);
  const address = await serveWindowPage();
  const signedIn = await signInOnce(browser, address);
  await browser.close();
  await service.close();
  opened = await Promise.all(shares.map((share) => openShare(address, signedIn, share)));
});
afterAll(() => Promise.all(opened.map((share) => share.close())));

for (const [index, share] of shares.entries()) {
  describe.concurrent(`the day is the same live, after a gap and after a restart: ${index + 1}`, () => {
    test.sequential.for(share)('$name', async (situation, { expect }) => {
      const played = await opened[index]?.play(situation);
      if (!played) throw new Error('No windows are open');
      expect.soft(played.differences).toEqual([]);
      const isAsBefore = JSON.stringify(played.shown) === JSON.stringify(played.earlier);
      expect.soft(isAsBefore, 'the day is as it was before').toBe(Boolean(situation.isUnseen));
      expect.soft(getShownSums(played.shown), 'what the service has').toEqual(played.sums);
    });
  });
}
