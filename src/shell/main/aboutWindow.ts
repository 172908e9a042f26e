import { BrowserWindow } from 'electron';
import { logger } from '@/libs/logger/logger';
import { keepToShellPages } from './keepToShellPages';
import { giveKeyboardBack, showWithKeyboard } from './keyboardFocus';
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
    giveKeyboardBack();
  });
  window
    .loadURL(aboutPageAddress())
    .catch((error) => logger.error('The about page did not load', error));
  return window;
};

export const openAboutWindows = () => {
  const window = shellState.aboutWindow ?? createAboutWindow();
  if (window.isMinimized()) window.restore();
  showWithKeyboard(window);
};
