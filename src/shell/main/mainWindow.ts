import { app, BrowserWindow, type Rectangle, screen, type Tray } from 'electron';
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

const SIZE = { width: 320, height: 540 };

export const createMainWindow = (): BrowserWindow => {
  const window = new BrowserWindow({
    ...SIZE,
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
      // Else the line above switches it on.
      allowRunningInsecureContent: false,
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
    // The icon must find its window again.
    if (shellState.isQuitting) return;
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

/** Linux tells no bounds of the icon, but whoever opens the window has the pointer near. */
const findIcon = (bounds: Rectangle) =>
  bounds.width > 0 ? bounds : { ...screen.getCursorScreenPoint(), width: 0, height: 0 };

/** Sets the size too: on scaled displays Windows rounds it up with each move that leaves it out. */
const placeAt = (window: BrowserWindow, icon: Rectangle) => {
  const { workArea } = screen.getDisplayMatching(icon);
  window.setBounds(placeBesideIcon(icon, SIZE, workArea));
};

/**
 * Opens the window beside the icon; each display may have one, and the pressed one tells its bounds.
 * A window in sight only comes forward: the user may have moved it.
 */
export const showWindow = (window: BrowserWindow, tray: Tray, icon = tray.getBounds()) => {
  if (window.isDestroyed()) return;
  if (!isInSight(window)) {
    if (window.isMinimized()) window.restore();
    placeAt(window, findIcon(icon));
  }
  showWithKeyboard(window);
};

/** A question to the user would go with its window. */
export const hideUnlessAsking = (window: BrowserWindow) => {
  if (!shellState.isAsking) window.hide();
};

const hideWindow = (window: BrowserWindow) => {
  hideUnlessAsking(window);
  giveKeyboardBack();
};

export const toggleWindow = (window: BrowserWindow, tray: Tray, icon?: Rectangle) => {
  if (window.isDestroyed()) return;
  if (isInSight(window)) hideWindow(window);
  else showWindow(window, tray, icon);
};
