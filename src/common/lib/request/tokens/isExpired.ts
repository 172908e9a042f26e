const RENEWAL_MARGIN_SECONDS = 60;

/** Whether a token of this expiry has less than a minute left. */
export const isExpired = (unixSeconds: number): boolean =>
  (unixSeconds - RENEWAL_MARGIN_SECONDS) * 1000 < Date.now();
