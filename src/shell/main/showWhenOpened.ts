import { app, type BrowserWindow, type Tray } from 'electron';
import { isInstallerLaunch } from './installerLaunch';
import { showWindow } from './mainWindow';
import { hasStoredSignIn } from './serveStoredSignIn';

/** A new icon is easily missed, so the window shows itself until somebody has signed in. */
const isFirstStart = () =>
  app.isPackaged && (process.argv.includes('--squirrel-firstrun') || !hasStoredSignIn());

/** Whoever opens the program, also while it runs, finds its window; while it ends, it starts anew. */
export const showWhenOpened = (window: BrowserWindow, tray: Tray) => {
  // Such a launch ends in a moment.
  const isPassing = isInstallerLaunch(process.argv);
  const show = () => {
    if (isPassing) app.relaunch({ args: [] });
    else if (tray.isDestroyed()) app.relaunch();
    else showWindow(window, tray);
  };
  app.on('second-instance', (_event, argv) => {
    if (!isInstallerLaunch(argv)) show();
  });
  app.on('activate', show);
  if (isFirstStart() && !isPassing) window.once('ready-to-show', show);
};
