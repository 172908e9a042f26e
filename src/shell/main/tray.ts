import { type BrowserWindow, type Menu, Tray } from 'electron';
import { isWindows } from './isWindows';
import { toggleWindow } from './mainWindow';
import { onPageMessage } from './pageMessages';
import { shellState } from './shellState';
import { renderAnimation } from './trayAnimation';
import { renderIconIndex } from './trayFrames';
import { createMenu } from './trayMenu';
import { showTrayTime } from './trayTexts';

export const createTray = (window: BrowserWindow): Tray => {
  const tray = new Tray(renderIconIndex());
  showTrayTime(tray);
  let animation: ReturnType<typeof renderAnimation> | undefined;

  const showRunningTime = (time: string) => {
    if (tray.isDestroyed()) return;
    shellState.trayTime = time;
    if (time) {
      animation ??= renderAnimation(tray);
    } else {
      animation?.clear();
      animation = undefined;
      showTrayTime(tray);
    }
  };

  onPageMessage('tray-time', showRunningTime);
  // A fresh page may have no timer, or nobody signed in, and then never says so.
  window.webContents.on('did-navigate', () => showRunningTime(''));

  onPageMessage('tray-time-toggle', (shown) => {
    if (tray.isDestroyed()) return;
    shellState.withTrayTime = shown === 1;
    showTrayTime(tray);
  });

  shellState.removeIcon = () => {
    showRunningTime('');
    tray.destroy();
  };

  // An attached menu would open on left clicks too, and on Windows only from the second click.
  // A menu that nobody holds is let go by the platform, open or not.
  let openMenu: Menu | undefined;
  tray.on('right-click', () => {
    openMenu = createMenu();
    tray.popUpContextMenu(openMenu);
  });

  // On macOS the second of two quick clicks would else do nothing.
  if (!isWindows) tray.setIgnoreDoubleClickEvents(true);
  tray.on('click', ({ metaKey }, icon) => {
    toggleWindow(window, tray, icon);
    if (process.defaultApp && metaKey && !window.isDestroyed() && window.isVisible()) {
      window.webContents.openDevTools({ mode: 'detach' });
    }
  });
  return tray;
};
