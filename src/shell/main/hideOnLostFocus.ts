import { app } from 'electron';
import { hideUnlessAsking } from './mainWindow';
import { shellState } from './shellState';

/** The tray window closes like a pop-over when the user turns to anything else. */
export const hideOnLostFocus = () => {
  app.on('browser-window-blur', () => {
    // The platform names the window that gains the focus only after the loss.
    setImmediate(() => {
      const window = shellState.mainWindow;
      if (!window || window.isFocused() || window.webContents.isDevToolsFocused()) return;
      hideUnlessAsking(window);
    });
  });
};
