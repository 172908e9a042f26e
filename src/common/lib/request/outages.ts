/** Hears an "answer" of the service, and an "outage" when a gateway answers in its place, or nobody. */
export const outages = new EventTarget();

export const tellOfAnswer = (): void => {
  outages.dispatchEvent(new Event('answer'));
};

export const tellOfOutage = (): void => {
  outages.dispatchEvent(new Event('outage'));
};

/** For each read that waits for its answer, what sends it anew. */
export const waitingReads = new Set<() => void>();

/** Sends the reads anew that have waited for a while: their connections may be dead. */
export const renewReads = (): void => {
  for (const renew of [...waitingReads]) renew();
};
