import { expect } from 'vitest';
import type { Checks } from '../Checks';

export default {
  'a change of one task in two hundred draws that one alone': async (page) => {
    await page.getByRole('button', { name: 'Change one' }).click();
    await expect.poll(() => page.getByRole('status').textContent()).toBe('1 drawn');
    await page.getByText('Task 42!').waitFor({ state: 'attached' });
  },
} satisfies Checks;
