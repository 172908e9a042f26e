/**
 * Hears of a "loss" when a gateway answers in place of the service, or nobody, and of a "return" with
 * the next answer.
 */
export const outages = new EventTarget();

/**
 * Whether the service is out of reach, and since when it is, or was the last time; and whether nobody
 * has answered meanwhile, so that connections may be dead.
 */
export const service = { isLost: false, lostAt: 0, wasSilent: false };

/** Milliseconds. A shorter loss may be that of a single call, which a gateway refuses for long. */
const REAL_LOSS = 4000;
export const hasLossLasted = (): boolean => Date.now() - service.lostAt > REAL_LOSS;

export const tellOfAnswer = (): void => {
  if (!service.isLost) return;
  service.isLost = false;
  outages.dispatchEvent(new Event('return'));
  service.wasSilent = false;
};

/** Not `isSilent` where somebody has answered in place of the service. */
export const tellOfOutage = (isSilent = true): void => {
  service.wasSilent ||= isSilent;
  if (service.isLost) return;
  Object.assign(service, { isLost: true, lostAt: Date.now() });
  outages.dispatchEvent(new Event('loss'));
};
