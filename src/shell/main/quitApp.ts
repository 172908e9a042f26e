import type { App } from 'electron';
import { shellState } from './shellState';

const QUIT_DELAY = 1000;

/** The orderly quit; the delay lets messages and requests under way arrive. */
export const quitApp = (app: App) => {
  setTimeout(() => {
    void shellState.stopUpdater?.();
    app.quit();
  }, QUIT_DELAY);
};
