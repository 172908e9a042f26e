/*
 * Checks that a step of the carousel comes in from one side while the other leaves by the opposite
 * one, both forwards and back. The slides are noted inside the page as they begin and read once
 * the old step is gone, so nothing depends on catching a step halfway. The listener has to be in
 * place before the first press.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { awaitRest } from '../awaitRest';
import type { Checks } from '../Checks';

const getTour = (page: Page) => page.locator('#carousel [data-state-box]').first();

/** Notes from where to where each step slides: a busy page may never show it on its way. */
const watchSlides = async (page: Page) => {
  // A handle and not a copy: the record lives on in the page, and each read returns what it holds
  // by then.
  const slides = await page.evaluateHandle(() => {
    const noted: Record<string, string> = {};
    // `transitionrun` comes as soon as a transition is created, and it bubbles up to the window.
    window.addEventListener('transitionrun', ({ target }) => {
      const step = target as Element;
      const frames = (
        step.getAnimations()[0]?.effect as KeyframeEffect | undefined
      )?.getKeyframes();
      const title = step.querySelector('strong')?.textContent;
      // Elements without a title, such as a button that changes colour, are passed over. A later
      // slide of the same step replaces the earlier note.
      if (title) noted[title] = frames?.map(({ transform }) => transform).join(' to ') ?? '';
    });
    return noted;
  });
  return () => slides.jsonValue();
};

export default {
  'steps pass each other, and the old one leaves': async (page) => {
    const tour = getTour(page);
    const getLeft = async (title: string) => (await tour.getByText(title).boundingBox())?.x;
    const middle = await getLeft('Plan');
    const readSlides = await watchSlides(page);

    await tour.getByRole('button', { name: 'Next' }).click();
    await expect.poll(() => tour.getByText('Plan').count()).toBe(0);
    expect(await readSlides()).toEqual({
      Plan: 'none to translateX(-100%)',
      Work: 'translateX(100%) to none',
    });

    // The old step may be gone a little before the new one has arrived.
    await awaitRest(page);
    await tour.getByRole('button', { name: 'Step 1' }).click();
    await expect.poll(() => tour.getByText('Work').count()).toBe(0);
    expect(await readSlides()).toEqual({
      Plan: 'translateX(-100%) to none',
      Work: 'none to translateX(100%)',
    });
    // On its way the step would be measured somewhere beside its place.
    await awaitRest(page);
    expect(await getLeft('Plan')).toBe(middle);
  },
} satisfies Checks;
