import type { App } from 'electron';
import { sendToWindowPage } from './pageMessages';
import { shellState } from './shellState';

const QUIT_DELAY = 1000;

/** Lets the page save what somebody is writing; the delay lets its messages and requests arrive. */
export const finishPage = (next: () => void) => {
  shellState.isPageFinished = true;
  sendToWindowPage('app:quitting');
  shellState.mainWindow?.hide();
  setTimeout(next, QUIT_DELAY);
};

/** The orderly quit. */
export const quitApp = (app: App) =>
  finishPage(() => {
    void shellState.stopUpdater?.();
    app.quit();
  });
