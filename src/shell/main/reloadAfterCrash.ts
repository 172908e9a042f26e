import type { BrowserWindow } from 'electron';
import { logger } from '@/libs/logger/logger';

// A page that crashes again while it loads must not keep the machine busy.
const PAUSE = 5000;

/** A crashed page leaves an empty, transparent window, so it comes back by itself. */
export const reloadAfterCrash = (window: BrowserWindow) => {
  window.webContents.on('render-process-gone', (_event, { reason }) => {
    logger.error('The window page has crashed', new Error(reason));
    setTimeout(() => {
      if (!window.isDestroyed()) window.webContents.reloadIgnoringCache();
    }, PAUSE);
  });
};
