import type { Page } from 'playwright-core';

/** Reads for how many milliseconds the page itself has been busy, whatever else the machine does. */
export const watchBusyTime = async (page: Page) => {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  return async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    const seconds = metrics.find(({ name }) => name === 'TaskDuration')?.value;
    return (seconds ?? Number.NaN) * 1000;
  };
};
