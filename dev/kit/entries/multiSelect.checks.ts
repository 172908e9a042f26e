import type { Locator, Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';

const getInput = (page: Page, name: string) => page.getByRole('combobox', { name, exact: true });

const getBox = (page: Page, name: string) =>
  getInput(page, name).locator('xpath=ancestor::*[*[@class="input-container"]][1]');

const getTags = async (page: Page, name: string) => {
  const tags = await getBox(page, name).locator(':scope > span').allTextContents();
  return tags.join(', ');
};

/** The one with the dark border. */
const getHighlighted = (page: Page, name: string) =>
  getBox(page, name)
    .locator(':scope > span')
    .evaluateAll((tags) =>
      tags
        .filter((tag) => getComputedStyle(tag).borderTopColor === 'rgb(0, 0, 0)')
        .map((tag) => tag.textContent)
        .join(', '),
    );

const press = async (page: Page, ...keys: string[]) => {
  for (const key of keys) await page.keyboard.press(key);
};

export default {
  'typed names become tags, in their order, and none is offered twice': async (page) => {
    await getInput(page, 'Tags').focus();
    await page.keyboard.type('web');
    await press(page, 'Enter');
    await page.keyboard.type('pri');
    await press(page, 'Enter');
    expect(await getTags(page, 'Tags')).toBe('Print, Web');

    await press(page, 'ArrowDown');
    const options = await page.getByRole('option').allTextContents();
    expect(options).toEqual(['Typography', 'alder books', 'Design', 'Photography']);

    await press(page, 'Escape', 'Backspace');
    expect(await getTags(page, 'Tags')).toBe('Print');

    for (const name of ['des', 'photo']) {
      await page.keyboard.type(name);
      await press(page, 'Enter');
    }
    const input = await getInput(page, 'Tags').boundingBox();
    expect(input?.width, 'room to type beside a line full of tags').toBeGreaterThan(50);
  },

  'the arrow keys walk through the tags': async (page) => {
    const name = 'By keyboard';
    await getInput(page, name).focus();
    await press(page, 'ArrowLeft');
    expect(await getHighlighted(page, name)).toBe('Typography');
    expect(await page.getByRole('option').count()).toBe(0);
    await press(page, 'ArrowLeft', 'ArrowLeft', 'ArrowLeft');
    expect(await getHighlighted(page, name)).toBe('alder books');
    await press(page, 'ArrowRight', 'Delete');
    expect(await getTags(page, name)).toBe('alder books, Typography');
    expect(await getHighlighted(page, name)).toBe('');

    await press(page, 'ArrowLeft', 'ArrowRight');
    expect(await getHighlighted(page, name)).toBe('');
    await page.getByRole('option', { name: 'Print' }).waitFor();
    await page.keyboard.type('de');
    await press(page, 'ArrowLeft');
    await page.keyboard.type('x');
    expect(await getInput(page, name).inputValue()).toBe('dxe');
  },

  'a single tag is replaced, by keyboard and by mouse': async (page) => {
    const name = 'Replaced';
    await getInput(page, 'By keyboard').focus();
    await press(page, 'Escape', 'Tab');
    expect(await getHighlighted(page, name)).toBe('Typography');
    await page.keyboard.type('web');
    await press(page, 'Enter');
    expect(await getTags(page, name)).toBe('Web');
    await press(page, 'Escape');

    await getBox(page, name).getByText('Web').click();
    expect(await getHighlighted(page, name)).toBe('Web');
    await page.getByRole('option', { name: 'Print' }).click();
    expect(await getTags(page, name)).toBe('Print');

    await getBox(page, name).getByText('Print').click();
    await page.getByRole('heading').first().click();
    await expect.poll(() => getHighlighted(page, name)).toBe('');
    await getInput(page, name).click();
    expect(await getHighlighted(page, name)).toBe('');
    await page.getByRole('option', { name: 'Design' }).click();
    expect(await getTags(page, name)).toBe('Design, Print');

    await press(page, 'Escape', 'Backspace');
    await getInput(page, name).dblclick();
    await press(page, 'Shift+Tab', 'Tab');
    expect(await getHighlighted(page, name), 'the way in after a press').toBe('');
    await press(page, 'Shift+Tab', 'Tab');
    expect(await getHighlighted(page, name)).toBe('Design');
  },

  'a tag of many words ends in its field': async (page) => {
    const getEnd = async (element: Locator) => {
      const box = await element.boundingBox();
      return (box?.x ?? Number.NaN) + (box?.width ?? 0);
    };
    const box = getBox(page, 'Long');
    expect(await getEnd(box.locator(':scope > span'))).toBeLessThan(await getEnd(box));
  },

  'an icon removes its own tag and opens nothing': async (page) => {
    for (const name of ['Medium', 'Replaced']) {
      await getBox(page, name).getByRole('button', { name: 'Typography' }).click();
      expect(await getTags(page, name)).not.toContain('Typography');
      expect(await page.getByRole('option').count()).toBe(0);
    }
    await getInput(page, 'Replaced').focus();
    await page.keyboard.type('web');
    await press(page, 'Enter');
    expect(await getTags(page, 'Replaced')).toBe('Web');
  },
} satisfies Checks;
