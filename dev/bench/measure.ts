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

/** The times of each work, the shortest first; in turns, so that a busy moment hits them all. */
const runInTurns = async (works: readonly Work[]) => {
  const results = works.map((): number[] => []);
  const start = performance.now();
  for (let run = 0; results[0] && results[0].length < RUNS; run += 1) {
    const isWarm = performance.now() - start > WARM_UP;
    for (const [index, work] of works.entries()) {
      const result = await runOnce(work, run);
      if (isWarm) results[index]?.push(result);
    }
  }
  return results.map((each) => each.sort((a, b) => a - b));
};

export type Measured = {
  what: string;
  best: number;
  middle: number;
  limit: number;
  /** What was measured for the limit. */
  comparison?: string;
  /** What an empty page takes. */
  beside?: number;
};

export const measure = async ({ what, atMost, ...work }: Speed): Promise<Measured> => {
  const isNumber = typeof atMost === 'number';
  const works = isNumber ? [work] : [work, { ...work, act: atMost.act }];
  const [own = [], other = []] = await runInTurns(works);
  const getMiddle = (results: readonly number[]) => results[(RUNS - 1) / 2] ?? Number.NaN;
  const result = { what, best: own[0] ?? Number.NaN, middle: getMiddle(own) };
  return isNumber
    ? { ...result, limit: atMost }
    : { ...result, limit: getMiddle(other) * NOISE, comparison: atMost.what };
};
