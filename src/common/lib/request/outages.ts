/** Hears an "outage" whenever a gateway answers in place of the service. */
export const outages = new EventTarget();

export const tellOfOutage = (): void => {
  outages.dispatchEvent(new Event('outage'));
};
