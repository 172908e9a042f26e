import { useEffect, useState } from 'react';
import { config } from '@/libs/config/config';
import { ViravAze, ViravAzePlatform } from '@/libs/types/environment';

/** Makes this a page of the web app, whose schedule is the grid; gives what undoes it. */
export const makeWebApp = (): (() => void) => {
  const before = { ...config.clientAdapter };
  Object.assign(config.clientAdapter, {
    app: ViravAze.Web,
    platform: ViravAzePlatform.Web,
    // Its items are as high as their hours.
    fixedHourHeight: undefined,
    reports: {
      domain: location.origin,
      getPath: (path: string) => path,
      getLegacyPath: (path: string) => `/svc/reports/${path}`,
    },
  });
  return () => void Object.assign(config.clientAdapter, before);
};

/** The same for as long as the caller is shown. */
export const useWebApp = (): void => {
  const [undo] = useState(makeWebApp);
  useEffect(() => undo, [undo]);
};
