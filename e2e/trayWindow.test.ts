import { beforeEach, expect, test } from 'vitest';
import { PASSWORD, SIGN_INS } from '../dev/service/company/signIns';
import { shareDesk } from './shareDesk';
import { reload } from './signInSteps';

const getDesk = shareDesk();

beforeEach(() => getDesk().restart());

test('a click on the icon shows the window beside it and hides it again', async () => {
  const { icon, trayWindow } = getDesk();
  expect(await trayWindow.isVisible()).toBe(false);

  await icon.click();
  await trayWindow.waitFor({ state: 'visible' });
  const [iconBox, windowBox] = [await icon.boundingBox(), await trayWindow.boundingBox()];
  expect(windowBox).toMatchObject({ width: 320, height: 540 });
  expect(windowBox?.y).toBeLessThan(60);
  expect(windowBox?.x).toBeLessThan(iconBox?.x ?? 0);
  expect((windowBox?.x ?? 0) + 320).toBeGreaterThan(iconBox?.x ?? 0);

  await icon.click();
  await trayWindow.waitFor({ state: 'hidden' });
});

test('a click elsewhere hides the window, one inside it does not', async () => {
  const { icon, page, trayWindow } = getDesk();
  await icon.click();
  await trayWindow.click();
  await trayWindow.waitFor({ state: 'visible' });
  await page.mouse.click(20, 400);
  await trayWindow.waitFor({ state: 'hidden' });
});

test('who can sign in stands on the desk, to be copied beside the open window', async () => {
  const { icon, page, trayWindow, windowPage } = getDesk();
  const isResting = () =>
    windowPage.evaluate(() => document.documentElement.hasAttribute('data-resting'));
  await expect.poll(isResting).toBe(true);
  await icon.click();
  for (const copied of [...SIGN_INS.map(({ email }) => email), PASSWORD]) {
    await page.getByText(copied, { exact: true }).click();
    expect(await page.evaluate(() => getSelection()?.toString())).toBe(copied);
  }
  await trayWindow.waitFor({ state: 'visible' });
  // The page has lost the keyboard, but it is still seen.
  expect(await windowPage.evaluate(() => document.hasFocus())).toBe(false);
  expect(await isResting()).toBe(false);
  await icon.click();
  await trayWindow.waitFor({ state: 'hidden' });
  await expect.poll(isResting).toBe(true);
});

test('a press on what moves the window reaches nothing in the page', async () => {
  const { icon, trayWindow, windowPage } = getDesk();
  await icon.click();
  await windowPage.evaluate(() => {
    const heard: number[] = [];
    Object.assign(window, { heard });
    window.addEventListener('click', ({ clientY }) => heard.push(clientY));
  });
  for (const y of [10, 500]) await trayWindow.click({ position: { x: 160, y } });
  expect(await windowPage.evaluate(() => Reflect.get(window, 'heard'))).toEqual([500]);
});

test('a running time moves the icon and, once turned on, stands beside it', async () => {
  const { icon, page, windowPage } = getDesk();
  const image = icon.locator('img');
  const title = icon.locator('span');
  const resting = await image.getAttribute('src');

  await windowPage.evaluate(() => window.api.send('tray-time', '01:23'));
  for (let seen = 0, last = resting; seen < 3; seen += 1) {
    await expect.poll(() => image.getAttribute('src')).not.toBe(last);
    last = await image.getAttribute('src');
  }
  expect(await title.textContent()).toBe('');

  await windowPage.evaluate(() => window.api.send('tray-time-toggle', 1));
  for (const text of [' 01:23', ' 01 23', ' 01:23']) {
    await page.waitForFunction(
      (t) => document.querySelector('#tray span')?.textContent === t,
      text,
    );
  }

  await windowPage.evaluate(() => window.api.send('tray-time', ''));
  await page.waitForFunction(() => document.querySelector('#tray span')?.textContent === '');
  await expect.poll(() => image.getAttribute('src')).toBe(resting);
});

test('a reload gives a new page and forgets the running time', async () => {
  const { icon, windowPage } = getDesk();
  await windowPage.evaluate(() => {
    window.api.send('tray-time-toggle', 1);
    window.api.send('tray-time', '02:00');
  });
  await expect.poll(() => icon.textContent()).toContain('02');
  await reload(windowPage);
  await expect.poll(() => icon.locator('span').textContent()).toBe('');
});

test('the about window opens once, and the icon still opens the tray window', async () => {
  const { aboutWindows, icon, page, trayWindow, windowPage } = getDesk();
  await windowPage.evaluate(() => {
    window.api.send('about-window-show');
    window.api.send('about-window-show');
  });
  await aboutWindows.first().waitFor({ state: 'visible' });
  await icon.click();
  await trayWindow.waitFor({ state: 'visible' });
  expect(await aboutWindows.count()).toBe(1);

  await aboutWindows.getByRole('button', { name: 'Close' }).click();
  await aboutWindows.waitFor({ state: 'detached' });
  await icon.click({ button: 'right' });
  await page.getByRole('button', { name: 'About' }).click();
  await aboutWindows.waitFor({ state: 'visible' });
});
