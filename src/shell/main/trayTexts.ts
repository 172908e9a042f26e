import type { Tray } from 'electron';
import { shellState } from './shellState';

/** The running time, if the user wants it: beside the icon, or in its hover text off macOS. */
export const showTrayTime = (tray: Tray, hasColon = true) => {
  const time = shellState.withTrayTime ? shellState.trayTime : '';
  const title = hasColon ? time : time.replace(':', ' ');
  // Digits of one width keep the icons beside it from moving with each minute.
  tray.setTitle(title && ` ${title}`, { fontType: 'monospacedDigit' });
  if (process.platform !== 'darwin') tray.setToolTip(time ? `Tavro ${time}` : 'Tavro');
};
