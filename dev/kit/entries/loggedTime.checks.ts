import type { Locator, Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';

const CLOCK = 0;
const DECIMAL = 1;

/** The boxes of the states that log by hand. */
const find = (page: Page, format: typeof CLOCK | typeof DECIMAL) => {
  const news = page.locator('output').nth(format);
  const form = page.locator('form', { has: page.locator('button') }).nth(-2 + format);
  return { field: form.locator('input'), button: form.getByRole('button', { name: 'Log' }), news };
};

/** What stands in the field is selected a little later. */
const enter = async (field: Locator) => {
  await field.click();
  const readSelected = () => field.evaluate(() => getSelection()?.toString());
  await expect.poll(readSelected).toBe(await field.inputValue());
};

export default {
  'a typed duration is logged as it stands, once': async (page) => {
    const { field, button, news } = find(page, CLOCK);
    await field.fill('');
    await field.pressSequentially('1:20');
    await button.click();
    await button.click();
    await field.press('Enter');
    await expect.poll(() => news.textContent()).toBe(`logged ${4 / 3}`);
  },

  'Enter finishes a duration and logs it; what fails can be tried again': async (page) => {
    const { field, button, news } = find(page, CLOCK);
    await field.fill('3');
    await field.press('Enter');
    await expect.poll(() => news.textContent()).toBe('logged 3');
    await button.click();
    await expect.poll(() => news.textContent()).toBe('logged 3, logged 3');
  },

  'decimal hours are typed over what stands there': async (page) => {
    for (const [typed, logged] of [
      ['1.5', '1.5'],
      ['.5', '0.5'],
      ['0.75', '0.75'],
    ] as const) {
      await page.reload();
      const { field, news } = find(page, DECIMAL);
      await enter(field);
      await page.keyboard.type(typed);
      await page.keyboard.press('Enter');
      await expect.poll(() => news.textContent()).toBe(`logged ${logged}`);
    }
  },

  'who goes on at once keeps the focus there, who types at once keeps the text': async (page) => {
    const { field, button } = find(page, DECIMAL);
    await field.evaluate(
      (input, next) => {
        input.focus();
        next?.focus();
      },
      await button.elementHandle(),
    );
    await page.waitForTimeout(50);
    await button.and(page.locator(':focus')).waitFor();

    await field.evaluate((input: HTMLInputElement) => {
      input.focus();
      input.select();
      document.execCommand('insertText', false, '2');
    });
    await page.waitForTimeout(50);
    await page.keyboard.type('.5');
    expect(await field.inputValue()).toBe('2.5');
  },

  'no hours and parts of hundredths are refused': async (page) => {
    const { field, button, news } = find(page, DECIMAL);
    await enter(field);
    await page.keyboard.press('Backspace');
    expect(await field.inputValue()).toBe('0');
    await button.click();
    await field.fill('1.005');
    await button.click();
    expect(await news.textContent()).toBe('Nothing yet');
  },

  'a field has room for quarters of an hour': async (page) => {
    const widths = await page
      .locator('input[type="number"]')
      .evaluateAll((fields) =>
        fields.map(({ scrollWidth, clientWidth }) => [scrollWidth, clientWidth]),
      );
    expect(widths.length).toBeGreaterThan(0);
    for (const [needed, given] of widths) expect(needed).toBeLessThanOrEqual(given ?? 0);
  },

  'a press beside the form takes the box up, one on the form doesn’t': async (page) => {
    const { field, news } = find(page, CLOCK);
    await field.click();
    expect(await news.textContent()).toBe('Nothing yet');
    const place = await field.boundingBox();
    await page.mouse.click((place?.x ?? 0) - 60, place?.y ?? 0);
    await expect.poll(() => news.textContent()).toBe('dragged');
  },

  'the lower edge of a locked entry tells why it stays': async (page) => {
    const box = await page
      .getByText('02:00')
      .nth(1)
      .locator('xpath=ancestor::*[@data-tavroid]')
      .boundingBox();
    if (!box) throw new Error('Nothing is drawn');
    await page.mouse.click(box.x + 20, box.y + box.height - 1);
    await page.mouse.click(box.x + 30, box.y + box.height - 1);
    const message = page.getByRole('status').filter({ hasText: 'These dates are locked' });
    await expect.poll(() => message.count()).toBe(1);
    expect(await message.locator('svg').first().boundingBox()).toMatchObject({
      width: 20,
      height: 20,
    });
  },
} satisfies Checks;
