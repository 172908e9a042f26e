import { colours } from './colours';
import { day } from './day';
import { directory } from './directory';
import { filters } from './filters';
import { requests } from './requests';
import type { Speed } from './speed';

const speeds: Speed[] = [...requests, ...directory, ...day, ...filters, ...colours];
let round = 0;

/** What `run.ts` calls from outside the page. */
const bench = {
  list: () =>
    speeds.map(({ what, atMost, unit = 'ms', times = 1 }) => ({
      what,
      unit,
      times,
      ...(typeof atMost === 'number' ? { atMost } : { comparison: atMost.what }),
    })),

  /** Gives the last count of what counts. */
  run: async (index: number, isComparison: boolean) => {
    const speed = speeds[index];
    if (!speed) throw new RangeError(`There is no speed ${index}`);
    const { atMost, times = 1 } = speed;
    const act = isComparison && typeof atMost !== 'number' ? atMost.act : speed.act;
    let result: unknown;
    for (let time = 0; time < times; time += 1) {
      round += 1;
      result = act(round);
      if (result instanceof Promise) result = await result;
    }
    return typeof result === 'number' ? result : Number.NaN;
  },
};

export type Bench = typeof bench;

Object.assign(globalThis, { bench });
