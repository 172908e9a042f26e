import type { Speed } from './speed';

const RUNS = 31;
/** Milliseconds in which the engine gets to know the work, as on a day of use. */
const WARM_UP = 2_000;
/** The same work, measured twice, differs by this much. */
const NOISE = 1.25;

type Work = Pick<Speed, 'act' | 'isFigure' | 'times'>;

/** What the store leaves for idle moments is done by then, as between two live updates. */
const waitUntilIdle = () => new Promise((resolve) => requestIdleCallback(resolve));

const runOnce = async ({ act, isFigure, times = 1 }: Work, run: number) => {
  await waitUntilIdle();
  const start = performance.now();
  let result: unknown;
  for (let time = 0; time < times; time += 1) {
    result = act(run * times + time);
    if (result instanceof Promise) result = await result;
  }
  return isFigure ? Number(result) : (performance.now() - start) / times;
};

const runOften = async (work: Work) => {
  const start = performance.now();
  let run = 0;
  while (performance.now() - start < WARM_UP) {
    await runOnce(work, run);
    run += 1;
  }
  const results: number[] = [];
  for (const end = run + RUNS; run < end; run += 1) results.push(await runOnce(work, run));
  results.sort((a, b) => a - b);
  return { best: results[0] ?? Number.NaN, middle: results[(RUNS - 1) / 2] ?? Number.NaN };
};

export type Measured = {
  what: string;
  best: number;
  middle: number;
  limit: number;
  /** What was measured for the limit. */
  comparison?: string;
};

export const measure = async ({ what, atMost, ...work }: Speed): Promise<Measured> => {
  const result = { what, ...(await runOften(work)) };
  if (typeof atMost === 'number') return { ...result, limit: atMost };
  const { middle } = await runOften({ ...work, act: atMost.act });
  return { ...result, limit: middle * NOISE, comparison: atMost.what };
};
