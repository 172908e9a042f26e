import type { BrowserWindow } from 'electron';

type ShellState = {
  stopUpdater?: () => Promise<void>;
  removeIcon?: () => void;
  /** None before it is created, and again once the platform has closed it. */
  mainWindow?: BrowserWindow;
  aboutWindow?: BrowserWindow;
  /** The running time as the window page last sent it, empty when no timer runs. */
  trayTime: string;
  withTrayTime: boolean;
  /** The page was told that it ends, and is saving what somebody has just done. */
  isPageSaving: boolean;
  /** It had the time to save. */
  isPageFinished: boolean;
  /** Quitting or installing an update: windows may really close now. */
  isQuitting: boolean;
  /** A question stands on the tray window and has the keyboard. */
  isAsking: boolean;
};

/** What the shell's parts share, for the life of the process. */
export const shellState: ShellState = {
  trayTime: '',
  withTrayTime: false,
  isPageSaving: false,
  isPageFinished: false,
  isQuitting: false,
  isAsking: false,
};
