import { expect } from 'vitest';
import type { Checks } from '../Checks';

export default {
  'opens while the pointer rests on its trigger, and may be entered': async (page) => {
    const trigger = page.getByRole('button', { name: 'Audio guide' });
    const tooltip = page.getByText('A plain title');
    const box = await trigger.boundingBox();
    if (!box) throw new Error('There is no trigger.');
    const x = box.x + box.width / 2;
    await page.mouse.move(x, box.y - 40);
    await page.mouse.move(x, box.y + 20, { steps: 5 });
    await tooltip.waitFor();
    await page.mouse.move(x, box.y + box.height + 15, { steps: 10 });
    expect(await tooltip.isVisible()).toBe(true);
    await page.mouse.move(x, box.y - 40, { steps: 10 });
    await tooltip.waitFor({ state: 'detached' });
  },

  'lets presses through, and goes with the pointer that leaves the window': async (page) => {
    const trigger = page.getByRole('button', { name: 'Audio guide' });
    const tooltip = page.getByText('A plain title');
    await trigger.hover();
    await tooltip.waitFor();
    const box = await tooltip.boundingBox();
    if (!box) throw new Error('There is no tooltip.');
    const isPressed = await tooltip.evaluate(
      (element, [x, y]) => element.contains(document.elementFromPoint(x, y)),
      [box.x + 5, box.y + 5] as const,
    );
    expect(isPressed).toBe(false);
    await page.mouse.move(box.x, -20);
    await tooltip.waitFor({ state: 'detached' });
  },

  'wraps inside a narrow window': async (page) => {
    await page.setViewportSize({ width: 320, height: 540 });
    await page.getByRole('button', { name: 'Long' }).focus();
    const tooltip = page.getByRole('tooltip', { name: /^Design review/ });
    await expect.poll(async () => (await tooltip.boundingBox())?.x).toBeGreaterThanOrEqual(5);
    const box = await tooltip.boundingBox();
    expect((box?.x ?? 0) + (box?.width ?? 0)).toBeLessThanOrEqual(315);
  },
} satisfies Checks;
