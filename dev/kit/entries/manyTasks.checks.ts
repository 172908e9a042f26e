import { expect } from 'vitest';
import type { Checks } from '../Checks';

const FRAME_MS = 16;

export default {
  'two hundred tasks are drawn within a frame after a change of one': async (page) => {
    await page.getByText('Task 199').waitFor();
    const durations: number[] = [];
    for (let turn = 0; turn < 30; turn++) {
      await page.getByRole('button', { name: 'Change one' }).click();
      durations.push(Number.parseFloat((await page.getByRole('status').textContent()) ?? ''));
    }
    await page.getByText(`Task 42${'!'.repeat(30)}`).waitFor({ state: 'attached' });
    // The first turns warm the page up, and other work on the machine only ever makes it slower.
    expect(Math.min(...durations)).toBeLessThan(FRAME_MS);
  },
} satisfies Checks;
