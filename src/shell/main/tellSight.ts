import type { BrowserWindow } from 'electron';
import { isInSight } from './mainWindow';
import { sendToWindowPage } from './pageMessages';

/** A page that goes on while it is hidden can't see for itself whether it is. */
export const tellSight = (window: BrowserWindow) => {
  const tell = (isSeen: boolean) => sendToWindowPage('window-sight', isSeen);
  window.on('show', () => tell(true));
  window.on('restore', () => tell(true));
  window.on('hide', () => tell(false));
  window.on('minimize', () => tell(false));
  window.webContents.on('did-finish-load', () => tell(isInSight(window)));
};
