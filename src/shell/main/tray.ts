import { type BrowserWindow, Tray } from 'electron';
import { toggleWindow } from './mainWindow';
import { onPageMessage } from './pageMessages';
import { shellState } from './shellState';
import { renderAnimation } from './trayAnimation';
import { renderIconIndex } from './trayFrames';
import { createMenu } from './trayMenu';

export const createTray = (window: BrowserWindow): Tray => {
  const tray = new Tray(renderIconIndex());
  let animation: ReturnType<typeof renderAnimation> | undefined;

  const showRunningTime = (time: string) => {
    shellState.trayTime = time;
    if (time) {
      animation ??= renderAnimation(tray);
    } else {
      tray.setTitle('');
      animation?.clear();
      animation = undefined;
    }
  };

  onPageMessage('tray-time', showRunningTime);
  // A fresh page may have no timer, or nobody signed in, and then never says so.
  window.webContents.on('did-navigate', () => showRunningTime(''));

  onPageMessage('tray-time-toggle', (shown) => {
    shellState.withTrayTime = shown === 1;
    if (!shellState.withTrayTime) tray.setTitle('');
    else if (shellState.trayTime) tray.setTitle(` ${shellState.trayTime}`);
  });

  // An attached menu would open on left clicks too, and on Windows only from the second click.
  tray.on('right-click', () => tray.popUpContextMenu(createMenu()));
  tray.on('click', ({ metaKey }) => {
    toggleWindow(window, tray);
    if (process.defaultApp && metaKey && !window.isDestroyed() && window.isVisible()) {
      window.webContents.openDevTools({ mode: 'detach' });
    }
  });
  return tray;
};
