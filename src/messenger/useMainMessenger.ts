import { logEvent } from '@/libs/web/analytics/analytics';
import { MESSAGES, REQUEST_QUIT } from './messages';
import type { SentKey, SentPayload } from './shellBridge';

const send = <K extends SentKey>(thread: K, data?: SentPayload<K>[0] | null) => {
  if (thread === REQUEST_QUIT) logEvent('QUIT');
  globalThis.api.send(MESSAGES[thread], ...([data] as SentPayload<K>));
};

/** Gives the function that posts a message to the shell; it is always the same one. */
export const useMainMessenger = () => send;
