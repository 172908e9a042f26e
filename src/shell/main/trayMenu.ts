import { app, Menu } from 'electron';
import { openAboutWindows } from './aboutWindow';
import { shellState } from './shellState';

export const createMenu = () =>
  Menu.buildFromTemplate([
    { label: 'About', click: openAboutWindows },
    { label: 'Quit', click: () => app.quit() },
    {
      label: 'Debug',
      click: () => shellState.mainWindow?.webContents.openDevTools({ mode: 'detach' }),
    },
  ]);
