/*
 * Types into the number fields key by key and reads back the text, and for the first field the
 * selection too.
 */
import { expect } from 'vitest';
import type { Checks } from '../Checks';

export default {
  'a number field takes back what isn’t a number, and keeps the selection': async (page) => {
    const field = page.getByRole('textbox', { name: 'Hours' }).first();
    const read = () =>
      field.evaluate((element) => {
        const { value, selectionStart, selectionEnd } = element as HTMLInputElement;
        return [value, selectionStart, selectionEnd];
      });
    await field.fill('');
    // The 9 would be a third decimal and is refused, which leaves "1.25" with the caret at 4.
    await page.keyboard.type('1.259');
    expect(await read()).toEqual(['1.25', 4, 4]);
    await page.keyboard.press('Shift+ArrowLeft');
    await page.keyboard.press('Shift+ArrowLeft');
    // With "25" selected, from 2 to 4, the letter changes nothing, whereas the 7 below replaces
    // both digits.
    await page.keyboard.press('a');
    expect(await read()).toEqual(['1.25', 2, 4]);
    await page.keyboard.press('7');
    expect(await read()).toEqual(['1.7', 3, 3]);
  },

  'an owner holds the number as it is typed': async (page) => {
    const field = page.getByRole('textbox', { name: 'Owned' }).first();
    await field.press('End');
    await page.keyboard.type('.5x');
    expect(await field.inputValue()).toBe('8.5');
  },
} satisfies Checks;
