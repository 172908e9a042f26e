import { EventEmitter } from 'node:events';

/** Messages of the pages, by channel. */
export const ipcMain = new EventEmitter();
