import { ipcMain } from 'electron';
import type { PageToShell, ShellToPage } from '@/messenger/messages';
import { isShellPage } from './shellFiles';
import { shellState } from './shellState';

const nothing = (): [] => [];
const text = (value: unknown): [string] | undefined =>
  typeof value === 'string' ? [value] : undefined;
const flag = (value: unknown): [0 | 1] | undefined =>
  value === 0 || value === 1 ? [value] : undefined;

const readPayload: { [C in keyof PageToShell]: (value: unknown) => PageToShell[C] | undefined } = {
  'external-navigation': text,
  'tray-time': text,
  'request-quit': nothing,
  'tray-time-toggle': flag,
  'about-window-show': nothing,
  'unsaved-work': flag,
  'window-reload': nothing,
  'request:google-token': nothing,
  'request:stored-sign-in': nothing,
  'replace:stored-sign-in': text,
  'remove:stored-sign-in': nothing,
};

/** The only way to hear pages: a message counts only from a page of the shell, well formed. */
export const onPageMessage = <C extends keyof PageToShell>(
  channel: C,
  handler: (...payload: PageToShell[C]) => void,
) => {
  ipcMain.on(channel, (event, value: unknown) => {
    if (!event.senderFrame || !isShellPage(event.senderFrame.url)) return;
    const payload = readPayload[channel](value);
    if (payload) handler(...payload);
  });
};

export const sendToWindowPage = <C extends keyof ShellToPage>(
  channel: C,
  ...payload: ShellToPage[C]
) => shellState.mainWindow?.webContents.send(channel, ...payload);
