/** Hears an "answer" of the service, and an "outage" when a gateway answers in its place, or nobody. */
export const outages = new EventTarget();

export const tellOfAnswer = (): void => {
  outages.dispatchEvent(new Event('answer'));
};

export const tellOfOutage = (): void => {
  outages.dispatchEvent(new Event('outage'));
};
