import { type BrowserWindow, dialog } from 'electron';
import { isWindows } from './isWindows';
import { shellState } from './shellState';

export type DownloadedUpdate = { releaseNotes: string; releaseName: string };

const RESTART = 0;
const LATER = 1;

/** Without the window as its parent, the question could open beneath it. */
export const askToRestart = async (
  window: BrowserWindow,
  { releaseNotes, releaseName }: DownloadedUpdate,
) => {
  shellState.isAsking = true;
  try {
    const { response } = await dialog.showMessageBox(window, {
      type: 'info',
      title: 'Application Update',
      // The Windows client may report a name only.
      message: (isWindows && releaseNotes) || releaseName || '',
      detail: 'A new version has been downloaded. Restart the application to apply the updates.',
      buttons: ['Restart', 'Later'],
      // It may open under the hands of somebody who types.
      defaultId: LATER,
      cancelId: LATER,
    });
    return response === RESTART;
  } finally {
    shellState.isAsking = false;
  }
};
