import { resolve } from 'node:path';
import { app, autoUpdater } from 'electron';
import { config } from '@/libs/config/config';
import { handleInstallerLaunch } from './installerLaunch';
import { isWindows } from './isWindows';
import { onReady } from './onReady';
import { quitApp } from './quitApp';
import { shellState } from './shellState';

const URL_SCHEME = 'viravaze';

const registerUrlScheme = () => {
  if (!process.defaultApp) {
    app.setAsDefaultProtocolClient(URL_SCHEME);
    return;
  }
  const [, program] = process.argv;
  if (program) app.setAsDefaultProtocolClient(URL_SCHEME, process.execPath, [resolve(program)]);
};

/** All that the shell does before the platform is ready. */
export const startUp = () => {
  process.env.ELECTRON_DISABLE_SECURITY_WARNINGS = String(!config.isDevBuildMode);
  // The platform takes any text in that switch for a yes; this one overrules it.
  if (config.isDevBuildMode) process.env.ELECTRON_ENABLE_SECURITY_WARNINGS = 'true';

  if (isWindows && handleInstallerLaunch(process.argv)) {
    quitApp(app);
    if (process.argv.includes('--squirrel-uninstall')) {
      app.removeAsDefaultProtocolClient(URL_SCHEME);
      app.setUserTasks([]);
      return;
    }
    // It would take both back from the version that has replaced it.
    if (process.argv.includes('--squirrel-obsolete')) return;
  }

  if (isWindows) {
    app.setUserTasks([
      {
        program: process.execPath,
        arguments: '--new-window',
        iconPath: process.execPath,
        iconIndex: 0,
        title: 'Tavro',
        description: 'Launch tavro',
      },
    ]);
  }
  app.dock?.hide();

  const letWindowsClose = () => {
    shellState.isQuitting = true;
  };
  app.on('before-quit', (event) => {
    if (shellState.isPageFinished || !shellState.mainWindow) {
      letWindowsClose();
      return;
    }
    // The icon's menu, a key or the system asks to quit, and the page may hold unsaved text.
    event.preventDefault();
    quitApp(app);
  });
  autoUpdater.on('before-quit-for-update', letWindowsClose);

  app.on('window-all-closed', () => {
    if (process.platform !== 'darwin') quitApp(app);
    shellState.aboutWindow = undefined;
  });

  const gotTheLock = app.requestSingleInstanceLock();
  app.on('ready', () => {
    if (gotTheLock) onReady();
    else app.quit();
  });
  registerUrlScheme();
};
