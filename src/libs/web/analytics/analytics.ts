import { noop } from '@/libs/utils/noop';
import { ANALYTICS_API_KEY } from './analyticsApiKey';

type AnalyticsClient = typeof import('@amplitude/analytics-browser');
type EventProperties = Record<string, unknown>;

const nothing = async () => undefined;

/** Events tell what somebody has written: kept on the disk, they would outlast a sign-out. */
const noStorage = {
  isEnabled: async () => true,
  get: nothing,
  getRaw: nothing,
  set: nothing,
  remove: nothing,
  reset: nothing,
};

let client: Promise<AnalyticsClient> | undefined;
let startedPair: string | undefined;

// Calls keep their order; nobody waits for an event, and nobody learns of its loss.
const withClient = (use: (client: AnalyticsClient) => unknown) => {
  client ??= import('@amplitude/analytics-browser');
  client.then(use).catch(noop);
};

export const initAnalytics = (userId: number | string, companyId: number | string) => {
  const apiKey = ANALYTICS_API_KEY;
  const pair = `${userId}-${companyId}`;
  if (!apiKey || pair === startedPair) return;

  startedPair = pair;
  // An older version has left events there.
  localStorage.removeItem(`AMP_unsent_${apiKey.slice(0, 10)}`);
  withClient(({ init, setGroup, setUserId }) => {
    init(apiKey, {
      autocapture: false,
      enableDiagnostics: false,
      identityStorage: 'localStorage',
      remoteConfig: { fetchRemoteConfig: false },
      storageProvider: noStorage,
      // So they go at once, also when the page does.
      flushIntervalMillis: 0,
      transport: 'beacon',
    });
    setGroup('companyId', String(companyId));
    setUserId(pair);
  });
};

export const logEvent = (eventName: string, eventProperties?: EventProperties) => {
  if (ANALYTICS_API_KEY) withClient(({ track }) => track(eventName, eventProperties));
};

export const logSignedInEvent = (type: 'password' | 'google' | 'apple' | 'magic') =>
  logEvent('SIGNED_IN', { type });

export const logAlreadySignedInEvent = () => logEvent('ALREADY_SIGNED_IN');

/** Later events carry no user id, until the next start. */
export const resetAnalytics = () => {
  startedPair = undefined;
  if (client) withClient(({ reset }) => reset());
};
