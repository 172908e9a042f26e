import type { BrowserWindow } from './BrowserWindow';

export const openWindows = new Map<number, BrowserWindow>();
