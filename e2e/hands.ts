import type { Locator, Page } from 'playwright-core';

export type Hands = {
  press(control: Locator): Promise<void>;
  /** In a menu that is open. */
  choose(option: Locator): Promise<void>;
};

/** Milliseconds. */
const LAST_TRY = 30_000;
/** More than any screen has controls. */
const MANY = 80;

const isFocused = (control: Locator) =>
  control.evaluate((element) => element === document.activeElement);

/** With the mouse; `owner` is what shows the control while the pointer is over it. */
export const press = async (control: Locator, owner?: Locator) => {
  // Some buttons are there for the pointer only once it is over what they belong to, which may
  // still be on its way. A busy machine needs longer.
  for (let timeout = 500; ; timeout *= 2) {
    try {
      await (owner ? owner.hover() : control.hover({ force: true }));
      // A trial click whose time is up in the middle would press after all.
      await control.hover({ timeout });
      break;
    } catch (error) {
      if (timeout > LAST_TRY) throw error;
    }
  }
  await control.click();
};

/** Two ways to work with the program; neither reaches for the other's device. */
export const HANDS: Record<'mouse' | 'keyboard', (desk: Page) => Hands> = {
  mouse: () => ({ press, choose: press }),

  keyboard: ({ keyboard }) => {
    const goTo = async (control: Locator, key: string) => {
      for (let presses = 0; !(await isFocused(control)); presses += 1) {
        if (presses === MANY) throw new Error(`${key} doesn't lead to ${control}`);
        await keyboard.press(key);
      }
    };
    return {
      async press(control) {
        await goTo(control, 'Tab');
        const isText = await control.evaluate((element) =>
          element.matches('input, [role=textbox]'),
        );
        if (!isText) await keyboard.press('Enter');
      },
      async choose(option) {
        await goTo(option, 'ArrowDown');
        await keyboard.press('Enter');
      },
    };
  },
};
