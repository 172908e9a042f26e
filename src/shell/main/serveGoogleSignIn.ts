import { BrowserWindow, net, shell, type Tray } from 'electron';
import { config } from '@/libs/config/config';
import { logger } from '@/libs/logger/logger';
import { privateConfig } from '../private/config';
import { createGoogleSignIn } from './googleSignIn';
import { isInSight, showWindow } from './mainWindow';
import { onPageMessage, sendToWindowPage } from './pageMessages';
import { SignInNotBegunError } from './receiveRedirect';
import { shellState } from './shellState';

const bringWindowsForward = () => {
  for (const window of BrowserWindow.getAllWindows()) {
    if (isInSight(window)) window.focus();
  }
};

export const serveGoogleSignIn = (tray: Tray) => {
  const clientId = privateConfig[`googleClientId:${config.environment}`];
  const clientSecret = privateConfig[`googleClientSecret:${config.environment}`];

  const signIn =
    clientId && clientSecret
      ? createGoogleSignIn({
          clientId,
          clientSecret,
          successPage: __SHELL_SETTINGS__.publicSite,
          openBrowser: (address) => shell.openExternal(address),
          fetch: (address, init) => net.fetch(address, init),
        })
      : undefined;

  onPageMessage('request:google-token', async () => {
    if (!signIn) {
      logger.warn('This build has no Google client to sign in with');
      sendToWindowPage('response:google-token', null);
      return;
    }
    try {
      const accessToken = await signIn();
      if (!accessToken) return;
      bringWindowsForward();
      const window = shellState.mainWindow;
      if (window && !isInSight(window)) showWindow(window, tray);
      sendToWindowPage('response:google-token', accessToken);
    } catch (error) {
      logger.warn('The Google sign-in was not completed', { context: { reason: String(error) } });
      if (error instanceof SignInNotBegunError) sendToWindowPage('response:google-token', null);
    }
  });
};
