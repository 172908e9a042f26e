import { expect, test } from 'vitest';
import { shareDesk } from './shareDesk';

declare global {
  interface Window {
    /** Of the page from outside: what it hears, told to the test. */
    tell(text: string): void;
  }
}

const getDesk = shareDesk();

test('only web addresses leave the program', async () => {
  const { page, windowPage } = getDesk();
  await page.evaluate(() => {
    window.open = (address) => {
      document.body.dataset.opened = `${document.body.dataset.opened ?? ''}${address} `;
      return null;
    };
  });
  await windowPage.evaluate(() => {
    for (const address of [
      'file:///etc/passwd',
      'viravaze://open',
      'javascript:alert(1)',
      '/etc/passwd',
      'https://example.org/asked',
    ]) {
      window.api.send('external-navigation', address);
    }
    const link = document.createElement('a');
    link.target = '_blank';
    for (const address of ['file:///etc/passwd', 'https://example.org/linked']) {
      link.href = address;
      document.body.append(link);
      link.click();
    }
    link.remove();
  });
  await page.waitForFunction(() => document.body.dataset.opened?.includes('linked'));
  expect(await page.evaluate(() => document.body.dataset.opened)).toBe(
    'https://example.org/asked https://example.org/linked ',
  );
});

test('a window does not leave for a page from outside', async () => {
  const { page, windowPage } = getDesk();
  const [ownAddress] = windowPage.url().split('#');
  await windowPage.evaluate(() => {
    window.location.href = 'https://example.org/';
    window.location.hash = '#/elsewhere';
    window.api.send('about-window-show');
  });
  // Served after the navigation was refused.
  await page.locator('iframe[src*="/About/"]').waitFor();
  expect(windowPage.url()).toBe(`${ownAddress}#/elsewhere`);
});

test('a page from outside gets no answer from the shell', async () => {
  const { address, aboutWindows, browser } = getDesk();
  const openWindows = await aboutWindows.count();
  const outsider = await browser.newPage();
  const heard: string[] = [];
  await outsider.exposeFunction('tell', (text: string) => heard.push(text));

  const ask = async (asker: string) => {
    await outsider.waitForFunction(() => 'api' in window);
    await outsider.evaluate((name) => {
      window.api.receive('response:stored-sign-in', () => window.tell(name));
      window.api.send('request:stored-sign-in');
    }, asker);
  };

  await outsider.goto(`${address}/windows/1/outside?${encodeURIComponent('https://example.org/')}`);
  await ask('outsider');
  await outsider.evaluate(() => {
    window.api.send('about-window-show');
    // The program hears messages in turn, so this move ends the wait for an answer.
    window.location.href = '/windows/1/page/index.html';
  });
  await outsider.waitForURL(/\/page\/index\.html/);
  await ask('own page');
  await expect.poll(() => heard).toContain('own page');
  // The own page hears the answer to its own question too.
  expect(heard).not.toContain('outsider');
  expect(await aboutWindows.count()).toBe(openWindows);
});

test('a script in the window reads no file', async () => {
  const { windowPage } = getDesk();
  const read = windowPage.evaluate(async () => (await fetch(window.location.href)).text());
  await expect(read).rejects.toThrow('Failed to fetch');
});

test('a site open in the same browser reaches neither page nor program', async () => {
  const { address } = getDesk();
  const foreign = { headers: { origin: 'https://example.org' } };
  expect((await fetch(address, foreign)).status).toBe(403);
  expect((await fetch(address)).status).toBe(200);
});
