import { app, Menu, powerMonitor } from 'electron';
import { openAboutWindows } from './aboutWindow';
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
import { createTray } from './tray';

/** Builds the running application. */
export const onReady = () => {
  // The default menu's keys would close the tray window, and with it the program, or zoom its page.
  if (process.platform !== 'darwin') Menu.setApplicationMenu(null);

  servePageFiles();
  const window = createMainWindow();
  const tray = createTray(window);
  serveGoogleSignIn(tray);
  serveStoredSignIn();

  window.webContents.session.setPermissionRequestHandler(
    (_contents, _permission, answer, { requestingUrl }) => answer(isWindowPage(requestingUrl)),
  );

  if (!isWindows) hideOnLostFocus();

  onPageMessage('about-window-show', openAboutWindows);
  onPageMessage('window-reload', () => shellState.mainWindow?.webContents.reloadIgnoringCache());
  powerMonitor.on('resume', () => sendToWindowPage('app:restore'));

  // Only an installed build can be updated.
  if (app.isPackaged) shellState.stopUpdater = initUpdater(window);
};
