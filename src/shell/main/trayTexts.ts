import type { Tray } from 'electron';
import { shellState } from './shellState';

/** The running time: beside the icon, if the user wants it, and off macOS in the icon's hover text. */
export const showTrayTime = (tray: Tray, hasColon = true) => {
  const { trayTime, withTrayTime } = shellState;
  const title = hasColon ? trayTime : trayTime.replace(':', ' ');
  // Digits of one width keep the icons beside it from moving with each minute.
  tray.setTitle(withTrayTime && title ? ` ${title}` : '', { fontType: 'monospacedDigit' });
  if (process.platform !== 'darwin') tray.setToolTip(trayTime ? `Tavro ${trayTime}` : 'Tavro');
};
