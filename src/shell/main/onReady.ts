import { app, powerMonitor } from 'electron';
import { openAboutWindows } from './aboutWindow';
import { setApplicationMenu } from './applicationMenu';
import { initUpdater } from './autoUpdater';
import { hideOnLostFocus } from './hideOnLostFocus';
import { isWindows } from './isWindows';
import { createMainWindow } from './mainWindow';
import { onPageMessage, sendToWindowPage } from './pageMessages';
import { serveGoogleSignIn } from './serveGoogleSignIn';
import { servePageFiles } from './servePageFiles';
import { serveStoredSignIn } from './serveStoredSignIn';
import { isWindowPage } from './shellFiles';
import { shellState } from './shellState';
import { showWhenOpened } from './showWhenOpened';
import { tellSight } from './tellSight';
import { createTray } from './tray';

/** Builds the running application. */
export const onReady = () => {
  setApplicationMenu();
  servePageFiles();
  const window = createMainWindow();
  tellSight(window);
  const tray = createTray(window);
  showWhenOpened(window, tray);
  serveGoogleSignIn(tray);
  serveStoredSignIn();

  window.webContents.session.setPermissionRequestHandler(
    (_contents, _permission, answer, { requestingUrl }) => answer(isWindowPage(requestingUrl)),
  );

  if (!isWindows) hideOnLostFocus();

  onPageMessage('about-window-show', openAboutWindows);
  onPageMessage('unsaved-work', (isThereAny) => {
    shellState.isPageSaving = Boolean(isThereAny);
  });
  onPageMessage('window-reload', () => shellState.mainWindow?.webContents.reloadIgnoringCache());
  powerMonitor.on('resume', () => sendToWindowPage('app:restore'));
  powerMonitor.on('shutdown', () => {
    // Who held the quit back then would keep the whole machine from ending.
    shellState.isPageFinished = true;
    // Another program has refused it, and this page goes on.
    window.once('focus', () => {
      shellState.isPageFinished = false;
    });
    sendToWindowPage('app:quitting');
  });
  // Windows tells of it in its own way, and asks no program to quit.
  window.on('query-session-end', () => sendToWindowPage('app:quitting'));

  // Only an installed build can be updated.
  if (app.isPackaged) shellState.stopUpdater = initUpdater(window);
};
