import { config } from '@/libs/config/config';
import { createListeners } from '@/libs/utils/createListeners';

export type EndedSession = {
  refreshToken: unknown;
  /** Missing where it has ended for all companies of the user. */
  companyId?: number | null;
};

const { subscribe, tell } = createListeners<EndedSession>();
export const onSessionEnd = subscribe;

/** Tells callers that a sign-in page has answered; the sign-in may still be good. */
export const tellOfNoSession = (): void => {
  if (config.events) window.dispatchEvent(config.events.noSession);
};

/** Tells the page that the service has ended a session, be it the present one or a former one. */
export const tellOfSessionEnd = (ended: EndedSession): void => {
  tellOfNoSession();
  tell(ended);
};
