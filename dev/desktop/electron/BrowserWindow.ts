/*
 * Models the program's windows as entries in the desk's state. A change goes into the window's own
 * entry, is announced through `desk.changed()` so that the page gets the new state, and is
 * followed by the event that the program may listen for. What a person does comes back through the
 * desk's events and the page's `focus` message.
 */
import { EventEmitter } from 'node:events';
import type { BrowserWindowConstructorOptions } from 'electron';
import { desk } from '../desk';
import type { Box, DeskWindow } from '../deskMessages';
import { toDeskAddress } from '../pageAddresses';
import { app } from './app';
import { openWindows } from './openWindows';
import { WebContents } from './WebContents';

let lastId = 0;

export class BrowserWindow extends EventEmitter {
  readonly id = ++lastId;
  /**
   * Needs `id`, so it must stay below that field: fields are set in the order in which they are
   * written.
   */
  readonly webContents = new WebContents(this.id);
  /**
   * The very object that stands in `desk.state.windows`, so changing it in place changes the desk.
   */
  readonly #shown: DeskWindow;

  static getAllWindows() {
    return [...openWindows.values()];
  }

  constructor(options: BrowserWindowConstructorOptions = {}) {
    super();
    const { width = 800, height = 600 } = options;
    // Centred across, and a third of the free height down: 800 by 600 on the initial screen of
    // 1280 by 772 at y 28 gives x 240 and y 28 + 57 = 85.
    this.#shown = {
      id: this.id,
      address: '',
      x: desk.screen.x + Math.round((desk.screen.width - width) / 2),
      y: desk.screen.y + Math.round((desk.screen.height - height) / 3),
      width,
      height,
      hasTitleBar: options.frame !== false,
      isTransparent: options.transparent === true,
      isVisible: options.show !== false,
      isFocused: false,
    };
    openWindows.set(this.id, this);
    this.webContents.on('focus', () => openWindows.get(this.id)?.focus());
    desk.state.windows.push(this.#shown);
    desk.changed();
  }

  async loadURL(address: string) {
    this.#change({ address: toDeskAddress(this.id, address) });
  }

  isDestroyed() {
    return !openWindows.has(this.id);
  }

  isVisible() {
    return this.#shown.isVisible;
  }

  isFocused() {
    return this.#shown.isFocused;
  }

  isMinimized() {
    return false;
  }

  restore() {}

  setVisibleOnAllWorkspaces() {}

  setBounds(bounds: Box) {
    this.#change(bounds);
  }

  show() {
    // A window already visible only takes the focus, without a second `show` event.
    if (!this.#shown.isVisible) {
      this.#change({ isVisible: true });
      this.emit('show');
    }
    this.focus();
  }

  hide() {
    if (!this.#shown.isVisible) return;
    this.#change({ isVisible: false });
    this.emit('hide');
    // Comes after `hide`, so listeners of `blur` find the window already invisible.
    this.blur();
  }

  focus() {
    if (this.#shown.isFocused || !this.#shown.isVisible) return;
    // The others lose the focus first, so their `blur` events precede this window's `focus`.
    for (const window of openWindows.values()) window.blur();
    this.#change({ isFocused: true });
    this.emit('focus');
  }

  blur() {
    if (!this.#shown.isFocused) return;
    this.#change({ isFocused: false });
    this.emit('blur');
    app.emit('browser-window-blur', new Event('browser-window-blur'), this);
  }

  close() {
    const event = new Event('close', { cancelable: true });
    this.emit('close', event);
    // Listeners run within `emit`, so by now one may have prevented the closing, or closed the
    // window itself.
    if (event.defaultPrevented || this.isDestroyed()) return;
    // Gone from the map before `closed` is emitted, so `isDestroyed()` is already true for its
    // listeners.
    openWindows.delete(this.id);
    desk.state.windows.splice(desk.state.windows.indexOf(this.#shown), 1);
    desk.changed();
    this.emit('closed');
    // While `app.quit()` closes the windows, the last one does not announce itself here.
    if (openWindows.size === 0 && !app.isQuitting) app.emit('window-all-closed');
  }

  #change(change: Partial<DeskWindow>) {
    Object.assign(this.#shown, change);
    desk.changed();
  }
}

desk.on('click-elsewhere', () => {
  for (const window of openWindows.values()) window.blur();
});
desk.on('close-window', ({ id }) => openWindows.get(id)?.close());
