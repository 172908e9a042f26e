/*
 * Builds the adapter of the desktop timer from four values of the caller and a set of fixed ones.
 * The environment does double duty: it selects the three host addresses and also serves as
 * `api.type`. The given values are spread first, so the fixed ones would win if both ever had the
 * same key.
 */
import { API_HOSTNAMES, APP_HOSTNAMES, LIVEUPDATES_HOSTNAMES } from '@/libs/constants/hostnames';
import { ViravAze, ViravAzePlatform } from '@/libs/types/environment';
import { passthrough } from '@/libs/utils/noop';
import type { ConfigClientAdapter } from './ConfigClientAdapter';

/**
 * `events` may be left out, as it is optional in the adapter too.
 */
type OwnValues = Pick<ConfigClientAdapter, 'buildMode' | 'environment' | 'events' | 'locale'>;

/** The values that the shell and its window page share, around the given ones of their own. */
export const createDesktopConfigAdapter = (own: OwnValues): ConfigClientAdapter => ({
  ...own,
  api: {
    apiHostname: API_HOSTNAMES[own.environment],
    hostname: APP_HOSTNAMES[own.environment],
    preventRelativeHostname: true,
    socketPath: '/_sockjs',
    socketServer: LIVEUPDATES_HOSTNAMES[own.environment],
    type: own.environment,
    version: 'f1',
  },
  app: ViravAze.DesktopTimer,
  fixedHourHeight: 1.5,
  isFeature: false,
  platform: ViravAzePlatform.Desktop,
  reports: { domain: '', getLegacyPath: passthrough, getPath: passthrough },
  requestClientId: 'timer-desktop',
  shouldUseRefreshToken: true,
});
