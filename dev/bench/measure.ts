import type { Speed } from './speed';

const RUNS = 31;
const WARM_UP_RUNS = 5;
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
  const results: number[] = [];
  for (let run = 0; run < WARM_UP_RUNS + RUNS; run += 1) results.push(await runOnce(work, run));
  const sorted = results.slice(WARM_UP_RUNS).sort((a, b) => a - b);
  return { best: sorted[0] ?? Number.NaN, middle: sorted[(RUNS - 1) / 2] ?? Number.NaN };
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
