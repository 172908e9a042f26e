import { readdirSync } from 'node:fs';
import { chromium } from 'playwright-core';
import { lightThemeClass } from '@/libs/theme/themeClasses';
import { findChromium } from '../../scripts/findChromium.mjs';
import { servePageFiles } from '../servePageFiles';
import { buildKit } from './buildKit';
import { listenForComplaints, openKit } from './openKit';

const [entry, file, scale = '2'] = process.argv.slice(2);
const names = readdirSync(`${import.meta.dirname}/entries`).flatMap(
  (each) => /^(.*)\.tsx$/.exec(each)?.[1] ?? [],
);
if (!entry || !file || !names.includes(entry)) {
  console.error('Usage: npx tsx dev/kit/shot.ts <entry> <file.png> [scale, else 2]');
  console.error(`Entries: ${names.join(', ')}`);
  process.exit(1);
}

const [browser, origin] = await Promise.all([
  chromium.launch({ executablePath: findChromium() }),
  buildKit(entry).then(servePageFiles),
]);
const page = await browser.newPage({
  deviceScaleFactor: Number(scale),
  reducedMotion: 'reduce',
  viewport: { width: 1280, height: 800 },
});
listenForComplaints(page, console.error);
await openKit(page, origin, `#${entry}`);

const sheet = page.locator(`#${entry}`);
// No wider than what it shows, so that a viewer needn't shrink the picture.
await sheet.evaluate((element) => {
  element.style.width = 'fit-content';
});

const isAlwaysLight = await sheet.evaluate(
  (element, name) => element.classList.contains(name),
  lightThemeClass,
);

const images: string[] = [];
for (const colorScheme of ['light', 'dark'] as const) {
  if (isAlwaysLight && colorScheme === 'dark') continue;
  await page.emulateMedia({ colorScheme });
  const picture = await sheet.screenshot({ animations: 'disabled' });
  images.push(
    `<img style="display:block" src="data:image/png;base64,${picture.toString('base64')}">`,
  );
}

// One picture of both, below each other.
const album = await browser.newPage();
await album.setContent(`<div style="width:max-content">${images.join('')}</div>`);
await album.locator('div').screenshot({ path: file });
await browser.close();
