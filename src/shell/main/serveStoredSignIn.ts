import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { app, safeStorage } from 'electron';
import { onPageMessage, sendToWindowPage } from './pageMessages';
import { shellState } from './shellState';
import { createStoredSignIn } from './storedSignIn';

// The key store may be waiting for the user's password.
const LONGEST_WAIT = 5000;

const signInFile = () => join(app.getPath('userData'), 'accountsInfo');

export const hasStoredSignIn = () => existsSync(signInFile());

export const serveStoredSignIn = () => {
  const signIn = createStoredSignIn(signInFile(), safeStorage);

  onPageMessage('request:stored-sign-in', async () =>
    sendToWindowPage('response:stored-sign-in', await signIn.read()),
  );
  onPageMessage('replace:stored-sign-in', signIn.replace);
  onPageMessage('remove:stored-sign-in', () => {
    signIn.remove();
    // Pictures of colleagues, and whatever an older version has left there.
    void shellState.mainWindow?.webContents.session.clearCache();
  });

  let hasWaited = false;
  app.on('will-quit', (event) => {
    if (hasWaited || !signIn.isSaving()) return;
    event.preventDefault();
    hasWaited = true;
    void Promise.race([signIn.saved(), setTimeout(LONGEST_WAIT)]).then(() => app.quit());
  });
};
