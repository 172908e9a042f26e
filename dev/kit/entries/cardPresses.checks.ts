/*
 * Plays real mouse presses on two cards and reads what came of them from the line of news below. A
 * check finds a card, presses at a point inside it, moves and lets go, then waits for the news
 * before it looks at anything else, because the news tells that the host has answered. Where a
 * picture may have been laid over the card, the last look makes sure that it has left.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';

/**
 * Has to equal the width of a day in the entry, or the drags below end on other days than the news
 * is expected to name.
 */
const DAY = 150;

/**
 * The point lies 10 pixels inside the card's corner and is measured once; it doesn't follow the
 * card. A card without a box gives the point 10, 10 and no error, so the mistake shows only later,
 * in the news.
 */
const find = async (page: Page, name: string) => {
  const card = page.locator('.ItemWrapper', { hasText: name });
  const { x, y } = (await card.boundingBox()) ?? { x: 0, y: 0 };
  return { card, x: x + 10, y: y + 10 };
};

/**
 * An `output` element has the role "status" by itself. The text may be a part of the news.
 */
const news = (page: Page, text: string) => page.getByRole('status').getByText(text).waitFor();

/** The picture that a press lays over the card. */
const isPictureGone = async (page: Page) => (await page.getByText('Page templates').count()) === 1;

export default {
  'a click reaches the host, and then the card itself': async (page) => {
    const { card } = await find(page, 'Page templates');
    // The listener copies the news at the very moment of the click. Had the host been told later
    // than the card, the title would still hold the first text, "Press a card…".
    await card.evaluate((element) =>
      element.addEventListener('click', () => {
        const output = document.querySelector('output');
        element.setAttribute('title', `clicked after “${output?.textContent}”`);
      }),
    );
    await card.click();
    await news(page, 'Pressed movable');
    expect(await card.getAttribute('title')).toBe('clicked after “Pressed movable”');
    expect(await isPictureGone(page)).toBe(true);
  },

  'a click with Shift selects': async (page) => {
    const { card } = await find(page, 'Page templates');
    const look = () => card.locator('div').first().getAttribute('style');
    const before = await look();
    await card.click({ modifiers: ['Shift'] });
    await expect.poll(look).not.toBe(before);
    await card.click({ modifiers: ['Shift'] });
    // Takes the pointer off the card, since `before` was read without it and a hover could change
    // the look.
    await page.mouse.move(0, 0);
    await expect.poll(look).toBe(before);
    // Still the first news: neither press with Shift was told as a plain click.
    await news(page, 'Press a card');
  },

  'a drag shows a picture under the pointer and moves the card': async (page) => {
    const { x, y } = await find(page, 'Page templates');
    await page.mouse.move(x, y);
    await page.mouse.down();
    await page.mouse.move(x + DAY, y + 20, { steps: 4 });
    // While the card is dragged its name stands twice, and the host draws the picture before the
    // cards, so the first is the picture.
    const picture = page.getByText('Page templates').first();
    const place = await picture.boundingBox();
    await page.mouse.move(x + 2 * DAY, y + 30, { steps: 4 });
    const nextPlace = await picture.boundingBox();
    // Only the way between two places is compared, as the picture's distance from the pointer
    // doesn't matter: one day across, and from 20 to 30, so 10 pixels, down.
    expect((nextPlace?.x ?? 0) - (place?.x ?? 0)).toBeCloseTo(DAY, 0);
    expect((nextPlace?.y ?? 0) - (place?.y ?? 0)).toBeCloseTo(10, 0);
    await page.mouse.up();
    // Two days of 150 pixels from day 0 give day 2, which the news counts from one.
    await news(page, 'Dropped on day 3');
    expect(await isPictureGone(page)).toBe(true);
  },

  'a card that is held back stays, and its press is no click': async (page) => {
    const { x, y } = await find(page, 'Stand-up');
    await page.mouse.move(x, y);
    await page.mouse.down();
    await page.mouse.move(x + DAY, y, { steps: 4 });
    await page.mouse.up();
    // Read after the release: a click would have put "Pressed fixed" here instead.
    await news(page, 'This one stays where it is');
    expect((await find(page, 'Stand-up')).x).toBe(x);
    expect(await page.getByText('Stand-up').count()).toBe(1);
  },

  'a release outside the window drops the card': async (page) => {
    const { x, y } = await find(page, 'Page templates');
    await page.mouse.move(x, y);
    await page.mouse.down();
    await page.mouse.move(x + DAY, y, { steps: 4 });
    await page.mouse.move(x + DAY, -200);
    await page.mouse.up();
    await news(page, 'Dropped on day 2');
    expect(await isPictureGone(page)).toBe(true);
  },

  'a drag whose release the page never heard of ends with the next move': async (page) => {
    const { x, y } = await find(page, 'Page templates');
    await page.mouse.move(x, y);
    await page.mouse.down();
    await page.mouse.move(x + DAY, y, { steps: 4 });
    // `page.mouse` would go on reporting the button as held. The raw event says `buttons: 0`, as
    // when the release happened where the page couldn't hear it.
    const devTools = await page.context().newCDPSession(page);
    const hover = { type: 'mouseMoved', x: x + 3 * DAY, y, buttons: 0 } as const;
    await devTools.send('Input.dispatchMouseEvent', hover);
    // The hover lies three days on, which would be day 4. Day 2 shows that the last move with the
    // button held decides, and not the one that ends the drag.
    await news(page, 'Dropped on day 2');
    expect(await isPictureGone(page)).toBe(true);
  },
} satisfies Checks;
