import { config } from '@/libs/config/config';

/** Tells the page that the service has ended the session: whoever is signed in has to do it again. */
export const tellOfNoSession = (): void => {
  if (config.events) window.dispatchEvent(config.events.noSession);
};
