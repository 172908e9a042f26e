import type { Tray } from 'electron';

/** Digits of one width keep the icons beside it from moving with each minute. */
export const showTimeAsTitle = (tray: Tray, time: string) =>
  tray.setTitle(` ${time}`, { fontType: 'monospacedDigit' });
