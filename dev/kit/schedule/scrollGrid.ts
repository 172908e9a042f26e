import type { Locator } from 'playwright-core';
import { DISABLED_ANIMATION } from '@/common/components/Schedule/styles/layout';

/** Scrolls, and waits until the rows in sight have taken their heights. */
export const scrollGrid = (grid: Locator, left: number, top: number) =>
  grid.evaluate(
    async (element, { x, y, pause }) => {
      const draw = () => new Promise(requestAnimationFrame);
      const heard = new Promise((resolve) => {
        element.addEventListener('scroll', resolve, { once: true });
      });
      element.scrollBy(x, y);
      await heard;
      await draw();
      await draw();
      // Rows don't glide for half a second, and after it may.
      while (element.closest(pause)) await draw();
      await draw();
      await draw();
      const glides = element.getAnimations({ subtree: true });
      await Promise.allSettled(glides.map(({ finished }) => finished));
      await draw();
    },
    { x: left, y: top, pause: `.${DISABLED_ANIMATION}` },
  );
