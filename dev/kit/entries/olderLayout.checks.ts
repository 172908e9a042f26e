/*
 * Checks which properties the loader animates under each motion preference, read from the
 * browser's running animations.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';

const readMovedProperties = (page: Page) =>
  page.evaluate(() => {
    // Takes in the animations of the whole document, so another moving element on the page would
    // be counted too.
    const frames = document
      .getAnimations()
      .flatMap(({ effect }) => (effect instanceof KeyframeEffect ? effect.getKeyframes() : []));
    // The names are joined, so expecting “transform” also rules out opacity: both together would
    // read “opacity,transform”.
    const animated = ['opacity', 'transform'].filter((name) => frames.some((each) => name in each));
    return animated.join();
  });

export default {
  'the loader turns, or fades for those who ask for less motion': async (page) => {
    await page.emulateMedia({ reducedMotion: 'no-preference' });
    await expect.poll(() => readMovedProperties(page)).toBe('transform');
    await page.emulateMedia({ reducedMotion: 'reduce' });
    await expect.poll(() => readMovedProperties(page)).toBe('opacity');
  },
} satisfies Checks;
