import { app, type BrowserWindow, type Tray } from 'electron';
import { showWindow } from './mainWindow';
import { hasStoredSignIn } from './serveStoredSignIn';

/** A new icon is easily missed, so the window shows itself until somebody has signed in. */
const isFirstStart = () =>
  app.isPackaged && (process.argv.includes('--squirrel-firstrun') || !hasStoredSignIn());

/** Whoever opens the program, also while it runs, finds its window; while it ends, it starts anew. */
export const showWhenOpened = (window: BrowserWindow, tray: Tray) => {
  const show = () => {
    if (tray.isDestroyed()) app.relaunch();
    else showWindow(window, tray.getBounds());
  };
  app.on('second-instance', show);
  app.on('activate', show);
  if (isFirstStart()) window.once('ready-to-show', show);
};
