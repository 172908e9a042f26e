import { join } from 'node:path';
import { app, safeStorage } from 'electron';
import { onPageMessage, sendToWindowPage } from './pageMessages';
import { createStoredSignIn } from './storedSignIn';

export const serveStoredSignIn = () => {
  const signIn = createStoredSignIn(join(app.getPath('userData'), 'accountsInfo'), safeStorage);

  onPageMessage('request:stored-sign-in', async () =>
    sendToWindowPage('response:stored-sign-in', await signIn.read()),
  );
  onPageMessage('replace:stored-sign-in', signIn.replace);
  onPageMessage('remove:stored-sign-in', signIn.remove);

  app.on('will-quit', (event) => {
    if (!signIn.isSaving()) return;
    event.preventDefault();
    void signIn.saved().then(() => app.quit());
  });
};
