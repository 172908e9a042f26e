import { expect } from 'vitest';
import type { Checks } from '../Checks';

const FRAME_MS = 16;

export default {
  'a change of one task in two hundred draws that one alone, within a frame': async (page) => {
    await page.getByText('Task 199').waitFor();
    const durations: number[] = [];
    // The first turns warm the page up, and other work on the machine only ever makes it slower.
    while (
      durations.length < 30 ||
      (durations.length < 500 && Math.min(...durations) >= FRAME_MS)
    ) {
      await page.getByRole('button', { name: 'Change one' }).click();
      const news = (await page.getByRole('status').textContent()) ?? '';
      const [, count, duration] = /^(\d+) drawn in (.+) ms$/.exec(news) ?? [];
      expect(count).toBe('1');
      durations.push(Number(duration));
    }
    await page.getByText(`Task 42${'!'.repeat(durations.length)}`).waitFor({ state: 'attached' });
    expect(Math.min(...durations)).toBeLessThan(FRAME_MS);
  },
} satisfies Checks;
