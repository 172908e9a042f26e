import type { WebPreferences } from 'electron';
import { BRIDGE } from './shellFiles';

/** Every page runs sandboxed; the bridge is all that it has of the shell. */
export const pagePreferences: WebPreferences = {
  preload: BRIDGE,
  sandbox: true,
  contextIsolation: true,
  nodeIntegration: false,
};
