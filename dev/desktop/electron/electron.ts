/*
 * Gathers the desk's counterparts of Electron's modules into one object. Most come from the files
 * beside this one; the small ones are written here and read the desk's current state or pass on a
 * request to its page.
 */
import { EventEmitter } from 'node:events';
import { desk } from '../desk';
import { toBrowserAddress } from '../googleSignIn';
import { app } from './app';
import { BrowserWindow } from './BrowserWindow';
import { dialog } from './dialog';
import { ipcMain } from './ipcMain';
import { Menu } from './Menu';
import { nativeImage } from './nativeImage';
import { net } from './net';
import { protocol } from './protocol';
import { safeStorage } from './safeStorage';
import { Tray } from './Tray';

/** What the program gets when it imports "electron": the part of it that the program uses. */
export const electron = {
  app,
  /** Only an installed program updates itself. */
  autoUpdater: new EventEmitter(),
  BrowserWindow,
  dialog,
  ipcMain,
  Menu,
  nativeImage,
  net,
  powerMonitor: new EventEmitter(),
  protocol,
  safeStorage,
  screen: {
    // Read at each call, so a new `layout` message counts at once. There is one screen, whichever
    // bounds are asked for.
    getDisplayMatching: () => ({ workArea: desk.screen }),
    // The cursor counts as being at the icon's top left corner.
    getCursorScreenPoint: () => ({ x: desk.icon.x, y: desk.icon.y }),
  },
  shell: {
    openExternal: async (realAddress: string) => {
      const address = toBrowserAddress(realAddress);
      // With no browser showing the desk, the address goes to the console.
      if (desk.sendToPage) desk.sendToPage({ type: 'open-address', address });
      else console.log(`Open in your browser: ${address}`);
    },
  },
  Tray,
};
