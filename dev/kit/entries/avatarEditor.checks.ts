/*
 * Checks in a real browser that a chosen picture can be moved, saved and refused. The test picture
 * is red on the left and blue on the right, so two pixels of the result tell which part of it was
 * kept. drawHalves makes the upload, drag moves it under the crop window, and readEdges looks at
 * the photo that the page shows after saving.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';

/** A picture whose left half is red and whose right half is blue, 400 by 200. */
const drawHalves = async (page: Page) => {
  // The drawing happens in the page, and only plain values come back from there. So the picture
  // travels as base64 text, the part of the data URL after the comma, and becomes a buffer on this
  // side.
  const base64 = await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 400, height: 200 });
    const context = canvas.getContext('2d');
    if (!context) throw new Error('no canvas');
    context.fillStyle = 'red';
    context.fillRect(0, 0, 200, 200);
    context.fillStyle = 'blue';
    context.fillRect(200, 0, 200, 200);
    return canvas.toDataURL().split(',')[1] ?? '';
  });
  return { name: 'halves.png', mimeType: 'image/png', buffer: Buffer.from(base64, 'base64') };
};

/**
 * Name and type claim a PNG but the bytes are text, so only decoding it can show that it is no
 * picture.
 */
const NO_PICTURE = { name: 'notes.png', mimeType: 'image/png', buffer: Buffer.from('Notes') };

/** Of the shown photo, at its left and right edge. */
const readEdges = (page: Page, photo: string) =>
  page.evaluate(async (selector) => {
    const image = document.querySelector<HTMLImageElement>(selector);
    const canvas = Object.assign(document.createElement('canvas'), { width: 200, height: 200 });
    const context = canvas.getContext('2d');
    if (!image || !context) throw new Error('no photo');
    // Without waiting, an image that isn't decoded yet could leave the canvas empty.
    await image.decode();
    context.drawImage(image, 0, 0);
    // One row of pixels at half height, four bytes for each pixel. For x = 195 the slice takes
    // bytes 780 to 783, which join to a text such as 0,0,255,255.
    const row = context.getImageData(0, 100, 200, 1).data;
    return [5, 195].map((x) => row.slice(4 * x, 4 * x + 4).join());
  }, photo);

const RED = '255,0,0,255';
const BLUE = '0,0,255,255';

const drag = async (page: Page, distance: number) => {
  const box = await page.getByRole('dialog').locator('canvas').boundingBox();
  // Starts close to the right edge of the canvas, at half the height of the window. The way is
  // split into two moves, so that the editor gets more than one event while the button is down.
  const [x, y] = [(box?.x ?? 0) + 196, (box?.y ?? 0) + 100];
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x + distance / 2, y);
  await page.mouse.move(x + distance, y);
  await page.mouse.up();
};

export default {
  'a chosen picture is moved under the window and becomes the photo': async (page) => {
    // The first avatar without a photo is the one that may be saved. The last one, used further
    // below, has an owner whose saving fails.
    const avatar = page.locator('label', { hasText: 'Add photo' }).first();
    await avatar.locator('input').setInputFiles(await drawHalves(page));
    // Far beyond the picture's edge, then back by a little.
    await drag(page, 300);
    await page.getByRole('button', { name: 'Save' }).click();
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    // Pulled to the right as far as it goes, the picture shows its left half alone, so both edges
    // are red.
    expect(await readEdges(page, 'img[src^="data:image/png"]')).toEqual([RED, RED]);
  },

  'a file that is no picture takes no photo’s place': async (page) => {
    await page.getByRole('button', { name: 'Change' }).first().focus();
    await page.keyboard.press('Enter');
    const dialog = page.getByRole('dialog');
    await dialog.locator('input').setInputFiles(NO_PICTURE);
    await dialog.getByRole('alert').waitFor();
    // With no picture to crop there must be nothing to save, and the same dialog must still take a
    // proper file afterwards.
    expect(await dialog.getByRole('button', { name: 'Save' }).count()).toBe(0);
    await dialog.locator('input').setInputFiles(await drawHalves(page));
    await dialog.getByRole('button', { name: 'Save' }).click();
    await dialog.waitFor({ state: 'detached' });
    // Nothing was dragged here, so the window lies over the middle of the picture and shows both
    // colours.
    expect(await readEdges(page, 'img[src^="data:image/png"]')).toEqual([RED, BLUE]);
  },

  'after a refused save the picture is still where it was put': async (page) => {
    const avatar = page.locator('label', { hasText: 'Add photo' }).last();
    await avatar.locator('input').setInputFiles(await drawHalves(page));
    await drag(page, -100);
    const canvas = page.getByRole('dialog').locator('canvas');
    // The pointer leaves the canvas first, so that it can't make a difference between the two
    // screenshots.
    await page.mouse.move(0, 0);
    const before = await canvas.screenshot();
    await page.getByRole('button', { name: 'Save' }).click();
    // The message tells that saving was refused. Only when the Save button is there again is the
    // picture worth comparing.
    await page.getByRole('status').waitFor();
    await page.getByRole('button', { name: 'Save' }).waitFor();
    await expect.poll(async () => before.equals(await canvas.screenshot())).toBe(true);
  },
} satisfies Checks;
