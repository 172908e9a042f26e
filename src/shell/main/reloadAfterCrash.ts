import type { BrowserWindow } from 'electron';
import { logger } from '@/libs/logger/logger';
import { shellState } from './shellState';

// A page that crashes again while it loads must not keep the machine busy.
const PAUSE = 5000;
/** Milliseconds that a hanging page gets to come round, for what is typed in it goes with it. */
const PATIENCE = 30_000;

/**
 * A crashed page leaves an empty, transparent window, so it comes back by itself. One that hangs for
 * good is made to crash.
 */
export const reloadAfterCrash = (window: BrowserWindow) => {
  const { webContents } = window;
  let ending: NodeJS.Timeout | undefined;
  const spare = () => clearTimeout(ending);

  webContents.on('unresponsive', () => {
    spare();
    ending = setTimeout(() => {
      if (!window.isDestroyed()) webContents.forcefullyCrashRenderer();
    }, PATIENCE);
  });
  webContents.on('responsive', spare);

  webContents.on('render-process-gone', (_event, { reason }) => {
    spare();
    // Nobody waits for it any more.
    shellState.isPageSaving = false;
    logger.error('The window page has crashed', new Error(reason));
    setTimeout(() => {
      if (!window.isDestroyed()) webContents.reloadIgnoringCache();
    }, PAUSE);
  });
};
