import { app, BrowserWindow, screen, type Tray } from 'electron';
import { config } from '@/libs/config/config';
import { logger } from '@/libs/logger/logger';
import { isWindows } from './isWindows';
import { keepToShellPages } from './keepToShellPages';
import { giveKeyboardBack, showWithKeyboard } from './keyboardFocus';
import { openWebAddress } from './openWebAddress';
import { onPageMessage } from './pageMessages';
import { pagePreferences } from './pagePreferences';
import { placeBesideIcon } from './placeBesideIcon';
import { quitApp } from './quitApp';
import { reloadAfterCrash } from './reloadAfterCrash';
import { WINDOW_ICON, windowPageAddress } from './shellFiles';
import { shellState } from './shellState';

export const createMainWindow = (): BrowserWindow => {
  const window = new BrowserWindow({
    width: 320,
    height: 540,
    show: false,
    frame: false,
    transparent: true,
    resizable: false,
    maximizable: false,
    minimizable: isWindows,
    movable: isWindows,
    skipTaskbar: !isWindows,
    alwaysOnTop: true,
    icon: WINDOW_ICON,
    webPreferences: {
      ...pagePreferences,
      // The service's token endpoint answers no cross-origin pre-flight request.
      webSecurity: false,
      // A hidden page keeps sending the running time.
      backgroundThrottling: false,
    },
  });
  shellState.mainWindow = window;
  keepToShellPages(window);
  reloadAfterCrash(window);
  if (!isWindows) {
    // The icon opens it over whatever desktop or full-screen program the user is in.
    window.setVisibleOnAllWorkspaces(true, {
      visibleOnFullScreen: true,
      skipTransformProcessType: true,
    });
  }

  window.on('close', (event) => {
    // On Windows a close ends the shell; elsewhere the icon must find its window again.
    if (isWindows || shellState.isQuitting) return;
    event.preventDefault();
    hideWindow(window);
  });
  window.on('closed', () => {
    shellState.mainWindow = undefined;
  });

  const address = windowPageAddress(config.buildMode, config.environment);
  logger.log(address);
  window.loadURL(address).catch((error) => logger.error('The window page did not load', error));

  onPageMessage('request-quit', () => quitApp(app));
  onPageMessage('external-navigation', openWebAddress);
  return window;
};

/** The platform calls a minimized window visible; for the user it is hidden. */
export const isInSight = (window: BrowserWindow) => window.isVisible() && !window.isMinimized();

export const showWindow = (window: BrowserWindow, tray: Tray) => {
  if (window.isDestroyed()) return;
  if (window.isMinimized()) window.restore();
  const icon = tray.getBounds();
  const [width = 0, height = 0] = window.getSize();
  const { workArea } = screen.getDisplayMatching(icon);
  const { x, y } = placeBesideIcon(icon, { width, height }, workArea);
  window.setPosition(x, y);
  showWithKeyboard(window);
};

const hideWindow = (window: BrowserWindow) => {
  window.hide();
  giveKeyboardBack();
};

export const toggleWindow = (window: BrowserWindow, tray: Tray) => {
  if (window.isDestroyed()) return;
  if (isInSight(window)) hideWindow(window);
  else showWindow(window, tray);
};
