/*
 * Shows one menu at a time: the labels go to the page, the items stay here, and the page answers
 * with an index.
 */
import { desk } from '../desk';

type Item = { label?: string; click?: () => void };

const close = () => {
  desk.state.openMenu = null;
  desk.changed();
};

export class Menu {
  static #open: Menu | undefined;

  static {
    desk.on('click-elsewhere', close);
    // Registered before a tray exists, so this runs ahead of the tray's own listener and a menu
    // opened by the same click stays.
    desk.on('icon-click', close);
    desk.on('menu-click', ({ index }) => {
      // Clears only the labels; `#open` still finds the item, whose click may open another menu.
      close();
      Menu.#open?.items[index]?.click?.();
    });
  }

  static buildFromTemplate(items: Item[]) {
    return new Menu(items);
  }

  /** The desk's windows have no menu of their own. */
  static setApplicationMenu() {}

  private constructor(readonly items: Item[]) {}

  open() {
    Menu.#open = this;
    desk.state.openMenu = this.items.map(({ label = '' }) => label);
    desk.changed();
  }
}
