import { availableParallelism, loadavg } from 'node:os';
import { chromium } from 'playwright-core';
import { build } from 'vite';
import { findChromium } from '../../scripts/findChromium.mjs';
import type {} from './page';

const buildPage = async () => {
  const result = await build({
    configFile: 'vite.config.ts',
    logLevel: 'warn',
    build: {
      write: false,
      rolldownOptions: { input: 'dev/bench/page.ts', output: { format: 'iife' } },
    },
  });
  const [script] = [result].flat().flatMap((each) => ('output' in each ? each.output : []));
  if (script?.type !== 'chunk') throw new Error('The page has no script');
  return script.code;
};

const executablePath = findChromium();
if (!executablePath) {
  console.error('The benchmark needs Chromium: install it, or name its program in CHROMIUM_PATH.');
  process.exit(1);
}
const browser = await chromium.launch({ executablePath });
const page = await browser.newPage();
// Only an isolated page has a clock that is finer than a tenth of a millisecond.
const headers = {
  'Content-Type': 'text/html',
  'Cross-Origin-Opener-Policy': 'same-origin',
  'Cross-Origin-Embedder-Policy': 'require-corp',
};
await page.route('**', (route) => route.fulfill({ headers, body: '<!doctype html>' }));
await page.goto('http://localhost/');
await page.addScriptTag({ content: await buildPage() });

const write = (amount: number, unit: string) =>
  `${unit === 'ms' ? amount.toPrecision(2) : amount} ${unit}`;

console.log('      best    middle    asked for');
for (let index = 0; ; index += 1) {
  const speed = await page.evaluate((each) => bench(each), index);
  if (!speed) break;
  console.log(JSON.stringify(speed));
}
await browser.close();
