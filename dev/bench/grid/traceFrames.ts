import type { Browser, Page } from 'playwright-core';

type TraceEvent = {
  name: string;
  pid: number;
  tid: number;
  /** Microseconds, as are the durations; `tdur` counts the thread's own time alone. */
  ts: number;
  dur?: number;
  tdur?: number;
};

const TIMELINE = 'disabled-by-default-devtools.timeline';
const CATEGORIES = [TIMELINE, `${TIMELINE}.frame`];

/** Processor time of the page's own thread for each of its frames, in ms. */
const readFrames = (events: TraceEvent[]): number[] => {
  const starts = events.filter(({ name }) => name === 'BeginMainThreadFrame');
  const [{ pid = 0, tid = 0 } = {}] = starts;
  const tasks = events
    .filter((event) => event.name === 'RunTask' && event.pid === pid && event.tid === tid)
    .sort((a, b) => a.ts - b.ts);

  const frames: number[] = [];
  let work = 0;
  let next = 0;
  for (const { ts, dur = 0, tdur = 0 } of tasks) {
    work += tdur / 1000;
    const first = next;
    while ((starts[next]?.ts ?? Number.POSITIVE_INFINITY) <= ts + dur) next += 1;
    if (next === first) continue;
    frames.push(work);
    work = 0;
  }
  return frames;
};

/** The longest and the middle frame while something is done on the page. */
export const traceFrames = async (browser: Browser, page: Page, act: () => Promise<unknown>) => {
  await browser.startTracing(page, { categories: CATEGORIES });
  await act();
  const trace = await browser.stopTracing();
  const { traceEvents }: { traceEvents: TraceEvent[] } = JSON.parse(trace.toString());
  const frames = readFrames(traceEvents.toSorted((a, b) => a.ts - b.ts)).sort((a, b) => a - b);
  return {
    longest: frames.at(-1) ?? Number.NaN,
    middle: frames[Math.floor(frames.length / 2)] ?? Number.NaN,
  };
};
