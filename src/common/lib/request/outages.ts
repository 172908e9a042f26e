/**
 * Hears an "outage" whenever a gateway answers in place of the service, or nobody; before the first
 * one a "loss", and with the next answer a "return".
 */
export const outages = new EventTarget();
const tell = (type: string) => outages.dispatchEvent(new Event(type));

/** Whether the service is out of reach, and since when it is, or was the last time. */
export const service = { isLost: false, lostAt: 0 };

export const tellOfAnswer = (): void => {
  if (!service.isLost) return;
  service.isLost = false;
  tell('return');
};

export const tellOfOutage = (): void => {
  if (!service.isLost) {
    Object.assign(service, { isLost: true, lostAt: Date.now() });
    tell('loss');
  }
  tell('outage');
};

/** For each read that waits for its answer, what sends it anew. */
export const waitingReads = new Set<() => void>();

/** Sends the reads anew that have waited for a while: their connections may be dead. */
export const renewReads = (): void => {
  for (const renew of [...waitingReads]) renew();
};
