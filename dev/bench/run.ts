import { chromium } from 'playwright-core';
import { build } from 'vite';
import { findChromium } from '../../scripts/findChromium.mjs';
import type { Bench } from './page';

declare global {
  var bench: Bench;
}

const RUNS = 25;
const WARM_UP_RUNS = 5;
/** Two measurements of the same work differ by this much on a busy machine. */
const NOISE = 1.25;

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
const devTools = await page.context().newCDPSession(page);
// Time that other programs take doesn't count.
await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });

const getWorkTime = async () => {
  const { metrics } = await devTools.send('Performance.getMetrics');
  return (metrics.find(({ name }) => name === 'ThreadTime')?.value ?? Number.NaN) * 1000;
};

type Listed = ReturnType<Bench['list']>[number];

const measure = async ({ unit, times }: Listed, index: number, isComparison = false) => {
  const results: number[] = [];
  for (let run = -WARM_UP_RUNS; run < RUNS; run += 1) {
    const start = await getWorkTime();
    const count = await page.evaluate(([speed, comparison]) => bench.run(speed, comparison), [
      index,
      isComparison,
    ] as const);
    const time = ((await getWorkTime()) - start) / times;
    if (run >= 0) results.push(Number.isNaN(count) ? time : count);
  }
  results.sort((a, b) => a - b);
  const [best = Number.NaN] = results;
  return { best, middle: results[Math.floor(RUNS / 2)] ?? Number.NaN, unit };
};

await page.addScriptTag({ content: await buildPage() });
for (const [index, speed] of (await page.evaluate(() => bench.list())).entries()) {
  const { best, middle } = await measure(speed, index);
  console.log(
    speed.what,
    best,
    middle,
    speed.atMost ?? (await measure(speed, index, true)).middle * NOISE,
    speed.unit,
    speed.comparison,
  );
}
await browser.close();
