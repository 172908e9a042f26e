import type { Speed } from './speed';

const RUNS = 41;
const WARM_UP_RUNS = 10;
/** The same work, measured twice, differs by this much. */
const NOISE = 1.25;

let round = 0;

/** Work that the store keeps for idle moments is done by then, as between two live updates. */
const waitUntilIdle = () => new Promise((resolve) => requestIdleCallback(resolve));

const runOnce = async ({ act, unit, times = 1 }: Pick<Speed, 'act' | 'unit' | 'times'>) => {
  await waitUntilIdle();
  const start = performance.now();
  let result: unknown;
  for (let time = 0; time < times; time += 1) {
    round += 1;
    result = act(round);
    if (result instanceof Promise) result = await result;
  }
  return unit ? Number(result) : (performance.now() - start) / times;
};

const runOften = async (speed: Pick<Speed, 'act' | 'unit' | 'times'>) => {
  const results: number[] = [];
  for (let run = 0; run < WARM_UP_RUNS + RUNS; run += 1) results.push(await runOnce(speed));
  const sorted = results.slice(WARM_UP_RUNS).sort((a, b) => a - b);
  return { best: sorted[0] ?? Number.NaN, middle: sorted[(RUNS - 1) / 2] ?? Number.NaN };
};

export const measure = async (speed: Speed) => {
  const { what, atMost, unit = 'ms', times } = speed;
  const result = { what, unit, ...(await runOften(speed)) };
  if (typeof atMost === 'number') return { ...result, limit: atMost };
  const { middle } = await runOften({ act: atMost.act, times });
  return { ...result, limit: middle * NOISE, comparison: atMost.what };
};
