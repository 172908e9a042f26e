import type { App } from 'electron';
import { sendToWindowPage } from './pageMessages';
import { shellState } from './shellState';

const QUIT_DELAY = 1000;
/** Milliseconds; the page gives up before, unless it hangs. */
const LONGEST_SAVE = 15_000;
const MOMENT = 100;

/** Lets the page save what somebody is writing; the delay lets its messages and requests arrive. */
export const finishPage = (next: () => void) => {
  sendToWindowPage('app:quitting');
  shellState.mainWindow?.hide();
  shellState.aboutWindow?.close();
  // It would open a window that goes under the user's hands.
  shellState.removeIcon?.();

  const endAfter = (passed: number) => {
    const { isPageSaving, isPageFinished } = shellState;
    if (isPageSaving && !isPageFinished && passed < LONGEST_SAVE) {
      setTimeout(() => endAfter(passed + MOMENT), MOMENT);
      return;
    }
    shellState.isPageFinished = true;
    next();
  };
  setTimeout(() => endAfter(QUIT_DELAY), QUIT_DELAY);
};

/** The orderly quit. */
export const quitApp = (app: App) =>
  finishPage(() => {
    void shellState.stopUpdater?.();
    app.quit();
  });
