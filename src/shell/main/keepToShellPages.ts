import type { BrowserWindow } from 'electron';
import { openWebAddress } from './openWebAddress';
import { isShellPage } from './shellFiles';

/** A window never leaves the shell's pages; a link that wants a new window goes to the browser. */
export const keepToShellPages = ({ webContents }: BrowserWindow) => {
  webContents.on('will-navigate', (event) => {
    if (!isShellPage(event.url)) event.preventDefault();
  });
  webContents.setWindowOpenHandler(({ url }) => {
    void openWebAddress(url);
    return { action: 'deny' };
  });
};
