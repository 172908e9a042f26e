/*
 * Keeps the desk's one tray entry, turns clicks on the icon into the tray's events and opens menus
 * for it. The entry in `desk.state` is the only record: null means destroyed.
 */
import { EventEmitter } from 'node:events';
import { desk } from '../desk';
import type { Menu } from './Menu';
import type { NativeImage } from './nativeImage';

export class Tray extends EventEmitter {
  constructor(image: NativeImage) {
    super();
    desk.state.tray = { image: image.dataUrl, title: '', toolTip: '' };
    desk.changed();
    // Passes on the icon's box as it is at the click, since a `layout` message replaces
    // `desk.icon`.
    desk.on('icon-click', ({ isRightClick, metaKey }) =>
      this.emit(isRightClick ? 'right-click' : 'click', { metaKey }, desk.icon),
    );
  }

  setImage(image: NativeImage) {
    this.#change({ image: image.dataUrl });
  }

  setTitle(title: string) {
    this.#change({ title });
  }

  setToolTip(toolTip: string) {
    this.#change({ toolTip });
  }

  setIgnoreDoubleClickEvents() {}

  isDestroyed() {
    return !desk.state.tray;
  }

  destroy() {
    desk.state.tray = null;
    desk.changed();
  }

  getBounds() {
    return desk.icon;
  }

  popUpContextMenu(menu: Menu) {
    menu.open();
  }

  #change(change: Partial<NonNullable<typeof desk.state.tray>>) {
    // After `destroy()` a late change is dropped instead of bringing the tray back.
    if (desk.state.tray) Object.assign(desk.state.tray, change);
    desk.changed();
  }
}
