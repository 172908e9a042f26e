/*
 * Runs the benchmarks from Node and prints one line for each. It bundles the page's code, loads it
 * into an empty page in Chromium and asks there for one measurement after the other, so that they
 * don't disturb each other. The window and the grid have pages of their own and follow once this
 * browser is closed.
 */
import { availableParallelism, loadavg } from 'node:os';
import { chromium } from 'playwright-core';
import { build } from 'vite';
import { findChromium } from '../../scripts/findChromium.mjs';
import { measureGrid } from './grid/measureGrid';
import type { Measured } from './measure';
import { measureWindow } from './window/measureWindow';

const buildPage = async () => {
  // Nothing is written to disk, and the `iife` format gives a classic script that can be put into
  // the page as text.
  const result = await build({
    configFile: 'vite.config.ts',
    logLevel: 'warn',
    build: {
      write: false,
      rolldownOptions: { input: 'dev/bench/page.ts', output: { format: 'iife' } },
    },
  });
  // Vite's `build` may return one result, several, or a watcher, which has no `output`.
  const [script] = [result].flat().flatMap((each) => ('output' in each ? each.output : []));
  if (script?.type !== 'chunk') throw new Error('The page has no script');
  return script.code;
};

/** An empty page; only an isolated one has a clock finer than a tenth of a millisecond. */
const emptyPage = {
  headers: {
    'Content-Type': 'text/html',
    'Cross-Origin-Opener-Policy': 'same-origin',
    'Cross-Origin-Embedder-Policy': 'require-corp',
  },
  body: '<!doctype html>',
};

/**
 * `toPrecision` writes 1234 as "1.2e+3"; going through `Number` turns that into 1200.
 */
const toCell = (amount: number) => String(Number(amount.toPrecision(2))).padEnd(10);

const toLine = ({ what, best, middle, limit, comparison, beside }: Measured) => {
  // The middle run decides. With a limit of 5, a best of 4 and a middle of 6 give "met at best".
  const verdict = middle <= limit ? 'met' : best <= limit ? 'met at best' : 'missed';
  const figures = [best, middle, limit].map(toCell).join('');
  const notes = [
    comparison ? ` (asked: ${comparison})` : '',
    beside === undefined ? '' : ` (an empty page: ${Number(beside.toPrecision(2))})`,
  ].join('');
  // The width of 13 has to match the indent of the heading printed below.
  return `${verdict.padEnd(13)}${figures}${what}${notes}`;
};

// `npm run bench -- filtering` measures only what is called so, `-- window` the real window
// page, `-- grid` the schedule's grid.
const [word = ''] = process.argv.slice(2);
const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage();
// Set before the page is opened, so that localhost answers without a server.
await page.route('**', (route) => route.fulfill(emptyPage));
await page.goto('http://localhost/');
await page.addScriptTag({ content: await buildPage() });

console.log('Times are in milliseconds.');
console.log(
  `${' '.repeat(13)}${['best', 'middle', 'asked'].map((name) => name.padEnd(10)).join('')}`,
);
for (let index = 0; ; index += 1) {
  const measured = await page.evaluate(([each, part]) => bench(each, part), [index, word] as const);
  // No measurement means that the index has passed the last speed with this word.
  if (!measured) break;
  console.log(toLine(measured));
}
await browser.close();
// Here the word has to match exactly, whereas for the speeds above a part of the description is
// enough.
if (!word || word === 'window') {
  for await (const measured of measureWindow()) console.log(toLine(measured));
}
if (!word || word === 'grid') {
  for await (const measured of measureGrid()) console.log(toLine(measured));
}

// The first figure is the average load of the last minute. On Windows it is always 0, so the hint
// never appears there.
if ((loadavg()[0] ?? 0) > availableParallelism() / 2) {
  console.log('Other programs kept this machine busy: trust the best times, not the middle ones.');
}
