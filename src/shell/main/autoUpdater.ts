import { Cron } from 'croner';
import { app, autoUpdater, type BrowserWindow } from 'electron';
import { logger } from '@/libs/logger/logger';
import { finishPage } from './quitApp';
import { askToRestart, type DownloadedUpdate } from './updateDialog';
import { getModel, getUpdaterUrl } from './updateFeed';

const INITIAL_UPDATE_TIMEOUT = 3000;
const EVERY_NIGHT_AT_ONE = '0 1 * * *';
/** Milliseconds before a failed check is repeated; each further one waits twice as long. */
const FIRST_PAUSE = 5 * 60_000;

const checkForUpdates = () => {
  try {
    autoUpdater.checkForUpdates();
  } catch (error) {
    logger.error('The auto-updater encountered an error while checking for updates', error);
  }
};

const startAnew = () => {
  app.relaunch();
  app.quit();
};

/** The client closes all windows before it installs, so after a failure the icon would have none. */
const install = async () => {
  await new Promise<void>(finishPage);
  autoUpdater.once('error', startAnew);
  autoUpdater.quitAndInstall();
};

/** Looks for updates until the returned operation is called; offers each on the window's focus. */
export const initUpdater = (window: BrowserWindow) => {
  /** Put off by the user; asked about again when the next check finds nothing newer. */
  let awaitingUpdate: DownloadedUpdate | undefined;
  let newestUpdate: DownloadedUpdate | undefined;
  let modalIsShown = false;
  let onFocus: (() => void) | undefined;

  const check = () => {
    if (!modalIsShown) checkForUpdates();
  };
  let nextCheck = setTimeout(check, INITIAL_UPDATE_TIMEOUT);
  let pause = FIRST_PAUSE;

  const endFocusWatch = () => {
    if (onFocus) window.removeListener('focus', onFocus);
    onFocus = undefined;
  };

  const showDialog = async (update: DownloadedUpdate) => {
    if (modalIsShown) return;
    awaitingUpdate = undefined;
    modalIsShown = true;
    try {
      if (await askToRestart(window, update)) {
        await install();
        return;
      }
    } catch (error) {
      autoUpdater.off('error', startAnew);
      logger.error('The update could not be offered or installed', error);
    } finally {
      modalIsShown = false;
    }
    // One that came while the dialog was open takes the place of the one that it offered.
    awaitingUpdate = newestUpdate;
    endFocusWatch();
  };

  const offer = (update: DownloadedUpdate) => {
    awaitingUpdate = undefined;
    newestUpdate = update;
    endFocusWatch();
    if (window.isDestroyed()) return;
    if (window.isFocused()) {
      void showDialog(update);
    } else {
      onFocus = () => void showDialog(update);
      window.on('focus', onFocus);
    }
  };

  // Without a listener, the client's errors would end the shell.
  autoUpdater.on('error', (error) => {
    logger.error('The auto-updater failed', error);
    // After the start and on waking, the network may come later than the check.
    clearTimeout(nextCheck);
    nextCheck = setTimeout(check, pause);
    pause *= 2;
  });
  autoUpdater.on('update-downloaded', (_event, releaseNotes, releaseName) =>
    offer({ releaseNotes, releaseName }),
  );
  autoUpdater.on('update-not-available', () => {
    if (awaitingUpdate) offer(awaitingUpdate);
    else logger.info('Update not available');
  });

  try {
    autoUpdater.setFeedURL({ url: getUpdaterUrl(getModel()) });
  } catch (error) {
    logger.error('The auto-updater refused its feed', error);
  }

  const nightlyCheck = new Cron(EVERY_NIGHT_AT_ONE, () => {
    pause = FIRST_PAUSE;
    check();
  });

  return async () => {
    clearTimeout(nextCheck);
    nightlyCheck.stop();
  };
};
