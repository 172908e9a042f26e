import { BrowserWindow } from 'electron';
import { logger } from '@/libs/logger/logger';
import { keepToShellPages } from './keepToShellPages';
import { pagePreferences } from './pagePreferences';
import { aboutPageAddress, WINDOW_ICON } from './shellFiles';
import { shellState } from './shellState';

export const createAboutWindow = (): BrowserWindow => {
  const window = new BrowserWindow({
    // Shown until the page is read; the platform would put its own name there.
    title: 'About Tavro',
    width: 249,
    height: 173,
    show: false,
    resizable: false,
    maximizable: false,
    minimizable: false,
    icon: WINDOW_ICON,
    webPreferences: pagePreferences,
  });
  shellState.aboutWindow = window;
  keepToShellPages(window);
  window.on('closed', () => {
    shellState.aboutWindow = undefined;
  });
  window
    .loadURL(aboutPageAddress())
    .catch((error) => logger.error('The about page did not load', error));
  return window;
};

export const openAboutWindows = () => {
  const open = shellState.aboutWindow;
  if (open) {
    if (open.isMinimized()) open.restore();
    open.focus();
    return;
  }
  const window = createAboutWindow();
  window.show();
  window.focus();
};
