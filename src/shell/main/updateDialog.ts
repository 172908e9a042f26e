import { dialog } from 'electron';
import { isWindows } from './isWindows';

export type DownloadedUpdate = { releaseNotes: string; releaseName: string };

const RESTART = 0;

export const askToRestart = async ({ releaseNotes, releaseName }: DownloadedUpdate) => {
  const { response } = await dialog.showMessageBox({
    type: 'info',
    title: 'Application Update',
    // The Windows client may report a name only.
    message: (isWindows && releaseNotes) || releaseName || '',
    detail: 'A new version has been downloaded. Restart the application to apply the updates.',
    buttons: ['Restart', 'Later'],
    cancelId: 1,
  });
  return response === RESTART;
};
