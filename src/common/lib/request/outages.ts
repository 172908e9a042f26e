/** Hears an "outage" when a gateway answers in place of the service, or nobody does and no notice says so. */
export const outages = new EventTarget();

export const tellOfOutage = (): void => {
  outages.dispatchEvent(new Event('outage'));
};
