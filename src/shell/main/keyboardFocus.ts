import { app, BrowserWindow } from 'electron';

const isMac = process.platform === 'darwin';

export const showWithKeyboard = (window: BrowserWindow) => {
  // A hidden program would keep its windows hidden.
  if (isMac) app.show();
  window.show();
  window.focus();
};

const isInUse = (window: BrowserWindow) =>
  !window.isDestroyed() && (window.isVisible() || window.webContents.isDevToolsOpened());

/**
 * Called when a window went out of sight. macOS leaves the keyboard with a program that has no
 * window, and hands it to the one in use before only when the whole program hides.
 */
export const giveKeyboardBack = () => {
  if (isMac && !BrowserWindow.getAllWindows().some(isInUse)) app.hide();
};
